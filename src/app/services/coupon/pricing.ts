import { ShoppingType } from "@app/services/order/ShoppingType";
import { currentCityName } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { type CouponOrder, type CouponPricingResult, MAINTENANCE } from "./couponUse";

/** Maintenance, spray painting and car wash are priced by their store. */
const AT_A_STORE = [MAINTENANCE, 3, 4];
export const PRICING_FAILED = "优惠券使用出错！";

/** Puts these coupons, and no others, on the settlement that the service holds. */
export const priceWithCoupons = (
  { cityName, shoppingType = ShoppingType.CART, merchantId }: CouponOrder,
  coupons: readonly string[],
) =>
  HttpClient.post<CouponPricingResult>(ApiEndpoints.COUPONS_PIRCE, {
    cityName: cityName || currentCityName,
    shoppingType,
    coupons,
    ...(AT_A_STORE.includes(Number(shoppingType)) && { merchantId }),
  });
