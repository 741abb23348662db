import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { isRecord } from "@globals";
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

/** The codes of the coupons that are taken off; nothing where an answer tells none. */
export const codesIn = ({ usedCouponCodes }: CartData): string[] | undefined =>
  Array.isArray(usedCouponCodes) ? usedCouponCodes : undefined;

/** The pieces and their prices, as a text to compare; nothing where no goods are told. */
export const goodsIn = (settlement: CartData): string | undefined =>
  Array.isArray(settlement.cartTmerchantList)
    ? checkedLines(settlement)
        .map(({ skuId, quantity, finalPrice }) => `${skuId} ${quantity} ${Number(finalPrice)}`)
        .sort()
        .join()
    : undefined;

/** "颜色:米色" for each chosen value. */
export const specTexts = ({ specs }: Pick<CartItemRecord, "specs">): string[] =>
  listOf(specs).flatMap(
    ({ attributeName, displayName }) => textsOf([attributeName, displayName]).join(":") || [],
  );
