import { SessionStore } from "@network/SessionStore";
import { ACT_HELP_DETAIL, type ActionType, ActionTypes } from "./ActionTypes";
import type { CallApiAction } from "./callApiMiddleware";

/** Every answer of these replaces the former one, whatever the request carried. */
const WHOLE: readonly ActionType[] = [ActionTypes.BUYCAR_SUCC, ActionTypes.MYCAR_BRAND_LIST_SUCC];

/** One thing is on show here: once another one is asked for, it is no longer wanted. */
const ON_SHOW: readonly ActionType[] = [
  ACT_HELP_DETAIL.GOODS_DETAIL_FETCH_SUCCESS,
  ACT_HELP_DETAIL.IMG_TEXT_DETAIL_FETCH_SUCCESS,
];

const questionOf = ({ types: [, answered], payload }: CallApiAction): string =>
  WHOLE.includes(answered) ? answered : answered + JSON.stringify(payload ?? {});

/** Numbers the requests of a store, so that no old answer takes the place of a newer one. */
export function answerOrder() {
  const newest = new Map<string, number>();
  let last = 0;

  return (action: CallApiAction) => {
    const answered = action.types[1];
    const question = questionOf(action);
    const session = SessionStore.session();
    last += 1;
    const turn = last;
    const settle = () => newest.set(question, Math.max(turn, newest.get(question) ?? 0));
    if (ON_SHOW.includes(answered)) settle();

    return {
      settle,
      isLate: () => turn < (newest.get(question) ?? 0),
      isOfFormerUser: () => session !== SessionStore.session(),
    };
  };
}
