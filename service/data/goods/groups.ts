// The book of groups: who buys car goods together with whom. A purchase waits in the order book, out of
// its lists, until its group is full; then it is an order of goods like any other.
import type { OrderExtendInfo } from "@app/services/order/OrderDetail";
import { OrderType, orderStatus } from "@app/services/order/OrderModel";
import { HOUR, now } from "../../clock";
import { remembered, type User } from "../../state";
import { markPaid, moveOrder, movesOrders, orderById, placeOrder, REFUNDED } from "../orders/orders";
import { goodsLine, type Order, sellerOf } from "../orders/record";
import { returnStock, takeStock } from "./goods";
import {
  demoPurchases,
  GROUP_LASTS_MS,
  type Group,
  type Member,
  memberOf,
  neighbour,
  type Purchase,
} from "./groupsDemo";
import { type GroupOffer, type Offered, OfferStatus } from "./groupsOffers";

const { WAIT_PAY, WAIT_DELIVERY, DONE_CANCEL } = orderStatus;

export const GroupStatus = { UNPAID: 1, WAITING: 2, CANCELLED: 3, REFUNDED: 4, FULL: 5, FAILED: 6 } as const;

/** After each payment so many neighbours come, one after the other. A larger group needs friends. */
const NEIGHBOURS = 3;
const NEIGHBOUR_EVERY_MS = 35_000;
const OPEN_GROUPS_SHOWN = 2;
const PAID_BACK_AFTER_MS = 12 * HOUR;

const book = remembered(() => {
  const purchases = demoPurchases();
  return { purchases, groups: purchases.flatMap(({ group }) => group ?? []) };
});

export const membersOf = ({ members }: Group): Member[] => members.filter(({ at }) => at <= now());

export const lackOf = (group: Group): number => group.offer.size - membersOf(group).length;

export function statusOfGroup(group: Group): number {
  if (lackOf(group) <= 0) return GroupStatus.FULL;
  return group.endsAt > now() ? GroupStatus.WAITING : GroupStatus.FAILED;
}

const isWaiting = (group: Group): boolean => statusOfGroup(group) === GroupStatus.WAITING;

export const isMember = ({ members }: Group, user: User | undefined): boolean =>
  user !== undefined && members.some(({ userId }) => userId === user.id);

export const groupByCode = (code: unknown): Group | undefined => book.groups.find((one) => one.code === code);

function openGroup({ offer, goods }: Offered, members: Member[], at: number): Group {
  const group = {
    offer,
    goods,
    members,
    code: `PT${20_001 + book.groups.length}`,
    endsAt: at + GROUP_LASTS_MS,
  };
  book.groups.push(group);
  return group;
}

/** The groups that this user could join. While an offer runs, neighbours keep opening some. */
export function openGroupsOf(offer: GroupOffer, user: User | undefined): Group[] {
  if (offer.phase().status !== OfferStatus.RUNNING) return [];
  const open = book.groups.filter((one) => one.offer === offer && isWaiting(one) && !isMember(one, user));
  const inStock = offer.product.skus.filter(({ stock }) => stock > 0);
  const goods = inStock[open.length % inStock.length];
  if (!goods || open.length >= OPEN_GROUPS_SHOWN) return open;
  const number = book.groups.length;
  const at = now() - (2 + ((number * 5) % 17)) * 3_700_000;
  const joined = Math.max(1, offer.size - 1 - open.length);
  const members = Array.from({ length: joined }, (_, place) => neighbour(number + 3 * place, at));
  openGroup({ offer, goods }, members, at);
  return openGroupsOf(offer, user);
}

const purchaseOf = ({ id }: Order) => book.purchases.find(({ orderId }) => orderId === id);

export function whyNotJoin(group: Group, user: User): string | undefined {
  if (isMember(group, user)) return "您已在这个团里了";
  return isWaiting(group) ? undefined : "该团已满员或已结束，看看别的团吧";
}

/** The payment opens a group, or takes him into the one that he has chosen. */
export function payInGroup(user: User, order: Order): void {
  const purchase = purchaseOf(order);
  if (!purchase) return;
  markPaid(order);
  order.onHold = true;
  const group = purchase.group ?? openGroup(purchase, [], now());
  purchase.group = group;
  const members = [...membersOf(group), memberOf(user, now())];
  const coming = Array.from({ length: Math.min(NEIGHBOURS, group.offer.size - members.length) }, (_, place) =>
    neighbour(book.groups.length + members.length + place, now() + (place + 1) * NEIGHBOUR_EVERY_MS),
  );
  group.members = [...members, ...coming.filter(({ at }) => at < group.endsAt)];
}

export interface GroupOrder extends Offered {
  quantity: number;
  /** Without one, the payment opens a group. */
  group: Group | undefined;
  orderExtendInfo: OrderExtendInfo;
}

/** An unpaid purchase; none where the stock is short. */
export function orderInGroup(user: User, { quantity, orderExtendInfo, ...wanted }: GroupOrder) {
  const line = goodsLine(wanted.goods, quantity, wanted.offer.priceOf(wanted.goods));
  if (!takeStock([line])) return undefined;
  const merchant = sellerOf(wanted.goods.merchantId);
  const order = placeOrder(user, {
    type: OrderType.CAR_LIFE_GROUP_BUY,
    merchant,
    performMerchant: merchant,
    orderExtendInfo,
    items: [line],
    payWithinMs: GROUP_LASTS_MS,
    onCancelled: () => returnStock([line]),
  });
  book.purchases.unshift({ ...wanted, userId: user.id, orderId: order.id });
  return order;
}

/** Ships what a full group has bought, and pays back what a failed one has. */
movesOrders((order) => {
  if (order.type !== OrderType.CAR_LIFE_GROUP_BUY || order.status !== WAIT_DELIVERY || order.canceling)
    return;
  const group = purchaseOf(order)?.group;
  if (!group || isWaiting(group)) return;
  if (statusOfGroup(group) === GroupStatus.FULL) {
    order.type = OrderType.CAR_LIFE_ACTUAL_GOODS;
    moveOrder(order, WAIT_DELIVERY, group.members.at(-1)?.at);
    return;
  }
  order.onCancelled?.(order);
  order.canceling = true;
  moveOrder(order, WAIT_DELIVERY, group.endsAt + PAID_BACK_AFTER_MS);
});

export interface GroupPurchase extends Purchase {
  order: Order;
  /** A `GroupStatus`. */
  status: number;
}

const BY_ORDER: Partial<Record<number, number>> = {
  [WAIT_PAY]: GroupStatus.UNPAID,
  [DONE_CANCEL]: GroupStatus.CANCELLED,
  [REFUNDED]: GroupStatus.REFUNDED,
};

/** Newest first. One whose order he has deleted is gone. */
export const purchasesOf = (user: User): GroupPurchase[] =>
  book.purchases.flatMap((purchase) => {
    const order = purchase.userId === user.id && orderById(user, purchase.orderId);
    if (!order) return [];
    const status = BY_ORDER[order.status] ?? (purchase.group && statusOfGroup(purchase.group));
    return { ...purchase, order, status: status ?? GroupStatus.UNPAID };
  });

export const purchaseByCode = (user: User, joinCode: unknown): GroupPurchase | undefined =>
  purchasesOf(user).find(({ orderId }) => orderId === joinCode);
