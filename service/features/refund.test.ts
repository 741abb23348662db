/*
 * Exercises the refund rules end to end: requests go through the app's own HTTP client, while the
 * resulting order is read straight from the service's data. Time is moved ahead instead of waited
 * for, since refunds change status as the clock advances. Each test starts from a signed-in demo
 * user and one of the named demo orders.
 */
import { deleteOrder } from "@app/services/order/OrderApi";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import type { RefundDetail } from "@app/services/order/RefundModel";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { demoUser, signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it } from "vitest";
import { MINUTE, moveAhead } from "../clock";
import { detailOf } from "../data/orders/answer";
import { demoOrderId } from "../data/orders/demo";
import { orderById } from "../data/orders/orders";

const { post } = HttpClient;

beforeEach(signInDemoUser);

/**
 * An unknown order gives an empty object, so a test fails on its expectation instead of on a
 * missing value.
 */
function orderOf(orderId: string): OrderDetail {
  const user = demoUser();
  const order = orderById(user, orderId);
  return order ? detailOf(user, order) : {};
}

/**
 * Service type 1 asks to return goods and 2 asks for money only; the fixed reason must be a key
 * that the service knows.
 */
const apply = (orderId: string, serviceType: number, items: object[]) =>
  post<number>(ApiEndpoints.CARLIFE_GOODS_ADDREFUND, { orderId, serviceType, reason: "1", items });

/**
 * The clock moves before the detail is requested, and each call adds to the earlier ones: a minute
 * and then two more make three.
 */
function after(ms: number, returnId: number) {
  moveAhead(ms);
  return post<RefundDetail>(ApiEndpoints.CARLIFE_GOODS_REFUND_DETAIL, { returnId }).then(dataOf);
}

it("pays by the order, not by the phone, and never a piece twice", async () => {
  const orderId = demoOrderId("shippedGoods");
  // The absurd amount shows that the client's figure is ignored: the refund still comes to 79,
  // reckoned from the order.
  const wipers = (quantity: number) =>
    apply(orderId, 2, [{ orderItemId: 202, quantity, returnAmount: 9999 }]);
  const returnId = dataOf(await wipers(1));
  expect(await after(2 * MINUTE, returnId)).toMatchObject({
    statusDes: "退款成功",
    amount: 79,
    remainingTime: 0,
  });
  // One of the two pieces is already paid back, so asking for both must fail, and a completed
  // refund can no longer be cancelled. The order itself stays open with one piece left.
  expect((await wipers(2)).success).toBe(false);
  expect((await post(ApiEndpoints.CARLIFE_GOODS_CANCEL_REFUND, { returnId })).success).toBe(false);
  expect(orderOf(orderId)).toMatchObject({ status: 31, items: [{}, { canReturnquantity: 1 }, {}] });
});

it("overrules a refusal by arbitration, and closes an order that is paid back whole", async () => {
  const orderId = demoOrderId("paidGoods");
  // Asks for every line in full, which is what later lets the order close as a whole.
  const items = orderOf(orderId).items?.map(({ id, quantity }) => ({ orderItemId: id, quantity })) ?? [];
  const returnId = dataOf(await apply(orderId, 2, items));
  // Arbitration is accepted only for a refused refund, so this status has to be reached before the
  // next request.
  expect((await after(MINUTE, returnId)).returnStatus).toBe(156);
  await post(ApiEndpoints.CARLIFE_GOODS_APPLY_ARBITRATE, { returnId, applyReason: "还没有发货" });
  expect(await after(2 * MINUTE, returnId)).toMatchObject({
    amount: orderOf(orderId).orderAmount,
    privilege: 15,
  });
  expect(orderOf(orderId).status).toBe(203);
});

it("closes a return whose waybill never comes, and frees its pieces", async () => {
  const orderId = demoOrderId("shippedGoods");
  const returnId = dataOf(await apply(orderId, 1, [{ orderItemId: 201, quantity: 1 }]));
  expect((await after(MINUTE, returnId)).returnStatus).toBe(152);
  // The claimed piece is held back while the return is open, leaving two of the order's three
  // lines refundable.
  expect(orderOf(orderId).refundableItems).toHaveLength(2);
  // Seven days, written as 10080 minutes, let the time for sending the goods back run out.
  moveAhead(7 * 24 * 60 * MINUTE);
  expect(orderOf(orderId).items?.[0]).toMatchObject({ returnDesc: "退款关闭", canReturnquantity: 1 });
});

it("keeps an order while one of its refunds is open", async () => {
  // The same request is refused for the order whose return is still open and accepted for the one
  // already refunded.
  expect(isDone(await deleteOrder(demoOrderId("returnedGoods")))).toBe(false);
  expect(isDone(await deleteOrder(demoOrderId("refundedWash")))).toBe(true);
});
