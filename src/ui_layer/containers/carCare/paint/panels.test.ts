/*
 * Checks the pricing rules of panels.ts against the panel codes that the sedan drawings really
 * contain. The codes come from the layouts, so a change to the drawings shows up here as well. A
 * helper makes store items with predictable ids and prices, and the tables then run price, price
 * request and cart over the same choices.
 */
import { layouts } from "@assets/carSprayPrint/layouts";
import { expect, test } from "vitest";
import {
  canBeBooked,
  cartItemsOf,
  isSupportSku,
  priceRequestIds,
  shownAs,
  sprayPriceOf,
  wholeCarSet,
} from "./panels";

const slots = [layouts.sedanLeft, layouts.top, layouts.sedanRight].flatMap((layout) => [...layout.slots]);
/**
 * Slots without a code are skipped: the empty list vanishes in flatMap.
 */
const DRAWN = slots.flatMap(({ code }) => code ?? []);
const BODY = DRAWN.filter((code) => !code.endsWith("wheel"));
/**
 * The two ids start from different numbers so that a mix-up shows: the cart must carry id (900 and
 * up), the price request skuId (200 and up).
 */
const item = (skuNumber: string, place: number, ecPrice: string | number = "10.00") => ({
  id: 900 + place,
  skuId: 200 + place,
  skuNumber,
  name: skuNumber,
  ecPrice,
});
const panels = [...DRAWN, "car_sopiler"].map((code, place) => item(code, place));
/**
 * This item has skuId 299, yet the tests expect the request [100]. The id for the whole car is
 * thus a constant of panels.ts and not read from the store's list.
 */
const withWholeCar = (price: string) => [...panels, item("full_car_renovation", 99, price)];

test("the whole car is the 31 drawn panels without wheels and spoiler", () => {
  expect(wholeCarSet(withWholeCar("250.00"))).toEqual(BODY);
  expect(BODY).toHaveLength(31);
});

// The last two columns are the expected price and number of cart items. At 10.00 a panel, 31
// separate ones make 310 and 32 make 320; a count of 1 means the whole car item took their place.
test.each([
  ["31 panels are one item", BODY, withWholeCar("250.00"), "250.00", 1],
  ["whichever they are", DRAWN.slice(0, 31), withWholeCar("250.00"), "250.00", 1],
  ["32 are not", DRAWN.slice(0, 32), withWholeCar("250.00"), "320", 32],
  ["nor 31 where the store lacks that item", BODY, panels, "310", 31],
  ["or its price", BODY, withWholeCar("0.00"), "310", 31],
  ["none cost nothing", [], panels, "0", 0],
])("%s", (_name, chosen, skus, price, count) => {
  expect(sprayPriceOf(chosen, skus)).toBe(price);
  expect(cartItemsOf(chosen, skus, 7)).toHaveLength(count);
  expect(priceRequestIds(chosen, skus)).toEqual(
    count === 1 ? [100] : expect.objectContaining({ length: count }),
  );
});

// The unlisted code "gone" adds nothing to the price or the request, so 4.06 + 4.07 gives 8.13. It
// does make canBeBooked false, since each chosen code has to be sold by the store.
test("prices are asked in the store's order and booked in the user's, to the cent", () => {
  const skus = [item("a", 0, "4.06"), item("b", 1, 4.07)];
  expect(sprayPriceOf(["b", "gone", "a"], skus)).toBe("8.13");
  expect(priceRequestIds(["b", "gone", "a"], skus)).toEqual([200, 201]);
  expect(cartItemsOf(["b", "a"], skus, 7)).toEqual(
    [901, 900].map((skuId) => ({ itemType: 3, skuId, merchantId: 7, quantity: 1 })),
  );
  expect(canBeBooked(["b", "gone"], skus)).toBe(false);
  expect(shownAs("gone", skus)).toEqual({ name: "", price: "" });
});

// The value's truthiness decides: the text "0.00" is not empty and counts as a price, while "" and
// the number 0 don't. The shown price is "0.00" in all three cases.
test.each([
  ["0.00", true],
  ["", false],
  [0, false],
])("a panel priced %j can be chosen: %s", (price, accepted) => {
  expect(isSupportSku("a", [item("a", 0, price)])).toBe(accepted);
  expect(shownAs("a", [item("a", 0, price)]).price).toBe("0.00");
});
