// The book of help tasks. Friends come in and tasks end whenever they are looked at.
import { HOUR, now } from "../../clock";
import { pictureOf } from "../../pictures";
import { remembered, state, type User } from "../../state";
import { type Goods, returnStock, takeStock } from "../goods/goods";
import { neighbour } from "../goods/groupsDemo";
import { demoOrderId } from "../orders/demo";
import { goodsOrder } from "../orders/demoDrafts";
import { placeOrder, placesOrders } from "../orders/orders";
import { goodsLine, type OrderDraft, sellerOf } from "../orders/record";
import { type HelpOffer, helpOffers } from "./offers";

const TASK_LASTS_MS = 24 * HOUR;
const FRIEND_EVERY_MS = 7000;

/**
 * A task leaves GOING here for SUCCEEDED, SOLD_OUT or TIMED_OUT. PAID and RECEIVED enter the book
 * through the demo rows.
 */
export const TaskStatus = {
  GOING: 1,
  SUCCEEDED: 2,
  TIMED_OUT: 3,
  PAID: 5,
  RECEIVED: 6,
  SOLD_OUT: 7,
} as const;

export interface Friend {
  name: string;
  picture: string;
  at: number;
  /** The browser from which he has helped. */
  visitor?: string;
}

/** What the user has confirmed. It becomes his order as it stands. */
export interface Wish {
  offer: HelpOffer;
  goods: Goods;
  quantity: number;
  terms: Pick<OrderDraft, "type" | "performMerchant" | "orderExtendInfo">;
}

/**
 * Kept in the book and changed in place. `offer` and `goods` are compared by identity further
 * down, so a copy of either would no longer count towards its quota.
 */
export interface Task extends Wish {
  taskId: number;
  user: User;
  status: number;
  endsAt: number;
  friends: Friend[];
  /** Nobody comes before the task is shared. */
  nextFriendAt?: number;
  orderId?: string;
}

/**
 * An id is this number plus a place in the book, so ids stay unique only while each demo row finds
 * its offer and no task is removed.
 */
const FIRST_ID = 660_001;

type DemoRow = readonly [
  drawing: string,
  ageInHours: number,
  helped: number,
  status: number,
  order?: Parameters<typeof demoOrderId>[0],
];

/** One in each status. Ids follow the order of this table: add at its end only. */
const DEMO: readonly DemoRow[] = [
  ["wax", 230, 4, TaskStatus.SUCCEEDED, "helpedGoods"],
  ["car-charger", 60, 3, TaskStatus.TIMED_OUT],
  ["neck-pillow", 5, 2, TaskStatus.GOING],
  ["seat-cover", 168, 8, TaskStatus.PAID, "helpedCover"],
  ["wiper", 112, 4, TaskStatus.RECEIVED, "helpedWipers"],
  ["vacuum", 200, 6, TaskStatus.SOLD_OUT],
];

function demoTasks(user: User): Task[] {
  return DEMO.flatMap(([drawing, hours, helped, status, order], place) => {
    const offer = helpOffers.find(({ product }) => product.drawing === drawing);
    const goods = offer?.product.skus[0];
    if (!offer || !goods) return [];
    // The start of the task, from which its end and its friends' times follow. The task begun 5
    // hours ago has 19 left, with friends at 1 and 2 hours after the start.
    const at = now() - hours * HOUR;
    const { type, orderExtendInfo = {} } = goodsOrder(drawing);
    return {
      taskId: FIRST_ID + place,
      user,
      offer,
      goods,
      quantity: 1,
      terms: { type, orderExtendInfo },
      status,
      ...(order && { orderId: demoOrderId(order) }),
      endsAt: at + TASK_LASTS_MS,
      friends: Array.from({ length: helped }, (_, one) => neighbour(place + one, at + (one + 1) * HOUR)),
    };
  }).sort((one, other) => one.endsAt - other.endsAt);
}

/** Oldest first. */
const book = remembered(() => ({ tasks: state.users.slice(0, 1).flatMap(demoTasks) }));

/**
 * Goes by the order, not the status, so it holds for SUCCEEDED, PAID and RECEIVED alike.
 */
export const isWon = ({ orderId }: Task): boolean => orderId !== undefined;
export const missingFriends = ({ offer, friends }: Task): number => offer.needHelpNum - friends.length;

/**
 * Stock is taken before anything else; if that fails, the task ends as SOLD_OUT without an order.
 * The discount covers the gap to the help price for each piece, so 2 pieces at 9.9 leave 19.8 to
 * pay. The same line goes to the order and, if that is cancelled, back to stock.
 */
