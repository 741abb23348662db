import type { Action, Reducer } from "redux";

export const USER_CHANGED = "USER_CHANGED";
export const USER_LEFT = "USER_LEFT";

/** Marks the outcome of a request that was made before the user changed. */
export const OF_FORMER_USER = { ofFormerUser: true } as const;

type Slices = Record<string, (state: never, action: never) => unknown>;

/** Empties a slice only when a signed-in user leaves: what a guest has collected joins his account. */
export const untilUserLeaves =
  <S, A extends Action>(reduce: (state: S | undefined, action: A) => S) =>
  (state: S | undefined, action: A): S =>
    reduce(action.type === USER_LEFT ? undefined : state, action);

/** Guards slices, so that nothing of one user is left in them for the next. */
export function forOneUser<S extends Slices>(slices: S): S {
  const guard =
    (reduce: Reducer): Reducer =>
    (state, action) => {
      if (action.ofFormerUser) return state;
      return reduce(action.type === USER_CHANGED ? undefined : state, action);
    };
  // A guard hands on the state and the action as they are, so each slice keeps its type.
  const entries = Object.entries(slices) as [string, Reducer][];
  return { ...slices, ...Object.fromEntries(entries.map(([name, reduce]) => [name, guard(reduce)])) };
}
