/*
 * Describes the requests for the group-purchase list and for one activity's detail, and the plain
 * actions that choose a SKU or reset the detail. Loading a detail also settles the chosen SKU, so
 * a screen needn't dispatch `setCurrentSku` itself after a successful load.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { CARLIVE_GROUP_PURCHASE as T } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { GoodsSku } from "../GoodsDetail";
import type { ActionOf } from "../rootReducer";
import type { GroupBuyActivity } from "../slices/carLiveGroupPurchaseChannel";

/** The store keeps quiet about a refusal: whoever asks hears the answer too. */
type Hear<Data> = (answer: ApiEnvelope<Data>) => void;

export const fetchCarLiveGroupPurchaseChannel = (
  { pageNumber, pageSize }: { pageNumber: number; pageSize: number },
  refresh: boolean,
  hear?: Hear<GroupBuyActivity[]>,
): CallApiAction<GroupBuyActivity[]> => ({
  types: [
    T.CHANNEL_DATUM_FETCH,
    refresh ? T.CHANNEL_DATUM_FETCH_REFRESH_SUCC : T.CHANNEL_DATUM_FETCH_SUCC,
    T.CHANNEL_DATUM_FETCH_FAIL,
  ],
  payload: { page: refresh ? 1 : pageNumber },
  // Must agree with the payload's page: with `pageNumber` 4, a refresh gives 1 in both places,
  // otherwise both hold 4.
  callAPI: () =>
    HttpClient.get(ApiEndpoints.CARLIVE_GROUP_PURCHASE_CHANNEL_DATUM, {
      pageNumber: refresh ? 1 : pageNumber,
      pageSize,
    }),
  afterCallAPISucc(_, answer) {
    hear?.(answer);
  },
});

export const setCurrentSku = (
  payload: GoodsSku,
): ActionOf<"CARLIVE_GROUP_PURCHASE_DETAIL_SET_CURRENT_SPEC"> => ({
  type: T.DETAIL_SET_CURRENT_SPEC,
  payload,
});

export const clearDetail = (): ActionOf<"CARLIVE_GROUP_PURCHASE_DETAIL_RESET"> => ({ type: T.DETAIL_RESET });

export const carLiveGroupPurchaseDetailDatum = (
  query: object,
  hear?: Hear<GroupBuyActivity>,
): CallApiAction<GroupBuyActivity> => ({
  types: [T.DETAIL_DATUM_FETCH, T.DETAIL_DATUM_FETCH_SUCC, T.DETAIL_DATUM_FETCH_FAIL],
  payload: { query },
  callAPI: () => HttpClient.get(ApiEndpoints.CARLIVE_GROUP_PURCHASE_GOODS_DETAIL, query),
  // Runs for refusals too. `hear` comes first, then the first SKU is chosen; a refusal, or a
  // missing or empty `goodsSku`, dispatches the failure type instead.
  afterCallAPISucc(dispatch, answer) {
    hear?.(answer);
    const first = isDone(answer) && answer.data?.goodsDetailVo?.goodsSku?.[0];
    dispatch(first ? setCurrentSku(first) : { type: T.DETAIL_DATUM_FETCH_FAIL });
  },
});
