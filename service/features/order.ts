/*
 * Serves the order list and the steps that end an order: cancelling, receiving and deleting.
 * Reading goes through detailOf, which turns stored orders into the client's shape, while the
 * changing steps test the stored order and then move it. Each of those steps checks the status at
 * the moment of the request, because the client may be showing an older one, and answers tooLate
 * when it no longer fits. Refunds are consulted before an order is received or deleted.
 */
import type { OrderDetail, ParentOrderRecord } from "@app/services/order/OrderDetail";
import { orderStatus } from "@app/services/order/OrderModel";
import { detailOf } from "../data/orders/answer";
import { inPath, inQuery, unknownOrder, withOrder } from "../data/orders/asked";
import {
  askDepositBack,
  deleteOrder,
  moveOrder,
  ordersNamed,
  ordersOf,
  REFUNDED,
} from "../data/orders/orders";
import { reasonsFor } from "../data/orders/reasons";
import { isNewCar, type Order } from "../data/orders/record";
import { RefundStage, receiptStatusOf, refundsOfOrder } from "../data/orders/refunds";
import { sumOf } from "../money";
import { pageAskedFor } from "../paging";
import type { User } from "../state";
import { type Envelope, ok, type Routes, refuse, signedIn } from "../types";

const { WAIT_PAY, WAIT_DELIVERY, WAIT_SIGN, WAIT_ARRIVAL, DONE_ORDER, DONE_CANCEL } = orderStatus;

const tooLate = () => refuse("ORDER0002", "订单状态已变化，请刷新后重试");

/** What each tab of the list shows, by its `orderType`; any other shows all. */
const TABS: Partial<Record<string, (order: OrderDetail) => boolean>> = {
  // From WAIT_ARRIVAL up to but not including DONE_ORDER; an order without a status is compared as
  // 0.
  3: ({ status = 0 }) => status >= WAIT_ARRIVAL && status < DONE_ORDER,
  4: ({ status }) => status === WAIT_PAY,
  5: ({ status }) => status === WAIT_DELIVERY || status === WAIT_SIGN,
  6: ({ status, commentStatus }) => status === DONE_ORDER && !commentStatus,
};

/** Orders that were placed together stay together until they are paid. */
function rowsOf(orders: OrderDetail[]): ParentOrderRecord[] {
  // A Map keeps insertion order, so each group stands where its first order stood in the list.
  const groups = new Map<unknown, OrderDetail[]>();
  for (const order of orders) {
    // Two unpaid orders with one trade code share a row. Once paid, each is keyed by its own id
    // and gets a row of its own, even though the trade code stays the same.
    const key = order.status === WAIT_PAY ? order.tradeCode : order.id;
    groups.set(key, [...(groups.get(key) ?? []), order]);
  }
  return [...groups.values()].map((childOrderList) => {
    // The row carries the sum of its orders: unpaid ones of 100 and 50 under one trade code show
    // as 150.
    const orderAmount = sumOf(childOrderList.map((order) => order.orderAmount));
    return { tradeCode: childOrderList[0]?.tradeCode, orderAmount, cashAmount: orderAmount, childOrderList };
  });
}

/** Until the contract is signed at the store. */
const mayHaveDepositBack = (order: Order): boolean =>
  isNewCar(order) &&
  !order.canceling &&
  order.status > WAIT_PAY &&
  order.status <= orderStatus.WAIT_SIGN_CONTRACT;

/**
 * Handles several orders at once. Those that can no longer be cancelled are passed over, and the
 * request fails only if none could be.
 */
function cancel(orders: Order[]): Envelope {
  if (orders.length === 0) return unknownOrder();
  // Both groups are picked before any order is moved. They cannot overlap, as one needs exactly
  // WAIT_PAY and the other a later status: unpaid orders are closed at once, while the others only
  // ask for the deposit back.
  const unpaid = orders.filter(({ status }) => status === WAIT_PAY);
  const booked = orders.filter(mayHaveDepositBack);
  for (const order of unpaid) moveOrder(order, DONE_CANCEL);
  booked.forEach(askDepositBack);
  return unpaid.length + booked.length > 0 ? ok(true) : tooLate();
}

function receive(order: Order, user: User): Envelope {
  const refunds = refundsOfOrder(user, order);
  const isDue = order.status === WAIT_SIGN || order.status === orderStatus.DONE_SERVICE;
  if (!isDue || !receiptStatusOf(order, refunds).isReceipt) return tooLate();
  // Refunds still with the shop or refused are withdrawn before the order is completed, so that
  // they do not stay open on a received order.
  for (const refund of refunds) {
    if (refund.stage === RefundStage.WITH_SHOP || refund.stage === RefundStage.REFUSED) refund.withdraw();
  }
  moveOrder(order, DONE_ORDER);
  return ok(true);
}

export const routes: Routes = {
  "GET /transaction-mapp/myorder-mapi/orderlist/v2": signedIn(({ user, query }) => {
    // An absent or unknown tab falls back to a test that lets everything through.
    const shown = TABS[query.get("orderType") ?? ""] ?? (() => true);
    const orders = ordersOf(user).map((order) => detailOf(user, order));
    // Filtering comes before grouping and grouping before paging, so a page counts rows rather
    // than single orders.
    return ok({ parentOrderList: pageAskedFor(rowsOf(orders.filter(shown)), query) });
  }),
  "GET /transaction-mapp/myorder-mapi/orderDetail/:id": withOrder(inPath, (order, user) =>
    ok(detailOf(user, order)),
  ),

  "GET /transaction-mapp/myorder-mapi/cancelReason": ({ query }) => ok(reasonsFor(query.get("type"))),
  "POST /transaction-mapp/myorder-mapi/cancelOrder": signedIn(({ user, body }) =>
    cancel(ordersNamed(user, body.orderId)),
  ),
  "POST /transaction-mapp/myorder-mapi/ncar/return/order/:id": withOrder(inPath, (order) =>
    mayHaveDepositBack(order) ? cancel([order]) : tooLate(),
  ),

  "GET /transaction-mapp/myorder-mapi/checkReceipt": withOrder(inQuery, (order, user) =>
    ok(receiptStatusOf(order, refundsOfOrder(user, order))),
  ),
  "POST /transaction-mapp/customerOrder-mapi/updateStatus": withOrder(({ body }) => body.orderId, receive),

  "GET /life-main-mapp/order-mapi/deleteOrder": withOrder(inQuery, (order, user) => {
    if (![DONE_ORDER, DONE_CANCEL, REFUNDED].includes(order.status)) return tooLate();
    // Even a finished order stays while one of its refunds is in any stage but OVER.
    if (refundsOfOrder(user, order).some(({ stage }) => stage !== RefundStage.OVER))
      return refuse("ORDER0004", "订单还有未完成的退款");
    deleteOrder(user, order);
    return ok(true);
  }),
};
