/*
 * Describes the request for delivery addresses. The query isn't put into a payload, so
 * `answerOrder` counts requests with different queries as one question, where the newest answer
 * wins.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { DeliveryAddress } from "@network/UserAddressService";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";

export const fetchAddressList = (query: object = {}): CallApiAction<DeliveryAddress[]> => ({
  types: [ActionTypes.ADDRESS_LIST_FETCH, ActionTypes.ADDRESS_LIST_SUCC, ActionTypes.ADDRESS_LIST_FAIURE],
  callAPI: () => HttpClient.get(ApiEndpoints.ADDRESS_LIST, query),
});
