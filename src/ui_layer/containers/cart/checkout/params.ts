import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import type { Id } from "@globals";
import type { Done } from "@network/envelope";
import type { CartData } from "@store/slices/buycar";
import type { GroupPurchaseParams } from "./groupPurchase";

export interface SettlementParams extends GroupPurchaseParams {
  data?: CartData | undefined;
  /** Missing for a group purchase. */
  shoppingType?: number | undefined;
  count?: number | undefined;
  /** One SKU bought at once. */
  isBuyItNow?: boolean;
  skuId?: Id | undefined;
  quantity?: number;
  merchantType?: number | undefined;
  /** The order has been placed. */
  succFunc?: (answer: Done<Id>) => void;
  /** The user goes back to the cart, since goods can't be bought. */
  fetchBuyCar?: () => void;
  useCouponFunc?: (pricing: CouponPricingResult) => void;
}
