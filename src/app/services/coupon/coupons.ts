import type { Amount, Id } from "@globals";

type Entries = readonly (string | number)[] | undefined;

/** Where a coupon serves. An empty or missing list sets no limit. */
export interface CouponRule {
  id?: string;
  channel?: Entries;
  areaRange?: Entries;
  /** 0: all brands; 1: only those of the list; 2: all but those. */
  brandRangeType?: number;
  brandRange?: Entries;
  /** As `brandRangeType`. */
  catRangeType?: number;
  catRange?: Entries;
  merchantType?: Entries;
  /** The least amount of an order; 0: none. */
  amountRange?: number;
  /** The face value. */
  offerValue?: number;
}

/** The `status` of a coupon that can be used now. */
export const USABLE = 2;
/** The `statusType`s, which the history gives its coupons. */
export const USED = 1;
export const EXPIRED = 3;

/** A coupon of the user's wallet. */
export interface CouponRecord {
  id: number;
  customerId?: number;
  name: string;
  code?: string;
  /** The number shown on its detail page. */
  couponInfoCode?: string;
  bindTime?: string;
  startTime?: string;
  endTime?: string;
  status?: number;
  statusType?: number;
  /** 0: of the platform. */
  merchantId?: Id;
  /** Face value and least amount, as used and expired coupons carry them. */
  favAmount?: number;
  fullPrice?: number;
  couponRule?: CouponRule;
}

export type CouponLists = Partial<Record<"unUsed" | "aboutExpired" | "used" | "expired", CouponRecord[]>>;

/** A coupon on offer, which the user may take into his wallet. */
export interface GoodsCoupon {
  code: string;
  name: string;
  /** 0: of the platform. */
  merchantId?: Id;
  /** 0: can be received; 1: received; 2: none left, or over. */
  isReceive?: number;
  /** Milliseconds since the epoch, or a date as text. */
  startTime?: number | string;
  endTime?: number | string;
  /** 2: valid for so many `days` after it was received. */
  dateType?: number;
  days?: number;
  couponRuleModel?: { amountRange?: Amount; offerValue?: Amount };
}

export const isPlatformCoupon = ({ merchantId }: { merchantId?: Id | undefined }): boolean =>
  !merchantId || merchantId === "0";
