import { SessionStore } from "@network/SessionStore";
import { unchanged } from "@platform/unchanged";
import { ActionTypes } from "./ActionTypes";
import type { CallApiAction } from "./callApiMiddleware";

/** Every change of the cart is answered with all of it. */
const questionOf = ({ types: [, answered], payload }: CallApiAction): string =>
  answered === ActionTypes.BUYCAR_SUCC ? answered : answered + JSON.stringify(payload ?? {});

/** Numbers the requests of a store, so that no old answer takes the place of a newer one. */
export function answerOrder() {
  const newest = new Map<string, number>();
  let last = 0;

  return (action: CallApiAction) => {
    const question = questionOf(action);
    const isSameUser = unchanged(SessionStore.session);
    last += 1;
    const turn = last;
    const settle = () => newest.set(question, Math.max(turn, newest.get(question) ?? 0));

    return {
      settle,
      isLate: () => turn < (newest.get(question) ?? 0),
      isSameUser,
    };
  };
}
