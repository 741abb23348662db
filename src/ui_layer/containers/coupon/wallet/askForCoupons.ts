import type { CouponLists } from "@app/services/coupon/coupons";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf } from "@network/read";

/** Type 1: the platform's coupons; 2: the shops'; none: all. */
export async function askForCoupons(type?: number): Promise<Required<CouponLists>> {
  const answer = await HttpClient.get<CouponLists>(addressOf(ApiEndpoints.CouponList, type ? { type } : {}));
  const { unUsed, aboutExpired, used, expired } = recordOf(dataOf(answer));
  return {
    unUsed: listOf(unUsed),
    aboutExpired: listOf(aboutExpired),
    used: listOf(used),
    expired: listOf(expired),
  };
}
