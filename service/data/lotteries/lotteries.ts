// The stages of the one-yuan lottery. Strangers buy shares as a stage's time runs, and what users buy makes it
// sell out sooner. Numbers are given out in the order of the purchases; a minute after the last comes the draw.
import { HOUR, MINUTE, now } from "../../clock";
import { inTurn } from "../../lists";
import { remembered, state, type User } from "../../state";
import { roundBefore, type Sale, saleAt, saleById, salesOf } from "../carSales/offersOnSale";
import { DEMO_PURCHASES } from "./demo";

export const StageStatus = { onSale: 2, countingDown: 3, drawn: 4 } as const;
export const COINS_PER_SHARE = 1;

const DRAW_AFTER_MS = MINUTE;
const FIRST_NUMBER = 10_000_001;
/** By an activity's place: the most shares that one account may hold. */
const LIMITS = [undefined, 100, 500, 1000, undefined];
/** What strangers buy one after the other, in hundredths of the limit. */
const LOTS = [5, 1, 20, 10, 50, 2, 100, 30, 8, 60, 15];

interface Order {
  id: string;
  /** A stranger has none. */
  user?: User | undefined;
  count: number;
  at: number;
  /** It won a draw that lies before the service's start. */
  isLucky?: boolean | undefined;
}

export interface Purchase extends Order {
  firstNumber: number;
}

function demoOrders(): Record<number, Order[]> {
  const orders: Record<number, Order[]> = {};
  for (const { place, hoursAgo, count, isLucky } of DEMO_PURCHASES) {
    const at = now() - hoursAgo * HOUR;
    let sale = saleAt("lottery", place);
    while (sale && sale.beginsAt > at) sale = roundBefore(sale);
    if (sale)
      orders[sale.activityId] = [{ id: `${sale.activityId}-u0`, user: state.users[0], count, at, isLucky }];
  }
  return orders;
}

/** What users have bought, by stage, oldest first. */
const ordered = remembered(demoOrders);
/** Where the prize goes, by the winning purchase. */
const receivers = remembered((): Record<string, { name: string; phone: string }> => ({}));

/** All stages of a car belong to one activity. */
export const activityIdOf = ({ activityId, round }: Sale): number => activityId - round;

export const limitOf = ({ place }: Sale): number | undefined => LIMITS[place];

/** A stage of an activity; the present one where none is named. */
export function findStage(activityId: unknown, stageId?: unknown): Sale | undefined {
  const present = salesOf("lottery").find((sale) => activityIdOf(sale) === Number(activityId));
  const sale = present && stageId ? saleById(stageId) : present;
  return sale && activityIdOf(sale) === Number(activityId) ? sale : undefined;
}

/** Oldest first. */
function purchasesOf(sale: Sale): Purchase[] {
  const { activityId, price: shares, beginsAt, endsAt } = sale;
  const waiting = [...(ordered[activityId] ?? [])];
  const purchases: Purchase[] = [];
  const present = now();
  let sold = 0;
  const sell = (order: Order) => {
    const count = Math.min(order.count, shares - sold);
    if (count > 0) purchases.push({ ...order, count, firstNumber: FIRST_NUMBER + sold });
    sold += count;
  };
  for (let turn = 0, wanted = 0; sold < shares; turn++) {
    const lot = inTurn(LOTS, activityId + turn);
    const count = (lot * (limitOf(sale) ?? 1000)) / 100;
    wanted = Math.min(shares, wanted + count);
    const at = beginsAt + ((endsAt - beginsAt) * wanted) / shares;
    for (let order = waiting[0]; order && order.at < at; order = waiting[0]) {
      sell(order);
      waiting.shift();
    }
    if (at > present) break;
    sell({ id: `${activityId}-${turn}`, count, at });
  }
  return purchases;
}

const sharesIn = (purchases: Purchase[]): number => purchases.reduce((sum, { count }) => sum + count, 0);

const boughtBy = (purchases: Purchase[], user: User | undefined): Purchase[] =>
  user ? purchases.filter((purchase) => purchase.user?.id === user.id) : [];

function draw({ activityId, price: shares }: Sale, purchases: Purchase[]) {
  const lucky = purchases.find(({ isLucky }) => isLucky);
  const number = lucky ? lucky.firstNumber + 3 : FIRST_NUMBER + ((activityId * 7919) % shares);
  const purchase = purchases.findLast(({ firstNumber }) => firstNumber <= number);
  return (
    purchase && { number, purchase, shares: sharesIn(boughtBy(purchases, purchase.user)) || purchase.count }
  );
}

/** How a stage stands now, and what of it is the user's. */
export function stageOf(sale: Sale, user?: User) {
  const purchases = purchasesOf(sale);
  const own = boughtBy(purchases, user);
  const shares = sale.price;
  const sold = sharesIn(purchases);
  const drawsAt = sold < shares ? Number.POSITIVE_INFINITY : (purchases.at(-1)?.at ?? 0) + DRAW_AFTER_MS;
  const winner = now() >= drawsAt ? draw(sale, purchases) : undefined;
  const status = winner ? StageStatus.drawn : sold < shares ? StageStatus.onSale : StageStatus.countingDown;
  return {
    sale,
    status,
    shares,
    sold,
    purchases,
    own,
    drawsAt,
    winner,
    held: sharesIn(own),
    isWon: !!winner && own.includes(winner.purchase),
    secondsLeft: status === StageStatus.countingDown ? Math.ceil((drawsAt - now()) / 1000) : 0,
  };
}
export type Stage = ReturnType<typeof stageOf>;

/** The stages that the user has shares of, by his last purchase, newest first. */
export const stagesOfUser = (user: User): Stage[] =>
  Object.entries(ordered)
    .filter(([, orders]) => orders.some((order) => order.user?.id === user.id))
    .flatMap(([stageId]) => saleById(stageId) ?? [])
    .map((sale) => stageOf(sale, user))
    .sort((one, other) => (other.own.at(-1)?.at ?? 0) - (one.own.at(-1)?.at ?? 0));

export function addShares({ activityId }: Sale, user: User, count: number): void {
  const orders = ordered[activityId] ?? [];
  ordered[activityId] = [...orders, { id: `${activityId}-u${orders.length}`, user, count, at: now() }];
}

export const isClaimed = ({ winner }: Stage): boolean => !!winner && winner.purchase.id in receivers;

export function claim({ winner }: Stage, name: string, phone: string): void {
  if (winner) receivers[winner.purchase.id] = { name, phone };
}
