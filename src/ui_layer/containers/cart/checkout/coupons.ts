import { isPlatformCoupon } from "@app/services/coupon/coupons";
import type { CouponSections } from "@app/services/coupon/couponUse";
import { centsOf, givenList } from "@globals";
import type { CartData } from "@store/slices/buycar";

/** The platform's coupons and the shops', the largest first. */
export function convertAvailableCoupons(
  { availableCoupons }: CartData,
  codes: readonly string[],
): CouponSections {
  const sorted = givenList(availableCoupons)
    .filter(({ couponCode }) => couponCode)
    .map((coupon) => ({ ...coupon, selected: codes.includes(coupon.couponCode) }))
    .sort((one, other) => centsOf(other.favAmount) - centsOf(one.favAmount));
  return { 0: sorted.filter(isPlatformCoupon), 1: sorted.filter((coupon) => !isPlatformCoupon(coupon)) };
}

/** The largest of the platform, and the largest of the shops that goes with it. */
export function defaultCodes({ 0: [best], 1: ofShops }: CouponSections): string[] {
  const beside = ofShops.find(({ couponCode }) => !best?.excluCouponList?.includes(couponCode));
  return [best, beside].flatMap((coupon) => coupon?.couponCode ?? []);
}
