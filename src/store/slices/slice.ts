import type { ApiEnvelope } from "@network/envelope";
import type { UnknownAction } from "redux";
import type { ActionType } from "../ActionTypes";

/** What an answered request brings to its slice. */
export interface Answered<T> {
  response: ApiEnvelope<T>;
}

/** What a slice hears that keeps whatever was sent, without asking how the request went. */
export interface Sent<T> {
  response: { data?: T | undefined };
}

/** Gives back the fields that change, or nothing when all stays. */
type Transition<S> = (state: S, action: never) => Partial<S> | undefined;
type Transitions<S> = { readonly [T in ActionType]?: Transition<S> };

/** The actions that a table of transitions answers, read off the fields that each of them takes. */
type ActionsOf<T> = { [Type in keyof T]: ActionOn<Type, T[Type]> }[keyof T];
type ActionOn<Type, T> = T extends (state: never, action: infer Fields) => unknown
  ? unknown extends Fields
    ? { type: Type }
    : { type: Type } & Fields
  : never;

/** One part of the state, with all that can happen to it. */
export function slice<S extends object, T extends Transitions<S>>(initial: S, transitions: T) {
  const known = new Map<string, Transition<S>>(Object.entries(transitions));
  return (state: S = initial, action: ActionsOf<T> | UnknownAction): S => {
    // The type that chose the transition vouches for the fields it takes.
    const changes = known.get(String(action.type))?.(state, action as never);
    return changes ? { ...state, ...changes } : state;
  };
}
