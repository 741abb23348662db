// The rules of a SKU that every page which sells goods follows.
import { type Amount, amountOf, reducedBy, sameId, sumOf } from "@globals";
import type { GoodsDetail, GoodsSku, PromotionRecord, SpecValue } from "@store/GoodsDetail";

export const PromotionType = { directReduction: 1, addPrice: 2, gift: 3 } as const;

/** The chosen value of each spec by its attribute id; null where the choice was taken back. */
export type SpecChoice = Record<string, SpecValue | null>;

type Promotions = readonly PromotionRecord[] | undefined;

/** Services are bought under their own type; whatever is delivered, under 6. */
export function purchaseTypeOf({ shoppingType }: Pick<GoodsDetail, "shoppingType">): 6 | 9 | 10 {
  const type = Number(shoppingType);
  return type === 9 || type === 10 ? type : 6;
}

export const isOfType = (promotion: PromotionRecord, type: number): boolean =>
  Number(promotion.type) === type;

/** Of several promotions of one type the last counts. */
export const promotionOfType = (promotions: Promotions, type: number): PromotionRecord | undefined =>
  promotions?.filter((promotion) => isOfType(promotion, type)).at(-1);

/** Yuan off a piece. */
export const directReduction = (promotions: Promotions): number =>
  sumOf([promotionOfType(promotions, PromotionType.directReduction)?.promotionFav]);

export const merchantPriceOf = (sku: Pick<GoodsSku, "priceMap"> | undefined): number | undefined =>
  amountOf(sku?.priceMap?.carLivingEntityMerchantPrice);

/** The merchant's price less the reduction; without one, the goods' sale price as it is. */
export function skuPrice(salePrice: Amount, sku: Pick<GoodsSku, "priceMap">, reduction: Amount): number {
  const price = merchantPriceOf(sku);
  return price === undefined ? sumOf([salePrice]) : reducedBy(price, reduction);
}

export const hasStock = ({ stock }: Pick<GoodsSku, "stock">): boolean => (stock ?? 0) > 0;

/** The quantity that counts, and whether the stock has cut it short. */
export function withinStock(wanted: number, { stock }: Pick<GoodsSku, "stock">) {
  const left = stock ?? 0;
  const fits = left > 1 && left >= wanted;
  return { quantity: fits ? wanted : Math.max(left, 1), short: !fits };
}

/** The values of a SKU, under the names that the goods' lists give them. */
export function valuesOf(sku: GoodsSku, { specs }: Pick<GoodsDetail, "specs">): SpecChoice {
  const listed = specs?.flatMap(({ list }) => list ?? []);
  const named = (value: SpecValue) => listed?.find(({ id }) => sameId(id, value?.id)) ?? value;
  return Object.fromEntries(
    Object.entries(sku.specificationMap ?? {}).map(([spec, value]) => [spec, named(value)]),
  );
}

export const isComplete = (choice: SpecChoice): boolean => Object.values(choice).every(Boolean);

export const carries = (sku: GoodsSku, choice: SpecChoice): boolean =>
  Object.entries(sku.specificationMap ?? {}).every(([spec, value]) => sameId(value?.id, choice[spec]?.id));

/** The first SKU with just these values. */
export const skuOfChoice = (skus: readonly GoodsSku[] | undefined, choice: SpecChoice) =>
  skus?.find((sku) => carries(sku, choice));

/** "米棕色 - 五座全套". */
export const choiceText = (choice: SpecChoice | undefined): string =>
  Object.values(choice ?? {})
    .flatMap((value) => (value ? [value.displayName] : []))
    .join(" - ");

/**
 * A value can be chosen when some SKU pairs it with each value chosen for another spec. Pairs only:
 * with three specs a choice may be complete that no SKU carries.
 */
export const canBeChosen = (value: SpecValue, choice: SpecChoice, skus: readonly GoodsSku[]): boolean =>
  Object.values(choice).every(
    (chosen) =>
      !chosen ||
      sameId(chosen.attributeId, value.attributeId) ||
      skus.some((sku) => holds(sku, value) && holds(sku, chosen)),
  );

export const holds = (sku: GoodsSku, { attributeId, id }: SpecValue) =>
  sameId(sku.specificationMap?.[attributeId]?.id, id);
