import { isPlatformCoupon } from "@app/services/coupon/coupons";
import type { CouponSections } from "@app/services/coupon/couponUse";
import { centsOf } from "@globals";
import { listOf } from "@network/read";
import type { CartData, SelectableCoupon } from "@store/slices/buycar";

/** The platform's coupons and the shops', the largest first. */
export function convertAvailableCoupons({ availableCoupons }: CartData): CouponSections {
  const sorted = listOf(availableCoupons)
    .filter(({ couponCode }) => couponCode)
    .sort((one, other) => centsOf(other.favAmount) - centsOf(one.favAmount));
  return { 0: sorted.filter(isPlatformCoupon), 1: sorted.filter((coupon) => !isPlatformCoupon(coupon)) };
}

/** Without those that a changed settlement no longer offers: the service would refuse the whole choice. */
export function stillOffered(sections: CouponSections, { availableCoupons }: CartData): CouponSections {
  const offered = ({ couponCode }: SelectableCoupon) =>
    !availableCoupons || listOf(availableCoupons).some((coupon) => coupon.couponCode === couponCode);
  return { 0: sections[0].filter(offered), 1: sections[1].filter(offered) };
}

const marking = (coupons: SelectableCoupon[], chosen: SelectableCoupon | undefined) =>
  coupons.map((coupon) => ({ ...coupon, selected: coupon === chosen }));

/** Chooses the largest of the platform, and the largest of the shops that goes with it. */
export function setDefaultCoupons({ 0: ofPlatform, 1: ofShops }: CouponSections): CouponSections {
  const [best] = ofPlatform;
  const beside = ofShops.find(({ couponCode }) => !best?.excluCouponList?.includes(couponCode));
  return { 0: marking(ofPlatform, best), 1: marking(ofShops, beside) };
}

export const allOf = (sections: CouponSections): SelectableCoupon[] => [...sections[0], ...sections[1]];

export const chosenCodes = (sections: CouponSections): string[] =>
  allOf(sections).flatMap(({ selected, couponCode }) => (selected ? [couponCode] : []));
