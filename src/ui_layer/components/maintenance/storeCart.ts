import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { givenList } from "@globals";
import type { SentList } from "@network/read";
import type { CartMerchantGroup } from "@store/slices/buycar";
import type { BookingSlot } from "./slots";

export interface BespeakInfo {
  /** The store's hours, which are alike on every day. */
  reserveSchedule?: SentList<BookingSlot>;
  merchantName?: string;
  merchantAddress?: string;
  /** Words for some of the slots. */
  promotoServiceTimeRules?: SentList<{
    advertisement?: string;
    promotoServiceTimeRules?: SentList<BookingSlot>;
  }>;
}

type StoreGroup = CartMerchantGroup & { merchantAddress?: string };

/** What a user is about to book at one store. */
export interface StoreCart extends CouponPricingResult {
  shoppingType?: number;
  bespeakInfo?: BespeakInfo;
  cartTmerchantList?: StoreGroup[];
}

export const storeOf = ({ cartTmerchantList }: StoreCart): Partial<StoreGroup> =>
  givenList(cartTmerchantList)[0] ?? {};
