import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import type { Amount, Id } from "@globals";
import type { PickupStore } from "@store/slices/fourShop";

/** The road of a draft. A booking at a fixed price names none. */
export const DraftType = { FLASH_SALE: 1, LOAN: 2 } as const;

/** What every way to buy a new car hands on once colours, store and payment are chosen. Amounts are yuan. */
export interface NewCarOrderDraft {
  type?: (typeof DraftType)[keyof typeof DraftType];
  name?: string;
  image?: string;
  /** Where the car is picked up. */
  city?: string;
  cityId?: Id;
  addressObj?: PickupStore | null;
  merchantShopId?: Id;
  /** 0 in full, 1 on a loan. */
  buyTpye?: number;
  isLoan?: boolean;
  merchantId?: Id;
  goodsId?: Id;
  goodsSkuId?: Id;
  /** Of a flash sale. */
  activityId?: Id;
  applyId?: Id;
  totalPrice?: Amount;
  /** The deposit, and the balance after it. */
  orderPrice?: Amount;
  endPrice?: Amount;
  /** The price, the deposit and the balance, written for the reader. */
  fixTotalPrice?: string;
  fixOrderPrice?: string;
  fixEndPrice?: string;
  /** The name of the exterior colour. */
  selectCarColor?: string;
  /** The name of the interior colour. */
  selectCarPrColor?: string;
  isGenEContract?: boolean;
  /** Of a group buy on a loan: the application and the activity's record. */
  groupBuyApplyId?: Id;
  carData?: object;
  /** Of an inquiry. */
  productId?: Id;
  /** Of an auction: the scene to return to. */
  from?: string;
}

/** The down payment in per cent, and the years. */
export interface LoanTerms {
  rate?: Id;
  year?: Id;
}

/** Parameters of `BookOrder`. */
export interface BookOrderParams {
  /** Stays the caller's own: a store picked in the booking is written into it. */
  orderData: NewCarOrderDraft;
  /** Where one is given, it is ordered in place of the draft's. */
  sku?: { goodsSkuId?: Id };
  /** Left out where they could not be had: the booking asks for them. */
  availableCoupons?: NewCarCoupon[];
  /** What the coupons are checked for; else the draft's. */
  goodsId?: Id;
  mid?: Id;
  skuId?: Id;
  /** For the list of stores. */
  brandId?: Id;
  loanApplyNum?: Id;
  loanData?: LoanTerms;
  /** The caller is not the car's page: the booking ends one step back. */
  isFromLoad?: boolean;
  /** The loan pages hand them on; the form asks anew. */
  userName?: string;
  userPhone?: string;
}
