import { heldSettlement } from "@app/services/order/HeldSettlement";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { currentCityName, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { type CouponOrder, type CouponPricingResult, MAINTENANCE } from "./couponUse";

/** Maintenance, spray painting and car wash are priced by their store. */
const AT_A_STORE = [MAINTENANCE, 3, 4];
export const PRICING_FAILED = "优惠券使用出错！";

/**
 * Puts these coupons, and no others, on the settlement that the service holds. Answers nothing once another checkout
 * has been opened.
 */
export async function priceWithCoupons(
  { cityName, shoppingType = ShoppingType.CART, merchantId }: CouponOrder,
  coupons: readonly string[],
): Promise<ApiEnvelope<CouponPricingResult> | undefined> {
  const body = {
    cityName: cityName || currentCityName,
    shoppingType,
    coupons,
    ...(AT_A_STORE.includes(Number(shoppingType)) && { merchantId }),
  };
  const held = heldSettlement(shoppingType);
  if (coupons.length > 0) held.isUnknown = true;
  const answer = await held.change(() =>
    HttpClient.ask<CouponPricingResult>(ApiEndpoints.COUPONS_PIRCE, body),
  );
  if (answer && isDone(answer)) held.isUnknown = coupons.length > 0;
  if (!answer || !isDone(answer) || !isRecord(answer.data)) return answer;
  const { usedCouponCodes = [...coupons] }: CouponPricingResult = answer.data;
  return { ...answer, data: { ...answer.data, usedCouponCodes } };
}
