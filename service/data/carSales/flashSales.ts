// Who has subscribed to a flash sale and who holds a place in it. A sale sells the car in its picture.
import { orderStatus } from "@app/services/order/OrderModel";
import { MINUTE, now } from "../../clock";
import { remembered, type User } from "../../state";
import { ordersOf } from "../orders/orders";
import type { Order } from "../orders/record";
import { type Sale, saleById, saleOfSku } from "./offersOnSale";

interface Place {
  user: User;
  order?: Order | undefined;
}

interface Ledger {
  offered: number;
  /** Cars that went to buyers who are no users of this service. */
  soldToOthers: number;
  subscribers: Set<User["id"]>;
  places: Map<User["id"], Place>;
}

const ABOUT_TO_OPEN = 4;

const isQuick = ({ place }: Sale): boolean => place <= 2;
export const isForSubscribers = ({ place }: Sale): boolean => place === 4 || place === 11;
export const needsCaptcha = (sale: Sale): boolean => isQuick(sale) || sale.place === 5;
const SELLS_OUT = 6;

export function flashSaleOf(activityId: unknown, skuId?: unknown): Sale | undefined {
  const sale = saleById(activityId) ?? saleOfSku(skuId);
  return sale?.way === "flash" ? sale : undefined;
}

/** When subscribing begins and ends, and from when the sale is about to open. */
export function scheduleOf(sale: Sale) {
  const before = (quick: number, usual: number) => sale.beginsAt - (isQuick(sale) ? quick : usual) * MINUTE;
  return { opensAt: before(2, 12 * 60), closesAt: before(0.5, 60), nearAt: before(0.5, 15) };
}

/** From 1, before subscribing begins, to 6, over. */
export function statusOf(sale: Sale): number {
  const { opensAt, closesAt, nearAt } = scheduleOf(sale);
  return 1 + [opensAt, closesAt, nearAt, sale.beginsAt, sale.endsAt].filter((at) => at <= now()).length;
}

/** A subscriber of a quick sale is told at once that it is about to open: only from there does his page open it. */
export function statusFor(sale: Sale, user: User | undefined): number {
  const status = statusOf(sale);
  return isQuick(sale) && hasSubscribed(sale, user) ? Math.max(status, ABOUT_TO_OPEN) : status;
}

const ledgers = remembered((): Record<number, Ledger> => ({}));

const freeOf = ({ sku }: Sale, { places }: Ledger): number =>
  Math.max(0, sku.stock - [...places.values()].filter(({ order }) => !order).length);

function soldToOthersBy({ place, progress }: Sale): number {
  if (place === SELLS_OUT) return Math.floor(progress * 15);
  return place > SELLS_OUT ? Math.ceil(progress) * (1 + (place % 2)) : 0;
}

/** Brought up to now: a place whose order has lapsed is free again, and others have bought. */
export function ledgerOf(sale: Sale): Ledger {
  const ledger = ledgers[sale.activityId] ?? {
    offered: sale.sku.stock,
    soldToOthers: 0,
    subscribers: new Set(),
    places: new Map(),
  };
  ledgers[sale.activityId] = ledger;
  for (const { user, order } of ledger.places.values()) {
    // Reading a user's orders lets the unpaid ones lapse.
    ordersOf(user);
    if (order?.status === orderStatus.DONE_CANCEL) ledger.places.delete(user.id);
  }
  while (ledger.soldToOthers < soldToOthersBy(sale) && freeOf(sale, ledger) > 0 && sale.sku.take())
    ledger.soldToOthers += 1;
  return ledger;
}

export const freePlacesOf = (sale: Sale): number => freeOf(sale, ledgerOf(sale));
export const placeOf = (sale: Sale, user: User): Place | undefined => ledgerOf(sale).places.get(user.id);
export const hasSubscribed = (sale: Sale, user: User | undefined): boolean =>
  !!user && ledgerOf(sale).subscribers.has(user.id);
