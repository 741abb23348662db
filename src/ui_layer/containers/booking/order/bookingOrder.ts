/*
 * Builds the order for a new car from the booking parameters, the buyer's picks and the
 * registrant's form. The plain order comes from `orderOf`; for a flash sale,
 * `bookNewCarSecKillOrder` lays the draft's own fields over such an order and submits it. The
 * coupon amount in the order comes from the same `discountOf` that is exported here, so a caller
 * that shows a discount through it shows the amount that is sent. Nothing is kept between calls.
 */
import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import { submitOrder } from "@app/services/order/OrderApi";
import { type BookOrderParams, DraftType, type NewCarOrderDraft } from "@components/booking/draft";
import { type NewCarOrderSubmit, NO_STORE, type PlacedOrder } from "@components/booking/order/submission";
import { type RegistrantFormValues, registrantFieldsOf } from "@components/booking/registrant/values";
import { amountOf, givenList } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { PickupStore } from "@store/slices/fourShop";

/** What the buyer may still change in the confirmation. */
export interface Picks {
  store: PickupStore | null | undefined;
  coupon: NewCarCoupon | null;
}

export const isFlashSale = ({ type }: NewCarOrderDraft): boolean => type === DraftType.FLASH_SALE;

/** The car that coupons are checked for. */
export const couponCarOf = ({ orderData, goodsId, mid, skuId }: BookOrderParams) => ({
  goodsId: goodsId || orderData.goodsId,
  mid: mid || orderData.merchantId,
  skuId: skuId || orderData.goodsSkuId,
});

/** What a coupon takes off at the booking's merchant. */
export function discountOf(params: BookOrderParams, coupon: NewCarCoupon | null): number {
  const mid = String(couponCarOf(params).mid ?? "");
  // Ids are compared as text, so 21 matches "21". If a merchant is listed twice, the last entry
  // counts.
  const entry = givenList(coupon?.merchants).findLast(({ merchantId }) => String(merchantId) === mid);
  // Just the first goods entry is read, and a missing amount ends as 0.
  return amountOf(entry?.goodsList?.[0]?.favAmount) ?? 0;
}

export function orderCarTypeOf({ orderData, loanApplyNum, loanData }: BookOrderParams): string {
  if (orderData.buyTpye !== 1) return "全款";
  // The terms need both the application number and the loan data: rate 30 and year 3 give
  // "分期：首付30%3年还清". With either one missing, the bare "分期" is used.
  return loanApplyNum && loanData ? `分期：首付${loanData.rate}%${loanData.year}年还清` : "分期";
}

export function orderOf(
  params: BookOrderParams,
  { store, coupon }: Picks,
  registrant: RegistrantFormValues,
): NewCarOrderSubmit {
  const { orderData, sku, loanApplyNum } = params;
  return {
    merchantShopId: store?.id || NO_STORE,
    amount: orderData.orderPrice,
    merchantId: orderData.merchantId,
    goodsSkuId: (sku ?? orderData).goodsSkuId,
    isLoan: orderData.isLoan,
    remark: "",
    ...registrantFieldsOf(registrant),
    ...(loanApplyNum ? { loanModel: { loanApplyNum } } : {}),
    ...(coupon && { couponCode: coupon.couponCode, couponAmount: discountOf(params, coupon) }),
  };
}

export function bookNewCarSecKillOrder(order: NewCarOrderSubmit, draft: NewCarOrderDraft) {
  const { goodsSkuId, buyTpye, activityId, applyId, cityId } = draft;
  // The order is spread first, so the draft's `goodsSkuId` and the null `couponCode` replace what
  // `orderOf` put there. `isLoan` is worked out again, and is true just for a `buyTpye` of 1.
  return submitOrder<PlacedOrder | undefined>(ApiEndpoints.SEC_KILL_NEW_CAR_BORDE, {
    ...order,
    point: 0,
    goodsSkuId,
    couponCode: null,
    isLoan: buyTpye === 1,
    activityId,
    applyId,
    cityId,
  });
}
