import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { amountOf, centsOf, givenList, isRecord, reducedBy, sumOf } from "@globals";
import { listOf, textsOf } from "@network/read";
import type { CartData, CartItemRecord, CartMerchantGroup } from "@store/slices/buycar";

/** The settlement that a scene was handed; a link may bring anything in its place. */
export const givenSettlement = (data: CouponPricingResult | undefined): CouponPricingResult =>
  isRecord(data) && Array.isArray(data.cartTmerchantList) ? data : {};

export const checkedLinesOf = ({ cartItemRecordList }: CartMerchantGroup): CartItemRecord[] =>
  listOf(cartItemRecordList).filter(({ isChecked }) => isChecked);

/** The merchants of whom something is bought. */
export const checkedGroups = ({ cartTmerchantList }: CartData): CartMerchantGroup[] =>
  listOf(cartTmerchantList).filter((group) => checkedLinesOf(group).length > 0);

export const checkedLines = (settlement: CartData): CartItemRecord[] =>
  checkedGroups(settlement).flatMap(checkedLinesOf);

/** The codes of the coupons that are taken off. */
export const codesIn = ({ usedCouponCodes, availableCoupons }: CartData): string[] =>
  Array.isArray(usedCouponCodes)
    ? usedCouponCodes
    : givenList(availableCoupons).flatMap(({ selected, couponCode }) => (selected ? couponCode : []));

/** The pieces and their prices, as a text to compare. */
export const goodsIn = (settlement: CartData): string =>
  checkedLines(settlement)
    .map(({ skuId, quantity, finalPrice }) => `${skuId} ${quantity} ${centsOf(finalPrice)}`)
    .sort()
    .join();

/** What is left to pay; a service may leave out the 0 where discounts take off everything. */
export function payableIn(settlement: CouponPricingResult): number | undefined {
  const { mTotalAmount, freight, promotionAmount, couponAmount, settlementAmount } = settlement;
  const isPaidOff =
    centsOf(mTotalAmount) > 0 && !reducedBy(sumOf([mTotalAmount, freight]), promotionAmount, couponAmount);
  return amountOf(settlementAmount) ?? (isPaidOff ? 0 : undefined);
}

/** What a buyer sees of it, as a text to compare. */
export const billIn = (settlement: CouponPricingResult): string =>
  [centsOf(payableIn(settlement)), [...codesIn(settlement)].sort(), goodsIn(settlement)].join(" / ");

/** "颜色:米色" for each chosen value. */
export const specTexts = ({ specs }: Pick<CartItemRecord, "specs">): string[] =>
  listOf(specs).flatMap(
    ({ attributeName, displayName }) => textsOf([attributeName, displayName]).join(":") || [],
  );
