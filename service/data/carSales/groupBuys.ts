// How a group buy of a new car stands. Others join as its time runs; the app's own buyers stand in the order book.
import { OrderType, orderStatus } from "@app/services/order/OrderModel";
import { DAY, now } from "../../clock";
import { state, type User } from "../../state";
import { ordersOf, REFUNDED } from "../orders/orders";
import { type Order, paidAt } from "../orders/record";
import { bargainedOff } from "./groupBuysBargains";
import { type Sale, saleById } from "./offersOnSale";

export const GroupStatus = {
  PLANNED: 1,
  APPROVED: 2,
  ANNOUNCED: 3,
  RUNNING: 7,
  FORMED: 8,
  NOT_FORMED: 9,
} as const;

/** The three further statuses of a group that came to nothing, by the place of the sale that ends in each. */
const CALLED_OFF: Partial<Record<number, number>> = { 16: 4, 17: 5, 18: 6 };
const DAY_MS = DAY;

/** So many are there when a group opens. */
const FOUNDERS = 3;

export function groupSaleById(activityId: unknown): Sale | undefined {
  const sale = saleById(activityId);
  return sale?.way === "group" ? sale : undefined;
}

const activityOf = ({ items }: Order) => items[0]?.itemExtendinfo?.activityModel?.id;
export const saleOfOrder = (order: Order): Sale | undefined => groupSaleById(activityOf(order));

export const groupOrdersOf = (user: User): Order[] =>
  ordersOf(user).filter(({ type }) => type === OrderType.NEW_CAR_GROUP_BUY);

/** Of all users, or of these. */
export const ordersIn = (sale: Sale, users = state.users): Order[] =>
  users.flatMap(groupOrdersOf).filter((order) => activityOf(order) === sale.activityId);

/** Its deposit is paid, and stays. */
export const holdsPlace = (order: Order): boolean =>
  paidAt(order) !== undefined && !order.canceling && order.status !== REFUNDED;

function statusBefore({ beginsAt }: Sale): number {
  const days = (beginsAt - now()) / DAY_MS;
  return days > 6 ? GroupStatus.PLANNED : days > 3 ? GroupStatus.APPROVED : GroupStatus.ANNOUNCED;
}

export function groupBuyOf(sale: Sale) {
  const { state, progress, place } = sale;
  const size = 10 + (place % 3) * 5;
  const inTheEnd = place % 2 === 0 && !CALLED_OFF[place] ? size : size - 2;
  const others = state === "coming" ? 0 : FOUNDERS + Math.floor(Math.sqrt(progress) * (inTheEnd - FOUNDERS));
  const joined = Math.min(size, others + ordersIn(sale).filter(holdsPlace).length);
  const ending = joined === size ? GroupStatus.FORMED : (CALLED_OFF[place] ?? GroupStatus.NOT_FORMED);
  const status = { coming: statusBefore(sale), running: GroupStatus.RUNNING, over: ending }[state];
  return { status, size, joined };
}

/** Why nobody can join now. */
export function whyClosed(sale: Sale): string | undefined {
  if (sale.state !== "running") return sale.state === "coming" ? "团购尚未开始" : "很遗憾，活动已结束";
  const { size, joined } = groupBuyOf(sale);
  return joined < size ? undefined : "该团已满，去看看别的团吧";
}

/** Brings the open orders that are paid in full down to the price of now. The deposit stays, so the balance falls. */
export function repriceOrders(sale: Sale): void {
  const price = sale.price - bargainedOff(sale);
  for (const order of ordersIn(sale)) {
    const [car] = order.items;
    const isOpen = order.status === orderStatus.WAIT_PAY || holdsPlace(order);
    if (!car || !isOpen || order.orderExtendInfo?.isLoan) continue;
    car.dealAmount -= car.salePrice - price;
    car.salePrice = price;
    order.productsAmount = price;
  }
}
