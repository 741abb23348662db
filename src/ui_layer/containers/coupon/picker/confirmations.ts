/*
 * Decides by shopping type how chosen codes are confirmed: a new car's coupon is looked up in a
 * list from the server, other types are priced. Both ways resolve to a result tagged with `by`, or
 * to a refusal, which the picker tells apart by the `refusal` key.
 */
import {
  type CouponOrder,
  type CouponPricingResult,
  NEW_CAR,
  type NewCarCoupon,
} from "@app/services/coupon/couponUse";
import { PRICING_FAILED, priceWithCoupons } from "@app/services/coupon/pricing";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess, messageOf, wordless } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { listOf, recordOf } from "@network/read";

/**
 * `by` fixes the type of `result`, so a picker that tests it knows what it may pass on.
 */
export type Confirmed =
  | { by: "ticking"; result: string | undefined }
  | { by: "checking"; result: NewCarCoupon | null }
  | { by: "pricing"; result: CouponPricingResult };
export interface Refused {
  /** What to tell the user; nothing when he knows already. */
  refusal: string | undefined;
}

export type Confirmation = (order: CouponOrder, codes: string[]) => Promise<Confirmed | Refused>;

async function price(order: CouponOrder, coupons: string[]): ReturnType<Confirmation> {
  const answer = await priceWithCoupons(order, coupons);
  // Without an answer the refusal has no text, and the picker shows no alert.
  if (!answer) return { refusal: undefined };
  if (!isSuccess(answer)) return { refusal: messageOf(answer, PRICING_FAILED) };
  return { by: "pricing", result: recordOf(answer.data) };
}

/**
 * Looks at the first code alone. No code means a confirmed null without a request.
 */
async function checkForNewCar(order: CouponOrder, [couponCode]: string[]): ReturnType<Confirmation> {
  if (couponCode === undefined) return { by: "checking", result: null };
  const { goodsId = "", mid = "", skuId = "" } = order;
  const address = addressOf(ApiEndpoints.NEWCARCOUPONS, goodsId, { mid, skuId, couponCode });
  const answer = await HttpClient.get<NewCarCoupon[]>(address);
  if (!isSuccess(answer)) return { refusal: messageOf(wordless(answer), "请求出错") };
  // A successful answer is not enough: the coupon must be in the list that came back.
  const result = listOf(answer.data).find((coupon) => coupon.couponCode === couponCode);
  return result ? { by: "checking", result } : { refusal: "该优惠券不适用于此车型" };
}

export const confirmationOf = (shoppingType: unknown): Confirmation =>
  Number(shoppingType) === NEW_CAR ? checkForNewCar : price;
