import { codeOf } from "@globals";
import { listOf } from "@network/read";
import type { CartItemRecord, CartMerchantGroup, PriceAdjustment } from "@store/slices/buycar";

/** How a screen reads the promotions of a settlement. */
export interface PromotionRules {
  /** The types that belong to the merchant; all others belong to a line. */
  merchantTypes: readonly number[];
  giftLabel: string;
  /** The field of a gift that tells its pieces. */
  giftCount: "perLimit" | "favAmount";
}

export const CART_RULES: PromotionRules = {
  merchantTypes: [4, 5, 6],
  giftLabel: "赠品",
  giftCount: "perLimit",
};
export const GOODS_RULES: PromotionRules = { ...CART_RULES, giftLabel: "赠品：" };
export const VIRTUAL_RULES: PromotionRules = {
  merchantTypes: [4, 5],
  giftLabel: "赠品",
  giftCount: "favAmount",
};

const DIRECT_DISCOUNT = 1;
const GIFT = 3;
const LABELS: Readonly<Record<number, string>> = { 4: "满赠", 5: "满减" };

/** The merchant's promotions of a list, or all the others. @public */
export const getPromoArr = (
  promotions: PriceAdjustment[] | undefined,
  ofMerchant: boolean,
  { merchantTypes }: PromotionRules,
): PriceAdjustment[] =>
  listOf(promotions).filter(
    ({ promotionType }) => merchantTypes.includes(codeOf(promotionType)) === ofMerchant,
  );

/** The service names a promotion once for each line that takes part: the last mention stays. */
export function merchantPromotions({ priceSummery }: CartMerchantGroup, rules: PromotionRules) {
  const promotions = getPromoArr(priceSummery?.priceAjustment, true, rules);
  const ids = promotions.map(({ ajustmentReasonId }) => ajustmentReasonId);
  return promotions
    .filter(({ ajustmentReasonId }, place) => ids.lastIndexOf(ajustmentReasonId) === place)
    .map(({ ajustmentReasonId, promotionType, ajustmentReason }) => ({
      id: ajustmentReasonId,
      label: LABELS[promotionType] ?? "满折",
      text: ajustmentReason,
    }));
}

/** What a line's promotions give away; nothing unless one of them is a gift promotion. */
export function giftsOf({ priceTemplate }: CartItemRecord, rules: PromotionRules) {
  const promotions = getPromoArr(priceTemplate?.priceAjustment, false, rules);
  if (!promotions.some(({ promotionType }) => codeOf(promotionType) === GIFT)) return [];
  return promotions.map(({ ajustmentReasonId, promotionType, preseats }) => ({
    id: `${promotionType} ${ajustmentReasonId}`,
    labelled: codeOf(promotionType) === GIFT,
    presents: listOf(preseats).map((gift) => ({ name: gift.presentDesc, count: gift[rules.giftCount] || 1 })),
  }));
}

export const directDiscountOf = ({ priceTemplate }: CartItemRecord): string | undefined =>
  listOf(priceTemplate?.priceAjustment).find(({ promotionType }) => codeOf(promotionType) === DIRECT_DISCOUNT)
    ?.ajustmentReason;
