/*
 * Follows group buys of cars through the channel, the deposit and the bargaining. `group` collects
 * the demo user, a sale, and functions that place an order or bargain, so each test decides when
 * these happen. That order matters: bargaining is refused until a deposit is paid, and a bill
 * depends on the clock at the moment it is asked for.
 */
import { callRoute } from "@test/callRoute";
import { demoUser } from "@test/signIn";
import { expect, it } from "vitest";
import { MINUTE, moveAhead } from "../clock";
import { groupBuyChannel } from "../content/saleChannels";
import { groupBuyOf, groupOrdersOf, groupSaleById } from "../data/carSales/groupBuys";
import { groupCarOrder } from "../data/orders/demoDrafts";
import { markPaid, placeOrder } from "../data/orders/orders";
import { billOf } from "../data/orders/payments";
import { routes } from "./groupBuy";

/**
 * An unknown activity stops the test at once. The calls to bargain carry no user, so each
 * `visitor` counts as a guest of his own.
 */
function group(activityApplyId: number) {
  const user = demoUser();
  const sale = groupSaleById(activityApplyId);
  if (!sale) throw new Error("no such group");
  const bargain = (visitor: string) => {
    const query = new URLSearchParams({ activityApplyId: String(activityApplyId), visitor });
    return callRoute(routes, "POST /ncar-main-mapp/groupbuy-mapi/bargain", { query });
  };
  return { user, sale, bargain, order: () => placeOrder(user, groupCarOrder(sale.model.id)) };
}

it("shows a group of each status in the channel", () => {
  const { startGroupGoods, notStartGroupGoods } = groupBuyChannel();
  const statusesOf = (groups: { status: number }[]) => new Set(groups.map(({ status }) => status));
  expect(statusesOf(notStartGroupGoods)).toEqual(new Set([1, 2, 3]));
  expect(statusesOf(startGroupGoods)).toEqual(new Set([4, 5, 6, 7, 8, 9]));
});

it("counts a buyer and lets friends bargain once his deposit is paid, each of them once", async () => {
  const { sale, bargain, order } = group(20_000_100);
  const placed = order();
  // Read before the payment, because bargaining changes the amount on the very order that `placed`
  // refers to.
  const [price, { joined }] = [placed.productsAmount, groupBuyOf(sale)];
  expect((await bargain("a")).success).toBe(false);
  markPaid(placed);
  expect(groupBuyOf(sale).joined).toBe(joined + 1);
  expect([await bargain("a"), await bargain("a")]).toMatchObject([{ success: true }, { success: false }]);
  expect(placed.productsAmount).toBeLessThan(price);
  // The friends lower the price of the car, not the deposit.
  expect(placed.orderAmount).toBe(sale.deposit);
});

// No order is placed here: the test relies on the demo user already having one in this group.
it("takes no more than three per cent off", async () => {
  const { user, sale, bargain } = group(20_100_100);
  for (let friend = 0; friend < 60; friend++) await bargain(String(friend));
  expect((await bargain("late")).msg).toBe("已经砍到最低价啦");
  // A precision of -2 allows a difference of less than 50, which leaves room for rounding.
  expect(groupOrdersOf(user)[0]?.productsAmount).toBeCloseTo(sale.price * 0.97, -2);
});

it("takes no deposit for a group that has ended since the order", () => {
  const { user, sale, order } = group(20_000_100);
  // Stops one minute before the end, so the order and its first bill are still in time; the two
  // minutes below lead to one minute past it.
  moveAhead(sale.endsAt - Date.now() - MINUTE);
  const payable = { user, type: 3, targetId: order().id };
  expect(billOf(payable)).toMatchObject({ amount: sale.deposit });
  moveAhead(120_000);
  expect(billOf(payable)).toBe("很遗憾，活动已结束");
});
