/*
 * Checks the way from a pair of colour indexes to the SKU sold in them, and back. The three orders
 * of the groups must give the same answers, since the lists go by name, or by place where neither
 * has one.
 */
import { expect, it } from "vitest";
import { colorsAt, firstSkuWith, indexesOfSku, skuAt } from "./colors";

const paints = [1, 2].map((id) => ({ id, attributeId: 7 }));
const seats = [3, 4].map((id) => ({ id, attributeId: 8 }));
const exterior = { attribute: { displayName: "车型颜色" }, values: paints };
const interior = { attribute: { displayName: "内饰颜色" }, values: seats };
/**
 * Each id joins paint and seat: 23 is paint 2 with seat 3. There is no 14, and 24 holds its value
 * ids as strings, which don't equal the numeric ones.
 */
const skus = [
  { id: 13, specificationMap: { 7: 1, 8: 3 } },
  { id: 23, specificationMap: { 7: 2, 8: 3 } },
  { id: 24, specificationMap: { 7: "2", 8: "4" } },
];
const at = (exteriorColorIndex: number, interiorsColorIndex: number) => ({
  exteriorColorIndex,
  interiorsColorIndex,
});

it.each([
  ["exterior first", [exterior, interior]],
  ["interior first", [interior, exterior]],
  ["without names", [{ values: paints }, { values: seats }]],
])("leads from colours to their SKU and back: %s", (_order, specifications) => {
  const product = { specifications, skus };
  expect(colorsAt(product, at(1, 0))).toEqual({ exterior: paints[1], interior: seats[0] });
  expect(skuAt(product, at(1, 0))?.id).toBe(23);
  expect(indexesOfSku(product, skus[1])).toEqual(at(1, 0));
  // In turn: a pair that isn't sold, ids of another type, no interior chosen, and a paint beyond
  // the list.
  expect([at(0, 1), at(1, 1), at(1, -1), at(2, 0)].map((pair) => skuAt(product, pair))).toEqual(
    Array(4).fill(undefined),
  );
});

it("looks a single colour up alone", () => {
  expect(firstSkuWith({ skus }, { exterior: paints[1], interior: {} })?.id).toBe(23);
  // Seat 4 occurs in SKU 24 alone, as a string, so nothing matches.
  expect(firstSkuWith({ skus }, { exterior: {}, interior: seats[1] })).toBeUndefined();
});
