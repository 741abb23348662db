import { type GoodsCoupon, isPlatformCoupon } from "@app/services/coupon/coupons";
import { amountOf, givenList } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

export interface ReceivableCoupon extends GoodsCoupon {
  approveTime?: number | string;
}

const valueOfCoupon = ({ couponRuleModel }: ReceivableCoupon) => amountOf(couponRuleModel?.offerValue) ?? 0;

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

/** None where they can't be had. */
export async function getCouponData(): Promise<ReceivableCoupon[]> {
  const answer = await HttpClient.get<SentList<ReceivableCoupon>>(ApiEndpoints.MAINTAIN_COUPON);
  return isSuccess(answer) ? sortCouponsData(givenList(answer.data)) : [];
}
