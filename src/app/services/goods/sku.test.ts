/*
 * Checks the SKU rules against three small SKUs with the specs a, b and c, then prices and stock
 * limits on bare objects.
 */
import type { GoodsSku, SpecValue } from "@store/GoodsDetail";
import { expect, it } from "vitest";
import { canBeChosen, directReduction, skuOfChoice, skuPrice, withinStock } from "./sku";

const value = (id: string): SpecValue => ({ id, attributeId: id.charAt(0), displayName: id });
/**
 * "a1 b2" becomes a choice with a1 under a and b2 under b: the first letter is the spec.
 */
const choiceOf = (ids: string) => Object.fromEntries(ids.split(" ").map((id) => [id.charAt(0), value(id)]));
const skus = ["a1 b1 c1", "a1 b2 c2", "a2 b1 c2"].map(
  (id): GoodsSku => ({ id, specificationMap: choiceOf(id) }),
);

// No SKU is a1 b1 c2, yet b1 passes: the first SKU pairs it with a1, the third with c2.
it.each([
  ["b1", "a1 c2", true],
  ["a2", "a1", true],
  ["b2", "a2", false],
  ["c1", "a1 b2", false],
])("%s beside %s can be chosen: %s", (id, chosen, enabled) => {
  expect(canBeChosen(value(id), choiceOf(chosen), skus)).toBe(enabled);
});

it.each([
  ["a2 b1 c2", "a2 b1 c2"],
  ["a1 b1 c2", undefined],
  ["a1 b1", undefined],
])("the choice %s is the SKU %s", (chosen, id) => {
  expect(skuOfChoice(skus, choiceOf(chosen))?.id).toBe(id);
});

// The later type "1" wins over the 9: 100.3 - 0.2 = 100.1.
it("takes the last direct reduction off the merchant's price, and off no other", () => {
  const reduction = directReduction([
    { type: 1, promotionFav: 9 },
    { type: "1", promotionFav: "0.2" },
    { type: 5, promotionFav: 30 },
  ]);
  expect(skuPrice(50, { priceMap: { carLivingEntityMerchantPrice: 100.3 } }, reduction)).toBe(100.1);
  expect(skuPrice(50, {}, reduction)).toBe(50);
});

// A stock of 1 or none still yields one piece, marked short.
it.each([
  [3, 3, 3, false],
  [4, 3, 3, true],
  [2, 1, 1, true],
  [2, undefined, 1, true],
])("%i wanted of a stock of %s are %i", (wanted, stock, quantity, short) => {
  expect(withinStock(wanted, { stock })).toEqual({ quantity, short });
});
