/*
 * Checks on the real stock counts that repeated lines are added up before anything is taken, that
 * one short line stops the whole order, and that each step starts from the counts the last one
 * left.
 */
import { expect, it } from "vitest";
import { goodsBySku, returnStock, takeStock } from "./goods";

it("takes a whole order out of the stock or nothing of it", () => {
  const oil = { skuId: 90001, quantity: 1 };
  const tyres = { skuId: "90004", quantity: 3 };
  const left = () => [90001, 90004].map((skuId) => goodsBySku(skuId)?.stock);

  // The two lines of tyres want 6 together and only 4 are left, so the oil stays at 86 too.
  expect(takeStock([oil, tyres, tyres])).toBe(false);
  expect(left()).toEqual([86, 4]);
  expect(takeStock([oil, tyres])).toBe(true);
  expect(left()).toEqual([85, 1]);
  returnStock([tyres]);
  expect(left()).toEqual([85, 4]);
});
