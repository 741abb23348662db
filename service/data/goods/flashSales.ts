// Car goods at a price that lasts for hours. The period that the app preselects always sells, so that
// there is something to buy at any hour; the other one is about to start.
import { orderStatus } from "@app/services/order/OrderModel";
import { DAY, HOUR, MINUTE, now, timeOfDay } from "../../clock";
import { remembered } from "../../state";
import type { Order } from "../orders/record";
import { type Goods, goodsDrawnAs } from "./goods";

const PERIOD_STARTS = ["10:00:00", "16:00:00"] as const;
/** The app takes the morning until the end of its last second. */
const MORNING_ENDS = 14 * HOUR + 1000;
const ENDS = [MORNING_ENDS, 21 * HOUR, DAY];

/** Milliseconds until the running sale ends. */
export function saleLasts(): number {
  const time = timeOfDay();
  return (ENDS.find((end) => end > time) ?? DAY) - time;
}

const sold = remembered((): { orders: [SaleItem, Order][]; nextStarts?: number } => ({ orders: [] }));

/** Milliseconds until a sale starts (0 once it has), and until it ends. */
type Times = readonly [beforeStart: number, beforeEnd: number];

/** It starts soon after somebody has looked, sells for half an hour, and then waits for the next look. */
function timesOfNext(): Times {
  if ((sold.nextStarts ?? 0) + 30 * MINUTE <= now()) sold.nextStarts = now() + 100_000;
  const beforeStart = (sold.nextStarts ?? 0) - now();
  return [Math.max(0, beforeStart), beforeStart + 30 * MINUTE];
}

export interface Sale {
  id: number;
  /** It lasts for days, and belongs to no period. */
  isLimitPurchase: boolean;
  limitPerOrder: number;
  times: () => Times;
  items: SaleItem[];
}

export interface SaleItem {
  applyId: number;
  goods: Goods;
  price: number;
  total: number;
  /** What other buyers have left of it. */
  offered: number;
}

/** Goods by their drawings, each with the pieces in the sale and those that others have left. */
function sale(
  id: number,
  limitPerOrder: number,
  times: () => Times,
  pieces: Record<string, [number, number]>,
): Sale {
  const items = Object.entries(pieces).flatMap(([drawing, [total, offered]], place) =>
    goodsDrawnAs(drawing).map((goods) => {
      const price = (Math.round(goods.price * 0.66) * 10 - 1) / 10;
      return { applyId: id * 100 + place + 1, goods, price, total, offered };
    }),
  );
  return { id, isLimitPurchase: false, limitPerOrder, times, items };
}

// biome-ignore format: a table
export const runningSale = sale(7101, 3, () => [0, saleLasts()], {
  dashcam: [60, 22], inflator: [80, 47], perfume: [200, 58], "jump-starter": [40, 23], "phone-mount": [50, 3],
  sunshade: [120, 86], "engine-oil": [100, 35], wax: [60, 41], "car-charger": [150, 32], "neck-pillow": [80, 55],
  "air-filter": [100, 74], "tool-kit": [30, 0],
});

// biome-ignore format: a table
const nextSale = sale(7102, 2, timesOfNext, {
  "air-purifier": [30, 30], "wash-gun": [20, 20], wiper: [80, 80], "floor-mat": [20, 20], coolant: [100, 100],
  "spark-plugs": [40, 40], "sponge-set": [150, 150],
});

export const limitedOffer: Sale = {
  ...sale(7103, 1, () => [0, 3 * DAY - (now() % (2 * DAY))], { "child-seat": [40, 14] }),
  isLimitPurchase: true,
};

export const saleById = (id: unknown): Sale | undefined =>
  [runningSale, nextSale, limitedOffer].find((one) => one.id === Number(id));

export const saleStartingAt = (startTime: unknown): Sale =>
  startTime === PERIOD_STARTS[timeOfDay() < MORNING_ENDS ? 0 : 1] ? runningSale : nextSale;

export const itemOf = (from: Sale | undefined, skuId: unknown): SaleItem | undefined =>
  from?.items.find(({ goods }) => goods.skuId === Number(skuId));

export function piecesLeft(item: SaleItem): number {
  const taken = sold.orders
    .filter(([one, { status }]) => one === item && status !== orderStatus.DONE_CANCEL)
    .reduce((sum, [, { items }]) => sum + (items[0]?.quantity ?? 0), 0);
  return Math.min(item.offered - taken, item.goods.stock);
}

/** Its pieces count as sold unless the order is cancelled. */
export const countAsSold = (item: SaleItem, order: Order): void => void sold.orders.push([item, order]);
