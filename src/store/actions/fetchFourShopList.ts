/*
 * Describes the request for a product's dealers. The payload's `pid` tells the slice where to file
 * the answer, and makes each product a question of its own in `answerOrder`, whatever the city.
 */
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { ActionTypes as T } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { PickupStore } from "../slices/fourShop";

/** The dealers of a city that quote for a product. */
export const fetchFourShopList = (cityId: Id, productId: Id): CallApiAction<PickupStore[]> => ({
  types: [T.FOUR_SHOP_COUNT_FETCH, T.FOUR_SHOP_COUNT_SUCCESS, T.FOUR_SHOP_COUNT_FAIL],
  callAPI: () => HttpClient.get(addressOf(ApiEndpoints.GET_FOUR_SHOP, cityId, { productId })),
  payload: { pid: productId },
});
