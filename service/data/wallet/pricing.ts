import type { SelectableCoupon } from "@store/slices/buycar";
import { timeText } from "../../clock";
import { centsOf, sumOf } from "../../money";
import type { User } from "../../state";
import type { Envelope } from "../../types";
import type { CouponUse } from "./kinds";
import { type Coupon, usableCoupons } from "./wallet";

/** What a user is about to buy. */
export interface Purchase {
  use: CouponUse;
  /** Yuan after promotions, without freight. A merchant may stand in several. */
  parts: readonly { merchantId: number | string; amount: number }[];
}

/** The coupons' share of a settlement, under the names that a settlement gives it. */
export interface CouponShare {
  availableCoupons: SelectableCoupon[];
  usedCouponCodes: string[];
  couponAmount: number;
}

const amountAt = ({ parts }: Purchase, merchant: number): number =>
  sumOf(
    parts
      .filter(({ merchantId }) => merchant === 0 || Number(merchantId) === merchant)
      .map(({ amount }) => amount),
  );

const worthOf = ({ kind }: Coupon, purchase: Purchase): number =>
  Math.min(kind.value, amountAt(purchase, kind.merchantId));

const fitting = (user: User, purchase: Purchase): Coupon[] =>
  usableCoupons(user).filter(({ kind }) => {
    const amount = amountAt(purchase, kind.merchantId);
    return kind.use === purchase.use && amount > 0 && amount >= kind.from;
  });

const sameIssuer = (one: Coupon, other: Coupon) => one.kind.merchantId === other.kind.merchantId;
const excludes = (one: Coupon, other: Coupon) =>
  !sameIssuer(one, other) && Boolean(one.kind.alone || other.kind.alone);

/** Why these coupons can't be used for the purchase; nothing when they can. */
export function whyNotUsable(user: User, purchase: Purchase, codes: readonly string[]): string | undefined {
  const chosen = fitting(user, purchase).filter(({ code }) => codes.includes(code));
  const anyTwo = (clash: typeof excludes) =>
    chosen.some((one) => chosen.some((other) => one !== other && clash(one, other)));
  if (chosen.length < new Set(codes).size) return "优惠券已失效或不满足使用条件";
  if (anyTwo(sameIssuer)) return "同类优惠券每单限用一张";
  return anyTwo(excludes) ? "所选优惠券不能同时使用" : undefined;
}

/** The coupons that fit a purchase, and what the chosen ones take off. Those that no longer fit are dropped. */
export function couponShare(user: User, purchase: Purchase, codes: readonly string[] = []): CouponShare {
  const all = fitting(user, purchase);
  const chosen = all.filter(({ code }) => codes.includes(code));
  const cents = chosen.reduce((sum, coupon) => sum + centsOf(worthOf(coupon, purchase)), 0);
  return {
    availableCoupons: all.map((coupon) => ({
      couponCode: coupon.code,
      name: coupon.kind.name,
      merchantId: coupon.kind.merchantId,
      favAmount: worthOf(coupon, purchase),
      favTotal: worthOf(coupon, purchase),
      amountRange: coupon.kind.from,
      startTime: timeText(coupon.start),
      endTime: timeText(coupon.end),
      // A shop's coupon names none: choosing the one that goes alone then takes its place.
      excluCouponList: coupon.kind.alone
        ? all.filter((other) => excludes(coupon, other)).map(({ code }) => code)
        : [],
      selected: chosen.includes(coupon),
    })),
    usedCouponCodes: chosen.map(({ code }) => code),
    couponAmount: Math.min(cents / 100, amountAt(purchase, 0)),
  };
}

export interface PricingRequest {
  user: User;
  shoppingType: number;
  codes: string[];
  /** The store of a service. */
  merchantId: unknown;
}

/** How each settlement is priced anew with coupons, by shopping type. */
export const couponPricing = new Map<number, (request: PricingRequest) => Envelope>();

/** A checkout says how its settlements are priced: it refuses, or keeps the codes and answers the settlement. */
export function pricesWithCoupons(
  shoppingTypes: number[],
  price: (request: PricingRequest) => Envelope,
): void {
  for (const shoppingType of shoppingTypes) couponPricing.set(shoppingType, price);
}
