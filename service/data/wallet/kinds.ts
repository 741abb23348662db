/** What a coupon pays for. */
export type CouponUse = "goods" | "wash" | "paint" | "maintenance" | "newCar";

/** What coupons are issued from. Amounts are yuan. */
export interface CouponKind {
  /** Tells the kinds apart; sent to receive one. */
  code: string;
  name: string;
  /** 0: of the platform. */
  merchantId: number;
  use: CouponUse;
  value: number;
  /** The least amount that it serves for; a shop's coupon counts that shop's goods only. */
  from: number;
  /** How long it lasts from the day it is received. */
  days: number;
  /** Can't be used together with any other coupon. */
  alone?: true;
  /** On offer, but all are given out. */
  gone?: true;
}

const kind = (
  code: string,
  name: string,
  use: CouponUse,
  value: number,
  from: number,
  more: Partial<CouponKind> = {},
): CouponKind => ({ code, name, use, value, from, merchantId: 0, days: 30, ...more });

export const welcomeCoupon = kind("XR010", "新人无门槛券", "goods", 10, 0);
export const shareCoupon = kind("FX100", "分享专享保养券", "maintenance", 100, 300);
/** What the gift page hands out, once to each user. */
export const giftCoupons: readonly CouponKind[] = [
  kind("LB100", "礼包保养券", "maintenance", 100, 499),
  kind("LB020", "礼包洗车券", "wash", 20, 50),
  kind("LB060", "礼包喷漆券", "paint", 60, 280),
];

/** What anybody may receive, once. */
export const offers: readonly CouponKind[] = [
  kind("PT015", "满149减15", "goods", 15, 149, { days: 15 }),
  kind("PT040", "满399减40", "goods", 40, 399, { days: 15 }),
  kind("PT010", "满59减10", "goods", 10, 59, { gone: true }),
  kind("ZY025", "自营满249减25", "goods", 25, 249, { merchantId: 11 }),
  kind("TH008", "店铺满79减8", "goods", 8, 79, { merchantId: 12 }),
  kind("BY030", "保养满299减30", "maintenance", 30, 299),
  kind("BY080", "保养满699减80", "maintenance", 80, 699),
];

/** By the code that is typed in. */
export const redeemable: ReadonlyMap<string, CouponKind> = new Map([
  ["DAVO2026", kind("DH026", "车主专享兑换券", "goods", 26, 99)],
  ["XICHE15", kind("DH015", "洗车兑换券", "wash", 15, 0)],
  ["TIANHE5", kind("DH005", "davo养车天河店洗车券", "wash", 5, 0, { merchantId: 27846010 })],
  ["BAOYANG60", kind("DH060", "保养兑换券", "maintenance", 60, 399)],
  ["DAVO2025", kind("DH025", "周年庆兑换券", "goods", 25, 99, { gone: true })],
]);

/** The demo user's first coupons: how many days ago he got each, and whether he has used it. */
export const demoCoupons: readonly [kind: CouponKind, daysAgo: number, used?: true][] = [
  [kind("PT030", "车品通用满减券", "goods", 30, 199), 6],
  [kind("PT050", "会员日专享券（不可叠加）", "goods", 50, 499, { alone: true }), 28],
  [kind("ZY020", "davo自营旗舰店满减券", "goods", 20, 199, { merchantId: 11 }), 3],
  [kind("TH005", "天河车品生活馆立减券", "goods", 5, 0, { merchantId: 12 }), 27],
  [kind("XC010", "洗车美容券", "wash", 10, 30), 9],
  [kind("PQ060", "钣金喷漆券", "paint", 60, 300, { days: 60 }), 12],
  [kind("BY050", "到店保养券", "maintenance", 50, 299, { days: 60 }), 12],
  [kind("GC500", "新车购车券", "newCar", 500, 0, { days: 90 }), 20],
  [welcomeCoupon, 75, true],
  [kind("XC020", "国庆洗车券", "wash", 20, 50), 86, true],
  [kind("TH015", "天河车品生活馆满减券", "goods", 15, 149, { merchantId: 12 }), 64],
];
