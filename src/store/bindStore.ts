import type { ApiEnvelope } from "@network/envelope";
import { type ComponentType, createElement, type FunctionComponent, useMemo } from "react";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { bindActionCreators } from "redux";
import type { CallApiAction, UnheardAction } from "./callApiMiddleware";
import type { Operation } from "./createAppStore";
import type { AppAction, AppState } from "./rootReducer";

type Creator = (...args: never[]) => AppAction | UnheardAction | CallApiAction | Operation<unknown>;
type Creators = Readonly<Record<string, Creator>>;

type BoundCreator<C> = C extends (...args: infer Args) => infer Action
  ? (...args: Args) => Outcome<Action>
  : never;
type Outcome<Action> =
  Action extends CallApiAction<infer Data>
    ? Promise<ApiEnvelope<Data>> | undefined
    : Action extends Operation<infer Result>
      ? Result
      : Action;

type Bound<C> = { [Name in keyof C]: BoundCreator<C[Name]> };
type Injected<Key extends keyof AppState, C> = Pick<AppState, Key> & Bound<C>;

/** What a binding gives to its screen. */
export type BoundTo<Bind> = Bind extends (screen: ComponentType<infer Props>) => unknown ? Props : never;

/**
 * Binds a screen to slices of the store and to action creators:
 *
 *     const bind = bindStore(["buycar"], { fetchBuyCar });
 *     class BuyCar extends Screen<{ needBack?: boolean } & BoundTo<typeof bind>> { … }
 *     export default bind(BuyCar);
 *
 * The scene's parameters are what is left of the screen's properties.
 */
export function bindStore<Key extends keyof AppState, C extends Creators>(keys: readonly Key[], creators: C) {
  const pick = (state: AppState) =>
    Object.fromEntries(keys.map((key) => [key, state[key]])) as Pick<AppState, Key>;

  return <Params>(Screen: ComponentType<Params & Injected<Key, C>>): FunctionComponent<Params> => {
    return function BoundScreen(params) {
      const slices = useSelector(pick, shallowEqual);
      const dispatch = useDispatch();
      const actions = useMemo(() => bindActionCreators<C, Bound<C>>(creators, dispatch), [dispatch]);
      return createElement(Screen, { ...params, ...slices, ...actions });
    };
  };
}
