/*
 * Tries out flash sales and group purchases of goods, from choosing an offer to paying or
 * cancelling. The sale tests call the handlers registered under shopping type 5 directly: `begin`
 * has to come before `order`, because the order takes its lines from the settlement. The group
 * tests submit through a route, pay the bill found by the returned code, and then move the clock
 * on to see what becomes of the purchase. Importing the routes of the sales is also what registers
 * their settlement and order handlers.
 */
import { callRoute } from "@test/callRoute";
import { demoUser } from "@test/signIn";
import { afterEach, expect, test, vi } from "vitest";
import { HOUR, MINUTE, moveAhead } from "../clock";
import { goodsBySku } from "../data/goods/goods";
import { GroupStatus, openGroupsOf, purchaseByCode, purchasesOf } from "../data/goods/groups";
import { offeredAs } from "../data/goods/groupsOffers";
import { moveOrder, orderById, ordersOf } from "../data/orders/orders";
import { billOf } from "../data/orders/payments";
import { ordering, settling } from "../data/settlements/settlements";
import type { User } from "../state";
import type { Envelope, Routes } from "../types";
import { routes as groupRoutes } from "./goodsGroups";
import { routes as saleRoutes } from "./goodsSales";

/**
 * A second buyer, so that a test can see what one user's order or payment leaves for another.
 */
const friend: User = { id: "10002", mobile: "13900139000", password: "", nickname: "车友" };

// The test of the periods fakes the timers; without this its date would still hold in the tests
// after it.
afterEach(() => vi.useRealTimers());

/**
 * The fields go out twice, as query and as body, so one helper serves GET and POST routes. In the
 * query each value becomes text, while the body keeps numbers and nested objects as they are.
 */
async function ask(routes: Routes, end: string, fields: Record<string, unknown>, user = demoUser()) {
  const query = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]));
  return callRoute(routes, end, { query, body: fields, user });
}

/**
 * `Object` turns absent data into an empty object, so a failed call shows up as a failed
 * expectation on a field.
 */
const period = async (startTime: string) => Object((await ask(saleRoutes, "SkuList", { startTime })).data);
/**
 * Without a handler for type 5 this gives undefined, and the checks on `msg` or `success` then
 * fail.
 */
const begin = (
  activityId: number,
  skuId: number,
  quantity: number,
  user = demoUser(),
): Envelope | undefined =>
  settling.get(5)?.({ user, shoppingType: 5, body: { activityId, addItems: [{ skuId, quantity }] } });
/**
 * The empty body is enough: SKU, quantity and price come from what `begin` settled for the same
 * user.
 */
const order = () => ordering.get(5)?.({ user: demoUser(), shoppingType: 5, body: {} });

// A period's name isn't the hour at which it sells: the one of 10:00 sells at 03:00 already. The
// rows of 14:00:00 and 14:00:01 lie on the two sides of a change, where the selling period and the
// next one swap places.
test.each([
  ["03:00:00", "10:00:00", "16:00:00"],
  ["14:00:00", "10:00:00", "16:00:00"],
  ["14:00:01", "16:00:00", "10:00:00"],
  ["23:30:00", "16:00:00", "10:00:00"],
])("at %s the period of %s sells, and that of %s starts within two minutes", async (time, selling, next) => {
  // The offset fixes the moment in China's time, whatever time zone the machine runs in.
  vi.useFakeTimers({ now: new Date(`2026-03-18T${time}+08:00`) });
  expect((await period(selling)).beforeStartTime).toBe(0);
  expect((await period(selling)).beforeEndTime).toBeGreaterThan(0);
  // The same activity and SKU are tried before and after the clock moves, so time alone turns the
  // refusal into a success.
  const { id, skus } = await period(next);
  expect(begin(id, skus[0].goodsSkuId, 1)?.msg).toBe("秒杀还没开始，请稍候");
  moveAhead(120_000);
  expect(begin(id, skus[0].goodsSkuId, 1)?.success).toBe(true);
});

// The count goes 3, 1, 3: the demo user's order takes 2 of the 3 pieces, and cancelling it gives
// them back.
test("a sale keeps its limit, counts what is sold at once, and takes back what is cancelled", () => {
  const MOUNT = 90007;
  // Four is one more than the limit of an order.
  expect(begin(7101, 90002, 4)?.msg).toBe("每单最多只能选择3件");
  begin(7101, MOUNT, 2);
  const placed = orderById(demoUser(), order()?.data);
  // The order carries the sale's own price, which the settlement took from the sale item.
  expect(placed?.items).toMatchObject([{ salePrice: 31.9, quantity: 2 }]);
  // The friend asks for 2 while 1 is left, although nobody has paid yet: placing the order is what
  // counts.
  expect(begin(7101, MOUNT, 2, friend)?.msg).toBe("手慢了，仅剩1件");
  if (placed) moveOrder(placed, 201);
  // Three pieces are both the whole stock of the sale and the most that one order may hold.
  expect(begin(7101, MOUNT, 3, friend)?.success).toBe(true);
});

