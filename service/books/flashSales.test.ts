/*
 * Takes one user through a flash sale by the service's own answers: ordering without a place,
 * winning one, ordering twice and letting the order lapse. The steps share the service's state and
 * clock, so each relies on those before it.
 */
import { expect, test } from "vitest";
import { moveAhead } from "../clock";
import { answer } from "../index";
import { signIn, state } from "../state";
import { freePlacesOf } from "./flashSales";
import { idsOf } from "./flashSalesAnswer";
import { salesOf } from "./offersOnSale";

test("only who holds a place orders, once; an order that lapses frees the place", async () => {
  const [user] = state.users;
  const sale = salesOf("flash")[3];
  if (!user || !sale) throw new Error("the first day has a user and a running sale");
  const headers = { token: signIn(user).token };
  const query = new URLSearchParams({ applyId: String(sale.activityId) });
  const body = {
    ...idsOf(sale),
    contractModel: { linkman: "林晓", mobile: user.mobile, carCode: "44010619920308002X" },
  };
  const ask = async (method: "GET" | "POST", path: string) =>
    (await answer({ method, path, query, headers, body })).body;
  const win = () => ask("GET", "/ncar-seckill-order-mapp/seckill-trade-api/qualification/submit");
  const order = () => ask("POST", "/transaction-mapp/order-mapi/seckill/submit");

  expect(await order()).toMatchObject({ code: "NCTRX15006" });
  // Asking again while holding a place succeeds but takes no second one, as the count of 2 below
  // shows.
  expect([await win(), await win()]).toMatchObject([{ data: true }, { data: true }]);
  expect([await order(), await order()]).toMatchObject([{ success: true }, { code: "NCTRX15008" }]);
  expect([freePlacesOf(sale), sale.sku.stock]).toEqual([2, 2]);
  // Passes 48 hours on the service's clock without waiting; the lapsed order gives back its place,
  // from 2 to 3.
  moveAhead(48 * 3_600_000);
  expect([freePlacesOf(sale), sale.sku.stock]).toEqual([3, 3]);
});
