// An order as the app is told it.
import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { OrderChannel, OrderType, orderStatus } from "@app/services/order/OrderModel";
import { OrderStatusTexts } from "@app/services/order/OrderStatusTexts";
import { now, timeText } from "../../clock";
import type { User } from "../../state";
import { AT_A_STORE, REFUNDED } from "./orders";
import { isNewCar, type Order, type OrderLine, paidAt, placedAt } from "./record";
import { type OrderRefund, piecesLeft, RefundStage, refundsOfOrder } from "./refunds";

const { WAIT_PAY, WAIT_DELIVERY, WAIT_SIGN, WAIT_ARRIVAL, WAIT_REFUND, DONE_ORDER } = orderStatus;
/**
 * Paid but not yet done: here a line can be refunded. Once the order is done, `lineOf` offers a
 * return instead, and only for shipped goods.
 */
const REFUNDABLE: readonly number[] = [WAIT_DELIVERY, WAIT_SIGN, WAIT_ARRIVAL];

/**
 * The deposit status gets its own wording ahead of the app's table. A status missing from that
 * table gives an empty name.
 */
export const statusNameOf = (status: number): string =>
  status === WAIT_REFUND ? "已付定金" : (OrderStatusTexts[status]?.name ?? "");

/** From the payment until the store has taken it. A ticket's code stays, and that of a card's service. */
export function verifyCodeOf(order: Order): string | undefined {
  // No code before the payment, and none once the money has gone back.
  if (paidAt(order) === undefined || order.status === REFUNDED) return undefined;
  // For these orders the code goes away when the order is done.
  const forStore = (isNewCar(order) || AT_A_STORE.includes(order.type)) && order.status !== DONE_ORDER;
  const stays = order.type === OrderType.CAR_LIFE_MESSAGE || order.orderExtendInfo?.annualCarModel;
  if (!forStore && !stays) return undefined;
  // Worked out from the last six digits of the id, so the same order shows the same code at each
  // call without storing it. The remainder plus ten million keeps it at eight digits: an id ending
  // in 000002 gives 96,542,246, remainder 6,542,246, code 16542246.
  return String(10_000_000 + ((Number(order.id.slice(-6)) * 48_271_123) % 90_000_000));
}

function lineOf(order: Order, line: OrderLine, refunds: readonly OrderRefund[]): OrderItem {
  // A refund may cover several lines, so it counts for this one if any of its lines names it.
  const own = refunds.filter(({ lines }) => lines.some(({ orderItemId }) => orderItemId === line.id));
  const left = piecesLeft(line, own);
  // Nothing can be asked back when no pieces are left, when the line cost nothing after
  // reductions, or for a new car, whose deposit goes another way.
  const open = left > 0 && line.dealAmount > 0 && !isNewCar(order);
  return {
    ...line,
    canReturnquantity: left,
    goodsCanApplyRefund: open && REFUNDABLE.includes(order.status),
    goodsCanApplyReturn:
      open && order.status === DONE_ORDER && order.type === OrderType.CAR_LIFE_ACTUAL_GOODS,
    returnDesc: own.length > 1 ? `${own.length}个退款单` : (own[0]?.desc ?? ""),
    returnIds: own.map(({ id }) => id),
  };
}

/** The `canceling` that forbids deleting. */
const BEING_REFUNDED = 3;

/**
 * A moment that is missing is left out, so an unpaid order logs only its placing.
 */
function orderLogOf(order: Order): OrderDetail["orderLog"] {
  const moments = { 下单时间: placedAt(order), 付款时间: paidAt(order) };
  return Object.entries(moments).flatMap(([desc, at]) => (at ? { desc, time: timeText(at) } : []));
}

export function detailOf(user: User, order: Order): OrderDetail {
  // First, as a refund that has ended meanwhile may close the order.
  const refunds = refundsOfOrder(user, order);
  // Takes the book's own fields and callbacks out of the answer. The rest is spread first, so the
  // fields named below win over it.
  const { steps, reviewed, onHold, payWithinMs, servedAfterMs, onPaid, onCancelled, ...told } = order;
  const items = order.items.map((line) => lineOf(order, line, refunds));
  // Only an unpaid order counts down: one with 30 minutes to pay, looked at after one minute,
  // gives 1740 seconds.
  const unpaid = order.status === WAIT_PAY;
  // An unfinished refund sets `canceling` to 3; otherwise the order's own flag is told as 0 or 1.
  return {
    ...told,
    mallType: isNewCar(order) ? OrderChannel.NEW_CAR : OrderChannel.CAR_LIFE,
    channel: "LIFE_IOS",
    statusName: order.canceling ? "退款中" : statusNameOf(order.status),
    canceling: refunds.some(({ stage }) => stage !== RefundStage.OVER)
      ? BEING_REFUNDED
      : Number(order.canceling),
    createTime: timeText(placedAt(order)),
    cashAmount: order.orderAmount,
    paidAmount: paidAt(order) === undefined ? 0 : order.orderAmount,
    payEndAtSec: unpaid ? Math.ceil((placedAt(order) + payWithinMs - now()) / 1000) : 0,
    commentStatus: Number(reviewed),
    verifyCode: verifyCodeOf(order) ?? "",
    isVisibled: true,
    isGenEContract: order.isGenEContract === true,
    ncarStatusName: order.status === WAIT_REFUND && !order.canceling ? "合同已生成，等待商家备车" : "",
    isCanApplyRefund: items.some((line) => line.goodsCanApplyRefund),
    isCanApplyAfterSale: items.some((line) => line.goodsCanApplyReturn),
    items,
    refundableItems: items.filter((line) => line.goodsCanApplyRefund || line.goodsCanApplyReturn),
    totalQuantity: order.items.reduce((sum, { quantity }) => sum + quantity, 0),
    itemExtendinfo: order.items[0]?.itemExtendinfo ?? {},
    orderLog: orderLogOf(order),
  };
}