function succeed(task: Task): void {
  const { offer, goods, quantity } = task;
  const line = goodsLine(goods, quantity);
  if (!takeStock([line])) {
    task.status = TaskStatus.SOLD_OUT;
    return;
  }
  const merchant = sellerOf(goods.merchantId);
  // Set before the order is placed, so that a `catchUp` during that call would pass this task by.
  task.status = TaskStatus.SUCCEEDED;
  task.orderId = placeOrder(task.user, {
    merchant,
    performMerchant: merchant,
    ...task.terms,
    items: [line],
    discountAmount: (goods.price - offer.finalAmount) * quantity,
    payWithinMs: 24 * HOUR,
    onCancelled: () => returnStock([line]),
  }).id;
}

/**
 * The caller must have seen that the task is GOING. The friend is added first, as the count has to
 * include him.
 */
function welcome(task: Task, friend: Friend): void {
  task.friends.push(friend);
  if (missingFriends(task) === 0) succeed(task);
}

/**
 * Replays what was due since the last look. A task shared at second 0 and read at second 30 gets
 * friends stamped 7, 14, 21 and 28, with the next due at 35.
 */
function catchUp(task: Task): void {
  while (task.status === TaskStatus.GOING) {
    const at = task.nextFriendAt;
    // A friend due exactly at the end still counts, one due later does not, however late the task
    // is read.
    if (at === undefined || at > Math.min(now(), task.endsAt)) break;
    task.nextFriendAt = at + FRIEND_EVERY_MS;
    welcome(task, neighbour(task.taskId - FIRST_ID + task.friends.length, at));
  }
  // Comes after the loop, so a task that filled up in time is won even if first read after its
  // end.
  if (task.status === TaskStatus.GOING && task.endsAt <= now()) task.status = TaskStatus.TIMED_OUT;
}

function allTasks(): readonly Task[] {
  book.tasks.forEach(catchUp);
  return book.tasks;
}

// Lets the order book bring tasks up to date, since a won task places its order only when looked
// at.
placesOrders(allTasks);

/** Newest first. */
export const tasksOf = ({ id }: User): Task[] =>
  allTasks()
    .filter(({ user }) => user.id === id)
    .toReversed();

export const taskById = (id: unknown): Task | undefined =>
  allTasks().find(({ taskId }) => taskId === Number(id));

/**
 * Without an offer the result is undefined, as each task has one.
 */
export const goingTaskOf = (user: User, offer: HelpOffer | undefined): Task | undefined =>
  tasksOf(user).find((task) => task.offer === offer && task.status === TaskStatus.GOING);

/** Pieces in those tasks that `counts` takes. */
const piecesIn = (counts: (task: Task) => boolean): number =>
  allTasks().reduce((sum, task) => sum + (counts(task) ? task.quantity : 0), 0);

export const piecesTaken = (offer: HelpOffer): number =>
  offer.taken + piecesIn((task) => task.offer === offer && isWon(task));

/**
 * Going tasks hold their pieces as won ones do; timed-out and sold-out tasks free them. With a
 * quota of 5 and one going task, 4 are left, or fewer if the stock is lower.
 */
export function piecesLeft(offer: HelpOffer, goods: Goods): number {
  const held = piecesIn((task) => task.goods === goods && (task.status === TaskStatus.GOING || isWon(task)));
  return Math.max(0, Math.min(goods.stock, offer.quota - held));
}

/**
 * Checks neither `piecesLeft`, `limitPerOrder` nor `goingTaskOf`; the caller asks these
 * beforehand.
 */
export function launchTask(user: User, wish: Wish): Task {
  const taskId = FIRST_ID + book.tasks.length;
  const task = {
    ...wish,
    taskId,
    user,
    status: TaskStatus.GOING,
    endsAt: now() + TASK_LASTS_MS,
    friends: [],
  };
  book.tasks.push(task);
  return task;
}

export function shareTask(task: Task): void {
  // Sharing again keeps the first schedule.
  task.nextFriendAt ??= now() + FRIEND_EVERY_MS;
}

export const hasHelped = (task: Task, visitor: string): boolean =>
  task.friends.some((friend) => friend.visitor === visitor);

/** Help from the shared page. Answers why it doesn't count, if so. */
export function helpTask(task: Task, visitor: string): string | undefined {
  // Asked before the status, so someone who has helped hears so even after the task has ended.
  if (hasHelped(task, visitor)) return "您已经助力过啦";
  if (task.status !== TaskStatus.GOING) return "该助力已结束";
  welcome(task, { name: "热心好友", picture: pictureOf("goods/people/person-8.svg"), at: now(), visitor });
  return undefined;
}
