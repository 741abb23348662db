import { SessionStore } from "@network/SessionStore";
import { type ActionType, ActionTypes } from "./ActionTypes";
import type { CallApiAction } from "./callApiMiddleware";

/** Every answer of these replaces the former one, whatever the request carried. */
const WHOLE: readonly ActionType[] = [ActionTypes.BUYCAR_SUCC, ActionTypes.MYCAR_BRAND_LIST_SUCC];

const questionOf = ({ types: [, answered], payload }: CallApiAction): string =>
  WHOLE.includes(answered) ? answered : answered + JSON.stringify(payload ?? {});

/** Numbers the requests of a store, so that no old answer takes the place of a newer one. */
export function answerOrder() {
  const newest = new Map<string, number>();
  let last = 0;

  return (action: CallApiAction) => {
    const question = questionOf(action);
    const session = SessionStore.session();
    last += 1;
    const turn = last;
    const settle = () => newest.set(question, Math.max(turn, newest.get(question) ?? 0));

    return {
      settle,
      isLate: () => turn < (newest.get(question) ?? 0),
      isOfFormerUser: () => session !== SessionStore.session(),
    };
  };
}
