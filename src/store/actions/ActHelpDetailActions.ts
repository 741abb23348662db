import { ApiEndpoints } from "@network/ApiEndpoints";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { ACT_HELP_DETAIL as T } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { HelpGoodsDetail } from "../slices/actHelpDetail";

/** The slice holds the last offer only: whoever asks hears his own answer, a refusal too. */
export const actGoodsDetailFetchData = (
  query: object,
  hear: (answer: ApiEnvelope<HelpGoodsDetail>) => void,
): CallApiAction<HelpGoodsDetail> => ({
  types: [T.GOODS_DETAIL_FETCH, T.GOODS_DETAIL_FETCH_SUCCESS, T.GOODS_DETAIL_FETCH_FAILURE],
  callAPI: () => HttpClient.get(ApiEndpoints.ACT_HELP_DETAIL, query),
  afterCallAPISucc(_, answer) {
    hear(answer);
  },
});
