import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import type { Amount, Id } from "@globals";
import type { SentList } from "@network/read";
import type { SelectableCoupon } from "@store/slices/buycar";
import type { MyCar } from "@store/slices/mycar";

/** When and where a service can be booked. */
export interface BespeakInfo {
  /** The same slots on every day. */
  reserveSchedule?: SentList<string>;
  merchantName?: string;
  merchantAddress?: string;
  /** Words for some of the slots. */
  promotoServiceTimeRules?: SentList<{ advertisement?: string; promotoServiceTimeRules?: SentList<string> }>;
}

/** The cart of a service at a store. */
export interface BookingCart extends CouponPricingResult {
  shoppingType?: Id;
  bespeakInfo?: BespeakInfo | null;
}

/** A spray painting with its day and slot, on the way to its confirmation. */
export interface SprayOrderDraft {
  car: { carName?: string | undefined; carIcon?: string | undefined };
  merchant: { merchantId: Id; merchantName: string; merchantAddress: string };
  /** "6月5日 (周三) 08:00-09:00". */
  bespeakInfo: string;
  cartTmerchant: {
    specsColor?: string | undefined;
    /** The panels. */
    specs: readonly { attributeName: string | undefined; price: Amount }[];
  };
  couponCount: number;
  coupons: SelectableCoupon[];
  priceSummery: Record<"amount" | "noncashAmount" | "pointsAmount" | "totalPayAmount", Amount>;
  carInfo?: Partial<MyCar> | undefined;
}
