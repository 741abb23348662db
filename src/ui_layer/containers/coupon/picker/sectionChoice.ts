import type { CouponSections } from "@app/services/coupon/couponUse";
import type { SelectableCoupon } from "@store/slices/buycar";

type Chosen = Record<0 | 1, SelectableCoupon | undefined>;

const excludes = (one: SelectableCoupon | undefined, other: SelectableCoupon | undefined): boolean =>
  other !== undefined &&
  Array.isArray(one?.excluCouponList) &&
  one.excluCouponList.includes(other.couponCode);

export const chosenOf = (sections: CouponSections): Chosen => ({
  0: sections[0].find(({ selected }) => selected),
  1: sections[1].find(({ selected }) => selected),
});

/** Copies of the coupons, marked as these choices leave them. */
function changeCouponStatus(sections: CouponSections, chosen: Chosen): CouponSections {
  const mark = (section: 0 | 1) =>
    sections[section].map((coupon) => ({
      ...coupon,
      selected: coupon.couponCode === chosen[section]?.couponCode,
      enabled: !excludes(chosen[0], coupon) && !excludes(chosen[1], coupon),
    }));
  return { 0: mark(0), 1: mark(1) };
}

/** A tap. The newer choice takes the place of one in the other section that it excludes. */
export function checkEvent(sections: CouponSections, checked: boolean, code: string): CouponSections {
  const isTapped = ({ couponCode }: SelectableCoupon) => couponCode === code;
  const [own, other] = sections[0].some(isTapped) ? ([0, 1] as const) : ([1, 0] as const);
  const chosen = chosenOf(sections);
  chosen[own] = checked ? sections[own].find(isTapped) : undefined;
  if (excludes(chosen[own], chosen[other])) chosen[other] = undefined;
  return changeCouponStatus(sections, chosen);
}

/** The opener's marks, as far as they go together: the platform's coupon is ticked first. */
export function firstChoice(given: CouponSections): CouponSections {
  const platform = chosenOf(given)[0];
  const shop = given[1].find((coupon) => coupon.selected && !excludes(platform, coupon));
  return changeCouponStatus(given, { 0: excludes(shop, platform) ? undefined : platform, 1: shop });
}
