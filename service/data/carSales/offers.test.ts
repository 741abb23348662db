/*
 * Runs the offers, timed sales and dealers against their real tables, so a changed row there can
 * break a test here. Rounds follow from `now()`, which `moveAhead` shifts. A sale already in hand
 * keeps its old `state`, while its `stock` is read live.
 */
import { expect, test } from "vitest";
import { MINUTE, moveAhead, now } from "../../clock";
import { reset } from "../../state";
import { cities } from "../places/cities";
import { dealerById, dealersIn, pickUpStores, sellers } from "../places/dealers";
import { storeById, storesIn } from "../serviceStores/serviceStores";
import { carBrands } from "./cars";
import { offerById, offersOf } from "./offers";
import { roundBefore, saleById, saleOfSku, salesOf } from "./offersOnSale";

const SALE_WAYS = ["flash", "group", "auction", "lottery"] as const;

test("no two SKUs share an id, and each sale is found by its ids", () => {
  const sales = SALE_WAYS.flatMap(salesOf);
  const offers = [...(["fixed", "floor", "loan"] as const).flatMap(offersOf), ...sales];
  const ids = offers.flatMap(({ skus }) => skus.map(({ id }) => id));
  expect(new Set(ids).size).toBe(ids.length);
  // These are the row counts of `PLANS`, in the order of `SALE_WAYS`. A row whose model is unknown
  // would be dropped and show up here.
  expect(SALE_WAYS.map((way) => salesOf(way).length)).toEqual([16, 19, 14, 5]);
  for (const { activityId, sku } of sales) {
    expect(saleById(activityId)?.sku.id).toBe(sku.id);
    // The SKU's id carries no round, so this lookup works only while a model occurs once in each
    // way.
    expect(saleOfSku(sku.id)?.activityId).toBe(activityId);
  }
});

test("stock falls to nothing and no further, until the service is reset", () => {
  const last = offerById("fixed", 60201)?.skus.find(({ stock }) => stock === 1);
  // The elements are evaluated from left to right, so `stock` is read after both takes.
  expect([last?.take(), last?.take(), last?.stock]).toEqual([true, false, 0]);
  reset();
  expect(last?.stock).toBe(1);
});

test("a round that has ended stays as it was, and the next one starts with its own stock", () => {
  const [auction] = salesOf("auction");
  auction?.sku.take();
  // The first auction runs 8 minutes and is 2 in at the service's start; 7 more make 9, one minute
  // into the next round.
  moveAhead(7 * MINUTE);
  const [next] = salesOf("auction");
  // Looked up afresh, since `auction` still says what it was before the move.
  expect(saleById(auction?.activityId)).toMatchObject({ state: "over", sku: { stock: 0 } });
  expect(next).toMatchObject({ state: "running", sku: { stock: 1 } });
  expect(next && roundBefore(next)?.activityId).toBe(auction?.activityId);
});

test("a flash sale is always about to start", () => {
  // The three quick sales repeat every 6 minutes, 2 apart, and 20 steps of 0.7 minutes cover more
  // than two cycles.
  for (let step = 0; step < 20; step += 1) {
    const waits = salesOf("flash").map(({ beginsAt }) => beginsAt - now());
    expect(waits.some((ms) => ms > 0 && ms <= 2 * MINUTE)).toBe(true);
    moveAhead(0.7 * MINUTE);
  }
});

test("a dealer's id books at his own workshop, and a service store's at no dealer's", () => {
  const city = cities.find(({ name }) => name === "广州市");
  // Dealers and service stores share one lookup, so a clash of ids would return the wrong name.
  for (const { id, name } of [...dealersIn(city), ...storesIn(city?.name)])
    expect(storeById(id)?.name).toBe(name);
});

test("every dealer is found by its id, and each seller has one city without stores", () => {
  const dealers = cities.flatMap((city) => dealersIn(city, carBrands.at(-1)?.id));
  for (const dealer of [...dealers, ...sellers]) expect(dealerById(dealer.id)).toEqual(dealer);
  // Exactly one: a seller with no such city fails as well as one with two.
  for (const seller of sellers)
    expect(seller.cities.filter(({ id }) => pickUpStores(seller, 1, id).length === 0)).toHaveLength(1);
});
