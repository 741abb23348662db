/*
 * Builds the floor-price and inquiry requests as plain action objects: three types in the order
 * asked, answered, failed, and a `callAPI` that does the sending. Creating one sends nothing; the
 * HTTP call starts when `callAPI` is run.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { ActionTypes as T } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { InquiryPage } from "../slices/myinquirylist";

/**
 * The caller names `Channel`, the shape of the answer's data; nothing here checks it at run time.
 */
export const fetchFloorPriceChannel = <Channel>(cityId: number): CallApiAction<Channel> => ({
  types: [T.FLOORPRICE_CHANNEL_FETCH, T.FLOORPRICE_CHANNEL_SUCC, T.FLOORPRICE_CHANNEL_FAIURE],
  callAPI: () => HttpClient.get(addressOf(ApiEndpoints.FLOORPRICE_CHANNEL, { cityId })),
});

/** @public */
export const fetchFloorPriceSubmit = (): CallApiAction => ({
  types: [T.GET_FLOORPRICE_SUBMIT_FETCH, T.GET_FLOORPRICE_SUBMIT_SUCC, T.GET_FLOORPRICE_SUBMIT_FAILURE],
  callAPI: () => HttpClient.get(ApiEndpoints.MAIN_HOME),
});

/** @public */
export const postFloorPriceSubmit = (body: object): CallApiAction => ({
  types: [T.POST_FLOORPRICE_SUBMIT_FETCH, T.POST_FLOORPRICE_SUBMIT_SUCC, T.POST_FLOORPRICE_SUBMIT_FAILURE],
  callAPI: () => HttpClient.post(ApiEndpoints.MAIN_HOME, body, true),
});

/** The query comes ready, with its question mark. Without `refresh` the page joins those that are held. @public */
export const myInquiryList = (query: string, refresh: boolean): CallApiAction<InquiryPage> => ({
  types: [T.MYINQUIRYLIST_FETCH, T.GET_MYINQUIRYLIST_SUCC, T.GET_MYINQUIRYLIST_FAILURE],
  // The query is appended as it stands, so its values must already be encoded, and "" asks the
  // bare address.
  callAPI: () => HttpClient.get(ApiEndpoints.MYINQUIRYLIST + query),
  refresh,
});
