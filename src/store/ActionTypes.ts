/*
 * Gathers three modules of action names under one import, and unites their constant values into
 * the type ActionType.
 */
import * as ACT_HELP_DETAIL from "./types/actHelp";
import * as ActionTypes from "./types/actions";
import * as CARLIVE_GROUP_PURCHASE from "./types/groupPurchase";

export { ACT_HELP_DETAIL, ActionTypes, CARLIVE_GROUP_PURCHASE };

type ValueOf<T> = T[keyof T];
export type ActionType =
  ValueOf<typeof ActionTypes> | ValueOf<typeof CARLIVE_GROUP_PURCHASE> | ValueOf<typeof ACT_HELP_DETAIL>;
