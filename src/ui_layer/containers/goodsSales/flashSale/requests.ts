/*
 * Talks to the service for the flash sale: the goods of one period, the banners, the detail of one
 * item, and the settlement that starts a purchase. The two list requests unwrap their answers into
 * plain values, while the detail request hands back the client's answer as it is.
 */
import { newCarCityInfo } from "@app/services/city/cities";
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { beginSettlement } from "@app/services/order/HeldSettlement";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { currentCityName, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf } from "@network/read";
import type { CartAddItem } from "@store/actions/CartActions";
import type { CartData } from "@store/slices/buycar";
import type { FlashSaleGoodsDetail, SaleIds } from "./saleGoods";
import type { FlashSaleActivity, FlashSalePeriod } from "./timeStatus";

/**
 * `||` also replaces an empty city name, not just a missing one.
 */
const listCity = (): string => newCarCityInfo?.name || "广州市";

/** A period without an activity is over. */
export async function getActivity({ startTime, endTime }: FlashSalePeriod) {
  // Asks for the first page of 50 and no further one.
  const query = { cityName: listCity(), startTime, endTime, currentPage: 1, pageSize: 50 };
  const answer = await HttpClient.get<FlashSaleActivity>(ApiEndpoints.CARLIFE_SECKILL_ACTIVITY_LIST, query);
  // An answer without data becomes an empty record. Its missing times then read as 0 in
  // `getTimeStatus`, which gives the state "over".
  const activity = recordOf(dataOf(answer) ?? {});
  return { ...activity, skus: listOf(activity.skus) };
}

export interface SaleBanner {
  image?: string;
  jump?: JumpRecord;
}

export async function getBanners(): Promise<SaleBanner[]> {
  // Banners are chosen by city as well as by position.
  const query = { cityName: listCity(), positionCode: "MA-MSX-01" };
  return listOf(
    dataOf(await HttpClient.get<{ advskus?: SaleBanner[] }>(ApiEndpoints.ADV_INFO, query))?.advskus,
  );
}

/**
 * `Partial`, because either half of the detail may be missing; check both before passing them on
 * as a `FlashSaleGoodsDetail`.
 */
export const getSaleGoods = (ids: SaleIds) =>
  HttpClient.get<Partial<FlashSaleGoodsDetail>>(ApiEndpoints.CARLIFE_SECKILL_GOODS_DETAIL, ids);

/** Leaves a settlement at the service. */
export const settleSale = (activityId: Id, item: CartAddItem) =>
  beginSettlement<CartData>({
    shoppingType: String(ShoppingType.FLASH_SALE),
    cityName: currentCityName,
    activityId,
    addItems: [item],
  });
