import type { GoodsCoupon } from "@app/services/coupon/coupons";
import { beginSettlement } from "@app/services/order/HeldSettlement";
import { Cnf, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf } from "@network/read";
import type { CartAddItem } from "@store/actions/CartActions";
import type { GoodsPromoInfo, GoodsSku, GoodsViewData, SkuComment } from "@store/GoodsDetail";
import type { CartData } from "@store/slices/buycar";
import { merchantPriceOf } from "./sku";

/** Promotions and purchases are reckoned for this city, wherever the user is. */
const cityName = "广州市";

const lifeMain = (path: string) => `${Cnf.API_DOMAIN}/life-main-mapp/${path}`;

/** With `msg`, `goodsId` is the id of one of the SKUs. */
export const getGoodsView = (query: { merchantId: Id; goodsId: Id; msg?: "isskuId" }) =>
  HttpClient.get<GoodsViewData>(addressOf(lifeMain("entityGoods-mapi/view"), query));

/** An HTML text; empty where the service has none to give. */
export async function getDescription(goodsId: Id): Promise<string> {
  const answer = await HttpClient.get(addressOf(lifeMain("entityGoods-mapi/description"), { goodsId }));
  return givenText(dataOf(answer)) ?? "";
}

export async function getPromoInfo(merchantId: Id, sku: GoodsSku): Promise<GoodsPromoInfo> {
  const query = { cityName, merchantId, skuId: sku.id, price: merchantPriceOf(sku) ?? "" };
  const answer = await HttpClient.get<GoodsPromoInfo>(addressOf(lifeMain("promotion-mapi/promoInfo"), query));
  const info = recordOf(dataOf(answer) ?? {});
  return { ...info, promotions: listOf(info.promotions) };
}

export interface SkuComments {
  /** Of all pages. */
  count: number;
  commentSkuList: SkuComment[];
}

/** The newest reviews. */
export async function getCommentList(skuId: Id): Promise<SkuComments> {
  const answer = await HttpClient.get<Partial<SkuComments>>(ApiEndpoints.FIND_SKUS_COMMENTS, { skuId });
  const { count, commentSkuList } = recordOf(dataOf(answer) ?? {});
  const reviews = listOf(commentSkuList);
  return { count: count ?? reviews.length, commentSkuList: reviews };
}

export interface GoodsIds {
  merchantId: Id;
  skuId: Id;
  goodsId: Id;
}

/** The coupons to be had: those of the platform, then each merchant's. */
export async function getGoodsCoupons({ merchantId, skuId, goodsId }: GoodsIds): Promise<GoodsCoupon[]> {
  const query = { merchantId, goodsSkuId: skuId, goodsId, channel: 2 };
  const answer = await HttpClient.get<Record<string, GoodsCoupon[]>>(ApiEndpoints.COUPON_LISTS, query);
  // Keys that are whole numbers come in ascending order.
  return Object.entries(recordOf(dataOf(answer) ?? {})).flatMap(([merchantId, coupons]) =>
    listOf(coupons).map((coupon) => ({ ...coupon, merchantId, isReceive: 0 })),
  );
}

/** These leave a settlement at the service, and the cart as it is. */
export const settleAtOnce = (shoppingType: number, item: CartAddItem, city = cityName) =>
  beginSettlement<CartData>({ shoppingType, cityName: city, addItems: [item] });

export const settleCombination = (addItems: CartAddItem[]) =>
  beginSettlement<CartData>({ shoppingType: 6, cityName, addItems }, ApiEndpoints.CARLIVE_BUY_ADD_GOODS);
