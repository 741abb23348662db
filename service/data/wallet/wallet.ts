import type { GoodsCoupon } from "@app/services/coupon/coupons";
import { DAY, midnightBefore, now } from "../../clock";
import { ofEachUser, type User } from "../../state";
import { type Envelope, ok, refuse } from "../../types";
import { type CouponKind, type CouponUse, demoCoupons, offers, welcomeCoupon } from "./kinds";

const DAY_MS = DAY;
export const SOON_MS = 4 * DAY_MS;

/** A coupon in a wallet. */
export interface Coupon {
  id: number;
  /** What orders name it by. */
  code: string;
  kind: CouponKind;
  /** Its first and last moment, in milliseconds since the epoch. */
  start: number;
  end: number;
  receivedAt: number;
  used: boolean;
}

const FIRST_ID = 7001;

function issued(kind: CouponKind, place: number, at = now(), used = false): Coupon {
  const id = FIRST_ID + place;
  const start = midnightBefore(at);
  const end = start + (kind.days + 1) * DAY_MS - 1;
  return { id, code: `${kind.code}${id}`, kind, start, end, receivedAt: at, used };
}

const wallets = ofEachUser<Coupon[]>(
  () =>
    demoCoupons.map(([kind, daysAgo, used], place) => issued(kind, place, now() - daysAgo * DAY_MS, used)),
  () => [issued(welcomeCoupon, 0)],
);

export const isUsable = ({ used, end }: Coupon): boolean => !used && now() <= end;
export const endsSoon = (coupon: Coupon): boolean => isUsable(coupon) && coupon.end - now() < SOON_MS;

export const couponsOf = (user: User): readonly Coupon[] => wallets.get(user);
export const usableCoupons = (user: User): Coupon[] => couponsOf(user).filter(isUsable);
export const hasHad = (user: User, { code }: CouponKind): boolean =>
  couponsOf(user).some(({ kind }) => kind.code === code);

/** Puts a coupon into the wallet; any feature may bring a kind of its own. */
export function grant(user: User, kind: CouponKind): Coupon {
  const wallet = wallets.get(user);
  const coupon = issued(kind, wallet.length);
  wallet.push(coupon);
  return coupon;
}

/** Grants a coupon on offer, once to each user. */
export function receive(user: User, kind: CouponKind | undefined): Envelope {
  if (!kind) return refuse("AACOU24006", "优惠券不存在");
  if (hasHad(user, kind)) return refuse("AACOU24004", "你已领取过该优惠券,不能重复领取");
  if (kind.gone) return refuse("AACOU24005", "优惠券已抢光");
  return ok(grant(user, kind).code);
}

/** What can be received for such a purchase: the platform's coupons, and this merchant's. */
export const couponsOnOffer = (use: CouponUse, merchant?: unknown): GoodsCoupon[] =>
  offers
    .filter((kind) => kind.use === use && [0, Number(merchant)].includes(kind.merchantId))
    .map(({ code, name, merchantId, value, from, days }) => ({
      code,
      name,
      merchantId,
      isReceive: 0,
      dateType: 2,
      days,
      couponRuleModel: { amountRange: from, offerValue: value },
    }));

const mark = (used: boolean) => (user: User, codes: readonly string[]) => {
  for (const coupon of couponsOf(user)) if (codes.includes(coupon.code)) coupon.used = used;
};
/** An order was made with these coupons. */
export const markUsed = mark(true);
/** That order was cancelled before it was paid. */
export const giveBack = mark(false);
