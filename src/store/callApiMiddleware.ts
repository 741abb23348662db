import { type ApiEnvelope, isDone } from "@network/envelope";
import { errorText, throwLater } from "@platform/faults";
import type { ActionType } from "./ActionTypes";
import { answerOrder } from "./answerOrder";
import type { AppAction, AppState } from "./rootReducer";
import { OF_FORMER_USER } from "./userData";

/** A request to a service, with what the state store is to hear of it. */
export interface CallApiAction<Data = unknown> {
  /** Of the actions that tell the slices: asked, answered, failed. */
  types: readonly [ActionType, ActionType, ActionType];
  callAPI(getState: () => AppState): Promise<ApiEnvelope<Data>>;
  /** False drops the request. May complete the body that `callAPI` sends. */
  beforeCallAPI?(state: AppState): boolean;
  /** Runs before the slices hear the answer, a refusal too; true keeps it from them. */
  afterCallAPISucc?(dispatch: HookDispatch, answer: ApiEnvelope<Data>): boolean | undefined;
  afterCallAPIFail?(dispatch: HookDispatch, reason: unknown): boolean | undefined;
  /** Fields for all three actions. */
  payload?: object;
  refresh?: unknown;
}

/** An action that no slice answers. */
export interface UnheardAction {
  type: Exclude<ActionType, AppAction["type"]>;
}

/** Also runs an operation. All that a hook dispatches is dropped when its answer comes too late. */
export type HookDispatch = (action: AppAction | UnheardAction | CallApiAction | (() => unknown)) => void;

interface StoreApi {
  getState(): AppState;
  dispatch(action: object): unknown;
}

/** Turns a `CallApiAction` into a service call and the actions that tell of it. */
export const callApiMiddleware = ({ dispatch, getState }: StoreApi) => {
  const takeTurn = answerOrder();

  async function ask(action: CallApiAction): Promise<ApiEnvelope> {
    const { types, payload, refresh } = action;
    const turn = takeTurn(action);
    dispatch({ ...payload, type: types[0], refresh });

    /** What comes too late still reaches its callbacks, but nothing of it reaches the slices. */
    const tell = (
      type: ActionType,
      response: unknown,
      hook: (dispatch: HookDispatch) => boolean | undefined,
    ) => {
      const isLate = turn.isLate();
      const former = !turn.isSameUser() && OF_FORMER_USER;
      let isKept: boolean | undefined;
      try {
        isKept = hook(isLate || former ? () => {} : dispatch);
      } catch (error) {
        // The slices still wait for the outcome.
        throwLater(error);
      }
      if (!isLate && !isKept) dispatch({ ...payload, ...former, response, type, refresh });
    };
    let answer: ApiEnvelope;
    try {
      answer = await action.callAPI(getState);
    } catch (reason) {
      tell(types[2], reason, (speak) => action.afterCallAPIFail?.(speak, reason));
      return { code: -1, errmsg: errorText(reason) };
    }
    tell(types[1], answer, (speak) => action.afterCallAPISucc?.(speak, answer));
    if (isDone(answer)) turn.settle();
    return answer;
  }

  return (next: (action: unknown) => unknown) => (action: unknown) => {
    if (!hasTypes(action)) return next(action);
    checkRequest(action);
    if (action.beforeCallAPI && !action.beforeCallAPI(getState())) return undefined;
    return ask(action);
  };
};

const hasTypes = (action: unknown): action is { types: unknown } =>
  typeof action === "object" && action !== null && "types" in action && Boolean(action.types);

function checkRequest(action: { types: unknown; callAPI?: unknown }): asserts action is CallApiAction {
  const { types } = action;
  if (!Array.isArray(types) || types.length !== 3 || types.some((type) => typeof type !== "string")) {
    throw new Error("Expected an array of three string types.");
  }
  if (typeof action.callAPI !== "function") throw new Error("Expected fetch to be a function.");
}
