import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import { Cnf, givenList, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf, type SentList } from "@network/read";

/** A merchant's car at a fixed price. */
export async function askForGoods(goodsId: Id, mid: Id, skuId?: Id): Promise<NewCarProduct> {
  const goods = `${Cnf.API_DOMAIN}/ncar-main-mapp/fixedbuycar-mapi/goods/id/`;
  const address = addressOf(goods, goodsId, { mid, skuId: skuId || undefined });
  return recordOf(dataOf(await HttpClient.get<NewCarProduct | undefined>(address)) ?? {});
}

/** The user's coupons for a car; nothing when they can't be had: the booking goes on, and asks again. */
export async function askForCoupons(
  goodsId: Id,
  mid: Id = "",
  skuId: Id = "",
): Promise<NewCarCoupon[] | undefined> {
  const address = addressOf(ApiEndpoints.NEWCARCOUPONS, goodsId, { mid, skuId });
  const answer = await HttpClient.get<SentList<NewCarCoupon>>(address);
  return isSuccess(answer) ? givenList(answer.data) : undefined;
}
