// The book of refunds. Shops, the platform and the bank act whenever a refund is looked at and its time is up.
import { ServiceType } from "@app/services/order/RefundModel";
import { now } from "../../clock";
import { ofEachUser, remembered, type User } from "../../state";
import { moveOrder, orderById, REFUNDED } from "../orders/orders";
import type { Order } from "../orders/record";
import { type OrderRefund, piecesLeft, RefundStage, readRefundsFrom } from "../orders/refunds";
import { demoRefunds, FIRST_ID } from "./demo";
import { type Application, inStatus, MEANINGS, type Refund, type RefundLine, Status } from "./record";

/** The shop that refuses every application. */
const STRICT_SHOP = 12;

/** Newest first. */
const books = ofEachUser<Refund[]>(demoRefunds, () => []);
/**
 * addRefund increments before use, so counting from this start its first refund gets FIRST_ID +
 * 1001.
 */
const numbers = remembered(() => ({ last: FIRST_ID + 1000 }));

/**
 * Changes the refund in place, so the book and anyone holding the object see the new status.
 * refundsOf passes the missed deadline as the time, so a late look does not shift the steps that
 * follow.
 */
export function moveRefund(refund: Refund, status: Status, at = now()): void {
  Object.assign(refund, inStatus(status, at));
}

function statusWhenDue({ status, serviceType, waybill, order }: Refund): Status {
  // Goods without a waybill must first be sent back; once there is one, the same grant leads to
  // payment.
  const granted =
    serviceType === ServiceType.RETURN_GOODS && !waybill ? Status.TO_SEND_BACK : Status.BEING_PAID;
  switch (status) {
    case Status.WITH_SHOP:
      return order.merchant.id === STRICT_SHOP ? Status.REFUSED : granted;
    case Status.WITH_SHOP_AGAIN:
    case Status.IN_ARBITRATION:
    case Status.ON_ITS_WAY:
      return granted;
    case Status.BEING_PAID:
      return Status.PAID;
    // Statuses without a case, such as TO_SEND_BACK and REFUSED, lapse to CLOSED at their
    // deadline.
    default:
      return Status.CLOSED;
  }
}

function closeIfPaidBack(user: User, last: Refund): void {
  const order = orderById(user, last.order.id);
  // Reads the book directly, because refundsOf calls this function from inside its own loop.
  const paid = books.get(user).filter(({ status }) => status === Status.PAID);
  const isOpen = order?.items.some(
    (line) => line.dealAmount > 0 && piecesLeft(line, paid.map(asOrderSees)) > 0,
  );
  if (order && !isOpen) moveOrder(order, REFUNDED);
}

export function refundsOf(user: User): readonly Refund[] {
  const refunds = books.get(user);
  for (const refund of refunds) {
    // One look can take several steps: a refund whose deadlines have both passed goes from
    // BEING_PAID past PAID in the same loop. The loop ends only when inStatus gives a dueAt later
    // than now.
    while (refund.dueAt <= now()) {
      moveRefund(refund, statusWhenDue(refund), refund.dueAt);
      // Has to run before the next turn, which could move the refund on to CLOSED, where it no
      // longer counts as paid.
      if (refund.status === Status.PAID) closeIfPaidBack(user, refund);
    }
  }
  return refunds;
}

export function addRefund(user: User, order: Order, lines: RefundLine[], application: Application): Refund {
  const refund = {
    ...application,
    ...inStatus(Status.WITH_SHOP, now()),
    id: ++numbers.last,
    order,
    lines,
    appliedAt: now(),
  };
  books.get(user).unshift(refund);
  return refund;
}

function asOrderSees(refund: Refund): OrderRefund {
  const [desc, stage] = MEANINGS[refund.status];
  // A void refund claims 0 pieces, so its goods can be applied for again.
  const isVoid = refund.status === Status.WITHDRAWN || refund.status === Status.CLOSED;
  return {
    id: refund.id,
    desc,
    stage: refund.wasArbitrated && stage === RefundStage.GRANTED ? RefundStage.GRANTED_BY_ARBITRATION : stage,
    lines: refund.lines.map(({ line, quantity }) => ({
      orderItemId: line.id,
      quantity: isVoid ? 0 : quantity,
    })),
    withdraw: () => moveRefund(refund, Status.WITHDRAWN),
  };
}

// Goes through refundsOf, so overdue steps are taken before an order sees its refunds. The filter
// makes a new array, so reversing it to oldest first leaves the book's order alone.
readRefundsFrom((user, { id }) =>
  refundsOf(user)
    .filter(({ order }) => order.id === id)
    .map(asOrderSees)
    .reverse(),
);
