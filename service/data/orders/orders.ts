// The order book: each user's orders of every kind. Checkouts place them, the cashier pays them, and
// time moves them on whenever they are looked at.
import { OrderType, orderStatus } from "@app/services/order/OrderModel";
import { MINUTE, now, WEEK } from "../../clock";
import { sumOf } from "../../money";
import { ofEachUser, remembered, type User } from "../../state";
import { demoOrders } from "./demo";
import { isNewCar, type Order, type OrderDraft, orderFrom } from "./record";

const { WAIT_PAY, WAIT_DELIVERY, WAIT_SIGN, WAIT_ARRIVAL, DONE_ORDER, DONE_CANCEL } = orderStatus;
const { WAIT_REFUND, WAIT_DELIVER_CAR, WAIT_SING } = orderStatus;
const T = OrderType;

/** An order whose money has gone back whole. */
export const REFUNDED = 203;

const SHIPPED: readonly number[] = [T.CAR_LIFE_ACTUAL_GOODS, T.CAR_LIFE_GROUP_BUY];
/** Done at a store, which checks the order's code. */
export const AT_A_STORE: readonly number[] = [
  T.CAR_LIFE_WASH_CAR,
  T.CAR_LIFE_MAINTAIN,
  T.CAR_LIFE_SPRAY,
  T.CAR_LIFE_COUPON,
  T.CAR_LIFE_THIRD_COUPON,
];

/** Newest first. */
const books = ofEachUser<Order[]>(demoOrders, () => []);
const numbers = remembered(() => ({ last: 1000 }));

function statusWhenPaid(order: Order): number {
  if (isNewCar(order)) return order.isGenEContract ? WAIT_REFUND : WAIT_DELIVER_CAR;
  if (order.type === T.CAR_LIFE_YEAR_CARD) return DONE_ORDER;
  return AT_A_STORE.includes(order.type) ? WAIT_ARRIVAL : WAIT_DELIVERY;
}

/** What follows by itself, and how long after the present status began. */
function nextOf(order: Order): [status: number, afterMs: number] | undefined {
  if (order.canceling) return order.status === REFUNDED ? undefined : [REFUNDED, MINUTE];
  switch (order.status) {
    case WAIT_PAY:
      return [DONE_CANCEL, order.payWithinMs];
    case WAIT_DELIVERY:
      return [SHIPPED.includes(order.type) ? WAIT_SIGN : DONE_ORDER, MINUTE];
    case WAIT_SIGN:
      return [DONE_ORDER, WEEK];
    case WAIT_ARRIVAL:
      return order.servedAfterMs ? [orderStatus.DONE_SERVICE, order.servedAfterMs] : undefined;
    case WAIT_DELIVER_CAR:
      return [WAIT_SING, MINUTE];
    default:
      return undefined;
  }
}

function catchUp(order: Order): void {
  const [status, afterMs] = (!order.onHold && nextOf(order)) || [];
  const at = (order.steps.at(-1)?.at ?? 0) + (afterMs ?? 0);
  if (status === undefined || at > now()) return;
  moveOrder(order, status, at);
  catchUp(order);
}

/** Gives an order another status. From there the clock moves it on. */
export function moveOrder(order: Order, status: number, at = now()): void {
  order.status = status;
  order.steps.push({ status, at });
  order.onHold = false;
  if (status === REFUNDED) order.canceling = false;
  if (status === DONE_CANCEL) order.onCancelled?.(order);
}

const movers: ((order: Order) => void)[] = [];

/** Another book moves orders on by its own clock. It is shown each one before anybody else. */
export const movesOrders = (move: (order: Order) => void): void => void movers.push(move);

const placers: (() => void)[] = [];

/** Another book places orders by its own clock. It does so before any are looked at. */
export const placesOrders = (place: () => void): void => void placers.push(place);

function allOrdersOf(user: User): readonly Order[] {
  for (const place of placers) place();
  const orders = books.get(user);
  for (const move of [...movers, catchUp]) orders.forEach(move);
  return orders;
}

/** A group purchase is not among them until its group is full; it is found by its id. */
export const ordersOf = (user: User): readonly Order[] =>
  allOrdersOf(user).filter(({ type }) => type !== T.CAR_LIFE_GROUP_BUY);

/** The order of this id, or all of this trade code. */
export const ordersNamed = (user: User, name: unknown): Order[] =>
  allOrdersOf(user).filter(({ id, tradeCode }) => id === String(name) || tradeCode === name);

export const orderById = (user: User, name: unknown): Order | undefined => ordersNamed(user, name)[0];

/** Places an unpaid order; one that owes nothing is paid at once. Its `id` is what the cashier takes. */
export function placeOrder(user: User, draft: OrderDraft): Order {
  const order = orderFrom(draft, ++numbers.last, now());
  books.get(user).unshift(order);
  if (order.orderAmount === 0) markPaid(order);
  return order;
}

/** Places one order a shop, to be paid together. `targetId` is what the cashier takes. */
export function placeOrders(user: User, drafts: readonly OrderDraft[]) {
  const orders = drafts
    .toReversed()
    .map((draft) => placeOrder(user, draft))
    .toReversed();
  const { id = "", tradeCode = "" } = orders[0] ?? {};
  for (const order of orders) order.tradeCode = tradeCode;
  return { orders, targetId: orders.length > 1 ? tradeCode : id, amount: amountOf(orders) };
}

export const amountOf = (orders: readonly Order[]): number => sumOf(orders.map((one) => one.orderAmount));

/** What a payment for this id or trade code is for: nothing when all is paid, cancelled or unknown. */
export const unpaidOrders = (user: User, targetId: unknown): Order[] =>
  ordersNamed(user, targetId).filter(({ status }) => status === WAIT_PAY);

export function markPaid(order: Order): void {
  if (order.status !== WAIT_PAY) return;
  moveOrder(order, statusWhenPaid(order));
  order.onPaid?.(order);
}

/** The deposit of a new car comes back a minute later. */
export function askDepositBack(order: Order): void {
  moveOrder(order, order.status);
  order.canceling = true;
}

export function deleteOrder(user: User, order: Order): void {
  books.set(
    user,
    books.get(user).filter((one) => one !== order),
  );
}
