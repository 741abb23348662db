/*
 * Holds the requests behind the car wash list: the search for stores, the choices offered by the
 * filters, and the cart for one wash. What the drop-downs report is gathered in `StoreFilters` and
 * turned into the query by `searchStores`. Buying goes through `beginSettlement` with a single
 * item of quantity one.
 */
import type { ServiceSku, ServiceStore } from "@app/services/city/ServiceStore";
import { beginSettlement } from "@app/services/order/HeldSettlement";
import type { StoreCart } from "@components/maintenance/storeCart";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

/** What the drop-downs have reported. */
export interface StoreFilters {
  /** The name of a part of the city. */
  selectNearID?: Id | undefined;
  selectServiceID?: Id | undefined;
  selectShopID?: Id | undefined;
  selectSortID?: Id | undefined;
}

export const NEARBY = "附近";

/**
 * A chosen part of the city takes the city's place: 海珠区 is sent as `cityName` instead of 广州市. No
 * choice and 附近 both search the whole city, and other filters left open go out as empty texts.
 */
export const searchStores = (cityName: string, { selectNearID, ...filters }: StoreFilters) =>
  getList<ServiceStore>(ApiEndpoints.CARLIVE_SHOP_LIST, {
    category: filters.selectServiceID || "",
    cityName: selectNearID && selectNearID !== NEARBY ? selectNearID : cityName,
    type: filters.selectShopID || "",
    orderBy: filters.selectSortID || "",
  });

export interface StoreSearchConditions {
  cityList?: SentList<{ name?: string }>;
  serviceList?: { merchantCategoryList?: SentList<{ code?: Id; name?: string }> };
  typeList?: SentList<{ id?: Id; name?: string }>;
  orderList?: SentList<{ id?: Id; orderName?: string }>;
}

export const askForConditions = (cityName: string) =>
  HttpClient.get<StoreSearchConditions | undefined>(ApiEndpoints.CARLIVE_SEARCH_CONDITION, { cityName });

/** This cart takes its numbers as texts. */
export const putWashInCart = (cityName: string, merchantId: Id | undefined, { id }: ServiceSku) =>
  beginSettlement<StoreCart | undefined>({
    cityName,
    shoppingType: "4",
    addItems: [{ itemType: "1", skuId: id, merchantId, quantity: "1" }],
  });
