/*
 * Asks for the coupons that can be received and sorts them for display; the sort works on a copy,
 * so the list passed in keeps its order.
 */
import { type GoodsCoupon, isPlatformCoupon } from "@app/services/coupon/coupons";
import { amountOf } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";

export interface ReceivableCoupon extends GoodsCoupon {
  approveTime?: number | string;
}

const valueOfCoupon = ({ couponRuleModel }: ReceivableCoupon) => amountOf(couponRuleModel?.offerValue) ?? 0;

/**
 * Gives 1, 0 or -1, the earlier time first. A missing time counts as 0, ahead of positive numbers.
 * Two strings are compared as text, so "10" comes before "9".
 */
function byApproval(one: ReceivableCoupon, other: ReceivableCoupon): number {
  const [first = 0, second = 0] = [one.approveTime, other.approveTime];
  return Number(first > second) - Number(first < second);
}

/** The platform's first; then the higher, then the older one. */
export const sortCouponsData = (coupons: readonly ReceivableCoupon[]): ReceivableCoupon[] =>
  [...coupons].sort(
    (one, other) =>
      Number(isPlatformCoupon(other)) - Number(isPlatformCoupon(one)) ||
      valueOfCoupon(other) - valueOfCoupon(one) ||
      byApproval(one, other),
  );

export const getCouponData = (): Promise<ReceivableCoupon[]> =>
  getList<ReceivableCoupon>(ApiEndpoints.MAINTAIN_COUPON).then(sortCouponsData);
