/*
 * Requests the coupon lists and passes each of the four through `listOf`, so that the result has
 * every field even where the answer lacks one.
 */
import type { CouponLists } from "@app/services/coupon/coupons";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import { listOf } from "@network/read";

/** Type 1: the platform's coupons; 2: the shops'; none: all. */
export async function askForCoupons(type?: number): Promise<Required<CouponLists>> {
  // A type of 0 counts as none too: no `type` is sent then.
  const address = addressOf(ApiEndpoints.CouponList, type ? { type } : {});
  const { unUsed, aboutExpired, used, expired } = await getRecord<CouponLists>(address);
  return {
    unUsed: listOf(unUsed),
    aboutExpired: listOf(aboutExpired),
    used: listOf(used),
    expired: listOf(expired),
  };
}
