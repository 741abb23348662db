import { type ActionType, ActionTypes as T } from "./ActionTypes";
import type { AppAction } from "./rootReducer";

/** The answers that belong to the signed-in user, each with the action that empties its slice again. */
export const userData: { readonly [Answer in ActionType]?: AppAction } = {
  [T.BUYCAR_SUCC]: { type: T.BUYCAR_CLEAR },
  [T.ADD_MYCAR_SUCC]: { type: T.ADD_MYCAR_CLEAR },
  [T.ADDRESS_LIST_SUCC]: { type: T.ADDRESS_LIST_SUCC, response: { data: [] } },
  [T.INVOICE_LIST_SUCC]: { type: T.INVOICE_LIST_SUCC, response: { data: {} } },
  [T.GET_MYINQUIRYLIST_SUCC]: {
    type: T.GET_MYINQUIRYLIST_SUCC,
    response: { code: "0000", data: {} },
    refresh: true,
  },
};
