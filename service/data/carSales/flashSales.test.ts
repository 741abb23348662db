/*
 * Checks the flash sales from outside, by sending requests through answer as a signed-in demo
 * user. buyerIn picks a sale by its kind and prepares the requests for it. The tests then compare
 * the replies with the places and the stock that remain.
 */
import { demoUser } from "@test/signIn";
import { expect, test } from "vitest";
import { HOUR, moveAhead } from "../../clock";
import { answer } from "../../index";
import { signIn } from "../../state";
import { freePlacesOf, statusFor } from "./flashSales";
import { idsOf } from "./flashSalesAnswer";
import { salesOf } from "./offersOnSale";

/**
 * Positions in the list of flash sales, so the tests depend on the order of that list.
 */
const PLACES = { quick: 0, open: 3, subscribersOnly: 4, withCode: 5, soldOut: 6 };

function buyerIn(kind: keyof typeof PLACES) {
  const user = demoUser();
  const sale = salesOf("flash")[PLACES[kind]];
  if (!sale) throw new Error("the first day has this sale");
  const headers = { token: signIn(user).token };
  const query = new URLSearchParams({ applyId: String(sale.activityId) });
  const { mobile } = user;
  const body = {
    ...idsOf(sale),
    mobile,
    contractModel: { linkman: "林晓", mobile, carCode: "44010619920308002X" },
  };
  // Gives back a function, so nothing is sent until a test calls it, in the order it chooses.
  const ask = (method: "GET" | "POST", path: string) => async () =>
    (await answer({ method, path, query, headers, body })).body;
  return {
    user,
    sale,
    subscribe: ask("POST", "/transaction-mapp/promotion-mapi/subscribe"),
    win: ask("GET", "/ncar-seckill-order-mapp/seckill-trade-api/qualification/submit"),
    order: ask("POST", "/transaction-mapp/order-mapi/seckill/submit"),
  };
}

test("a place is won once and ordered once; an order that lapses frees it", async () => {
  const { sale, win, order } = buyerIn("open");
  // The awaits run one after the other, so the second request meets the outcome of the first.
  // Winning again still answers true, yet takes no further place.
  expect([await win(), await win()]).toMatchObject([{ data: true }, { data: true }]);
  expect([await order(), await order()]).toMatchObject([{ success: true }, { code: "NCTRX15008" }]);
  expect([freePlacesOf(sale), sale.sku.stock]).toEqual([2, 2]);
  moveAhead(48 * HOUR);
  expect([freePlacesOf(sale), sale.sku.stock]).toEqual([3, 3]);
});

// The last column is the free places afterwards: only the open sale accepts the order and drops
// from 3 to 2.
test.each([
  ["open", "0000", 2],
  ["subscribersOnly", "AAACT24026", 3],
  ["withCode", "NCTRX15006", 3],
  ["soldOut", "AAACT24101", 0],
] as const)("an order without a place, in a sale that is %s, is answered %s", async (kind, code, free) => {
  const { sale, order } = buyerIn(kind);
  expect(await order()).toMatchObject({ code });
  expect(freePlacesOf(sale)).toBe(free);
});

test("a quick sale is about to open for its subscriber while others may still subscribe", async () => {
  const { sale, user, subscribe } = buyerIn("quick");
  await subscribe();
  // The same sale at the same moment, seen by its subscriber and by a visitor who is not signed
  // in.
  expect([statusFor(sale, user), statusFor(sale, undefined)]).toEqual([4, 2]);
});
