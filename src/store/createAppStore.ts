import { sameId } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { events } from "@platform/events";
import { type Stop, stopAll } from "@platform/stop";
import { applyMiddleware, legacy_createStore as createStore, type Store } from "redux";
import { thunk } from "redux-thunk";
import { ActionTypes } from "./ActionTypes";
import { type CallApiAction, callApiMiddleware, type UnheardAction } from "./callApiMiddleware";
import { type AppAction, type AppState, rootReducer } from "./rootReducer";
import type { MyCar } from "./slices/mycar";
import { USER_CHANGED, USER_LEFT } from "./userData";

declare module "@platform/events" {
  interface EventPayloads {
    /** The service has taken a change of the user's default car, or a new one, past the store. */
    defaultCarSaved: Record<"car" | "changes", Partial<MyCar>>;
  }
}

interface AppDispatch {
  /** Answers when the slices have heard the outcome. Nothing: the request was dropped. */
  <Data>(request: CallApiAction<Data>): Promise<ApiEnvelope<Data>> | undefined;
  <A extends AppAction | UnheardAction>(action: A): A;
  <Result>(operation: Operation<Result>): Result;
}
/** Several steps on the store, dispatched as one. */
export type Operation<Result = void> = (dispatch: AppDispatch, getState: () => AppState) => Result;
export type AppStore = Store<AppState, Parameters<typeof rootReducer>[1]> & { dispatch: AppDispatch };

let stopListening: Stop = () => {};

/** Makes the one store of the run: a new one takes the former's place. */
export function createAppStore(initial: Partial<AppState>): AppStore {
  const store = createStore(rootReducer, initial, applyMiddleware(thunk, callApiMiddleware));
  stopListening();
  stopListening = stopAll(
    events.on("userChanged", ({ formerLeft }) => {
      store.dispatch({ type: USER_CHANGED });
      if (formerLeft) store.dispatch({ type: USER_LEFT });
    }),
    // Whoever has changed a car may hold an older record of it.
    events.on("defaultCarSaved", ({ car, changes }) => {
      const { data } = store.getState().mycar;
      const carInfo = { ...(sameId(data.id, car.id) ? data : car), ...changes };
      store.dispatch({ type: ActionTypes.CHANGE_MYCAR, carInfo });
    }),
  );
  return store;
}
