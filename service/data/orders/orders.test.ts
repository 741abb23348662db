/*
 * Checks how the order book splits money and moves orders on with time. The tests place orders for
 * one user and push the shared clock ahead without setting it back, so each looks only at the
 * orders it has placed itself.
 */
import { expect, it, vi } from "vitest";
import { MINUTE, moveAhead } from "../../clock";
import type { User } from "../../state";
import { markPaid, orderById, placeOrder, placeOrders, unpaidOrders } from "./orders";
import type { OrderDraft } from "./record";

const user: User = { id: "20001", mobile: "13900139000", password: "", nickname: "" };

/**
 * Three lines of 10, 30 in all, of a type that is shipped.
 */
const draft = (more: Partial<OrderDraft> = {}): OrderDraft => ({
  type: 7,
  merchant: { id: 11, name: "" },
  items: [10, 10, 10].map((salePrice) => ({ skuName: "", salePrice, quantity: 1 })),
  ...more,
});

it("spreads reductions and freight over the lines, to the cent", () => {
  const { items, orderAmount } = placeOrder(user, draft({ discountAmount: 10, freight: 8 }));
  expect(orderAmount).toBe(28);
  // Equal thirds don't exist in cents: the shares must still add up to exactly 20.00 and 8.00.
  expect(items.map(({ dealAmount }) => dealAmount)).toEqual([6.67, 6.66, 6.67]);
  expect(items.map(({ freight }) => freight)).toEqual([2.67, 2.66, 2.67]);
});

it("pays at once what owes nothing, ships it a minute later and has it received after a week", () => {
  // A reduction of 50 on 30 has to end at zero, not below, for the order to count as paid.
  const { id, status } = placeOrder(user, draft({ discountAmount: 50 }));
  expect(status).toBe(30);
  moveAhead(MINUTE);
  expect(orderById(user, id)?.status).toBe(31);
  moveAhead(7 * 24 * 60 * MINUTE);
  expect(orderById(user, id)?.status).toBe(200);
});

it("cancels once what isn't paid in time, and takes no payment for it", () => {
  const onCancelled = vi.fn();
  const order = placeOrder(user, draft({ onCancelled }));
  moveAhead(30 * MINUTE);
  // This look-up is what cancels the order, right at the limit of 30 minutes. It must come before
  // `markPaid`, which doesn't consult the clock.
  expect(unpaidOrders(user, order.id)).toEqual([]);
  markPaid(order);
  expect(orderById(user, order.id)?.status).toBe(201);
  expect(onCancelled).toHaveBeenCalledOnce();
});

it("has the orders of several shops paid under one code, by their owner only", () => {
  const { targetId, amount, orders } = placeOrders(user, [draft(), draft({ freight: 0.1 })]);
  expect(amount).toBe(60.1);
  // Also holds the sequence: the orders come back as the drafts were given.
  expect(unpaidOrders(user, targetId)).toEqual(orders);
  expect(unpaidOrders({ ...user, id: "20002" }, targetId)).toEqual([]);
});