/**
 * `more` is spread last, so a case can replace the quantity or the SKU, or add the code of a group
 * to join.
 */
function submit(drawing: string, more: object = {}, user = demoUser()) {
  const { offer, goods } = offeredAs(drawing);
  const to = { contacts: "陈伟", mobileNum: "13800138000", address: "龙口西路82号" };
  const body = { ...to, activityApplyId: offer.id, goodsSkuId: goods.skuId, quantity: 1, ...more };
  return ask(groupRoutes, "/submit", body, user);
}

/**
 * Gives the amount paid, or the text of the refusal, so that one expectation can check either. The
 * bill is looked up anew on each call, which is how a second payment of the same code gets
 * refused.
 */
function pay(code: unknown, user = demoUser()) {
  const bill = billOf({ user, type: 21, targetId: String(code) });
  if (typeof bill === "string") return bill;
  bill.pay();
  return bill.amount;
}
/**
 * Looks among the demo user's purchases, so it doesn't serve for the friend's.
 */
const statusOf = (code: unknown) => purchaseByCode(demoUser(), code)?.status;
/**
 * Stays undefined for as long as the purchase isn't an order of goods.
 */
const listed = (code: unknown) => ordersOf(demoUser()).find(({ id }) => id === code);

// Relies on the unpaid purchase being the first of the list. Sorting the statuses makes the first
// check independent of that order.
test("the demo user has a purchase in each status, and can pay the unpaid one", () => {
  const purchases = purchasesOf(demoUser());
  expect(purchases.map(({ status }) => status).sort()).toEqual([1, 2, 3, 4, 5, 6]);
  pay(purchases[0]?.orderId);
  expect(statusOf(purchases[0]?.orderId)).toBe(GroupStatus.WAITING);
});

test("a paid group fills within two minutes, and only then is an order of goods", async () => {
  // The price of 1 sent along must have no effect: two pieces at 148.9 make the 297.8 that the
  // bill asks for.
  const { data: code } = await submit("wash-gun", { quantity: 2, groupBuyOrderExtendInfo: { salePrice: 1 } });
  expect(pay(code)).toBe(297.8);
  expect(pay(code)).toBe("该订单已支付，请勿重复支付");
  moveAhead(MINUTE);
  expect([statusOf(code), listed(code)]).toEqual([GroupStatus.WAITING, undefined]);
  moveAhead(MINUTE);
  // The list of orders is asked before the status, so the order has to appear there without the
  // purchase being looked up first at this moment.
  expect(listed(code)).toMatchObject({ type: 7, status: 30 });
  expect(statusOf(code)).toBe(GroupStatus.FULL);
});

test("a group that stays too small is paid back, and its goods return to the stock", async () => {
  // Read before the purchase, to compare with the stock once the money is back.
  const stock = goodsBySku(90021)?.stock;
  const { data: code } = await submit("sponge-set");
  pay(code);
  moveAhead(25 * HOUR);
  expect(statusOf(code)).toBe(GroupStatus.FAILED);
  // 25 and 23 hours make 48 since the payment: by then the failed group is refunded.
  moveAhead(23 * HOUR);
  expect([statusOf(code), listed(code), goodsBySku(90021)?.stock]).toEqual([
    GroupStatus.REFUNDED,
    undefined,
    stock,
  ]);
});

// Both submit before either pays, and both are accepted: a seat is taken by the payment, not by
// the submission.
test("the last seat goes to whoever pays first", async () => {
  const groupCode = openGroupsOf(offeredAs("seat-cover").offer, undefined)[0]?.code;
  const [mine, his] = [
    await submit("seat-cover", { groupCode }),
    await submit("seat-cover", { groupCode }, friend),
  ];
  pay(mine.data);
  expect(statusOf(mine.data)).toBe(GroupStatus.FULL);
  expect(pay(his.data, friend)).toBe("该团已满员或已结束，看看别的团吧");
});

// The code PT10002 stands in two rows: under the seat cover it is unknown, under the sponge set it
// is a group that the user is in already. A group therefore counts only within its own offer.
test.each([
  ["battery", {}, "团购未开始，看看别的团购商品！"],
  ["coolant", {}, "团购已结束，看看别的团购商品！"],
  ["seat-cover", { quantity: 28 }, "商品库存不足"],
  ["seat-cover", { goodsSkuId: 90001 }, "商品已下架"],
  ["seat-cover", { groupCode: "PT10002" }, "该团不存在"],
  ["sponge-set", { groupCode: "PT10002" }, "您已在这个团里了"],
])("an order of %s with %j is refused", async (drawing, more, why) => {
  expect((await submit(drawing, more)).msg).toBe(why);
});
