import type { Id } from "@globals";
import type { CartData, SelectableCoupon } from "@store/slices/buycar";

/** The settlement, priced anew with the chosen coupons. Amounts are yuan. */
export interface CouponPricingResult extends CartData {
  couponAmount?: number;
  /** Coupons and promotions together. */
  totalDiscount?: number;
}

/** A coupon for a new car, with what it takes off at each merchant. */
export interface NewCarCoupon extends SelectableCoupon {
  merchants?: { merchantId: Id; goodsList?: { favAmount: number }[] }[];
}

/** The platform's coupons, and those of the shops. */
export type CouponSections = Record<0 | 1, SelectableCoupon[]>;

/** What is being bought. */
export interface CouponOrder {
  /** Names the settlement; the cart's where it is missing. */
  shoppingType?: number | undefined;
  /** The current city where it is missing. */
  cityName?: string | undefined;
  /** The store of a service. */
  merchantId?: Id | undefined;
  /** The new car, its merchant and its SKU. */
  goodsId?: Id | undefined;
  mid?: Id | undefined;
  skuId?: Id | undefined;
}

type Callbacks = {
  /** Shopping type 2, a maintenance: the ticked code. */
  code: (couponCode: string | undefined) => void;
  /** Shopping type 5, a new car: the ticked coupon as its service has checked it. */
  newCar: (coupon: NewCarCoupon | null, confirmed: true) => void;
  pricing: (pricing: CouponPricingResult, confirmed: true) => void;
};

export const MAINTENANCE = 2;
export const NEW_CAR = 5;

/** Parameters of `CouponUsePage`. The shopping type decides what `callback` gets. */
export type CouponUseParams = CouponOrder & {
  coupons?: SelectableCoupon[] | undefined;
  /** In use already; those of other lists stay in use. */
  usedCouponCodes?: string[] | undefined;
} & (
    | { shoppingType: typeof MAINTENANCE; callback?: Callbacks["code"] }
    | { shoppingType: typeof NEW_CAR; callback?: Callbacks["newCar"] }
    | { callback?: Callbacks["pricing"] }
  );

/** Parameters of `CouponWholeUsePage`. */
export type CouponWholeUseParams = CouponOrder & {
  coupons?: CouponSections | undefined;
  usedCouponCodes?: string[] | undefined;
  /** The user leaves without confirming. */
  pressLeft?: () => void;
} & (
    | { shoppingType: typeof NEW_CAR; callback?: Callbacks["newCar"] }
    | { callback?: (pricing: CouponPricingResult, sections: CouponSections) => void }
  );
