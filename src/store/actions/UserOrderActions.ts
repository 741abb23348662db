/*
 * Describes the booking request as an action: nothing is posted until `callAPI` runs, and the
 * order is handed on as the caller gave it.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";

/** Books a fixed-price car. */
export const userOrder = (order: object): CallApiAction => ({
  types: [
    ActionTypes.USER_BOOKORDER_FETCH,
    ActionTypes.USER_BOOKORDER_SUCC,
    ActionTypes.USER_BOOKORDER_FAIURE,
  ],
  callAPI: () => HttpClient.post(ApiEndpoints.USER_BOOKORDER, order),
});
