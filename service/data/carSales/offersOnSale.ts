// The offers that begin and end. Each comes round again and again by the clock, and each round has its own id.

import { now } from "../../clock";
import { remembered } from "../../state";
import { carModelById } from "./cars";
import { type Offer, offerOn, productOfSku, type SaleWay, wayOfSku } from "./offers";

export type SaleState = "coming" | "running" | "over";

/** One round of a timed offer, as it stands now. */
export interface Sale extends Offer {
  way: SaleWay;
  /** The `activityId` of links, and their `applyId`, `activityApplyId` or `stageId`. */
  activityId: number;
  /** Its place among the sales of its way, the same in every round. */
  place: number;
  round: number;
  /** Milliseconds since the epoch. */
  beginsAt: number;
  endsAt: number;
  state: SaleState;
  /** How much of its planned time has run, from 0 to 1. */
  progress: number;
}

/** In minutes: how long a round is announced, runs and is still shown, and how far it is at the service's start. */
type Plan = readonly [modelId: number, waits: number, runs: number, rests: number, gone: number];

const HOUR = 60;
const DAY = 24 * HOUR;

const lasting = (runs: number, ...modelIds: number[]): Plan[] =>
  modelIds.map((modelId, place) => [modelId, HOUR, runs, HOUR, (2 + place * 1.5) * HOUR]);

const PLANS: Record<SaleWay, readonly Plan[]> = {
  flash: [
    // Of these three, one is always less than two minutes from its start.
    [39002, 2, 4, 0, 0],
    [30401, 2, 4, 0, 2],
    [31502, 2, 4, 0, 4],
    ...lasting(DAY, 30101, 30202, 30301, 39401, 39601, 32501, 32901, 40101),
    [39701, 5 * HOUR, DAY, HOUR, HOUR],
    [39801, DAY, DAY, HOUR, 2 * HOUR],
    [32802, HOUR, HOUR, DAY, 3 * HOUR],
    [30701, 2 * HOUR, DAY, HOUR, 65],
    [32601, 2 * HOUR, DAY, HOUR, 106],
  ],
  group: [
    ...lasting(5 * DAY, 30102, 30201, 39401, 39001, 39801, 30701, 32601, 33002, 39902, 40002),
    [33301, 2 * DAY, 5 * DAY, HOUR, 6 * HOUR],
    [39101, 3 * DAY, 5 * DAY, HOUR, 2 * HOUR],
    [31901, HOUR, DAY, 2 * DAY, DAY + 3 * HOUR],
    [30502, HOUR, DAY, 3 * DAY, DAY + 9 * HOUR],
    [32901, 6 * DAY, 5 * DAY, HOUR, 3 * HOUR],
    [39601, 9 * DAY, 5 * DAY, HOUR, 5 * HOUR],
    [32501, HOUR, DAY, 9 * DAY, 2 * DAY],
    [39701, HOUR, DAY, 9 * DAY, 3 * DAY],
    [30401, HOUR, DAY, 9 * DAY, 4 * DAY],
  ],
  auction: [
    [39301, 0, 8, 0, 2],
    ...lasting(2 * DAY, 30103, 30801, 32001, 32101, 31301, 39501, 31601),
    [31001, 3 * HOUR, DAY, HOUR, 30],
    [31201, 8 * HOUR, DAY, HOUR, HOUR],
    [30601, DAY, DAY, HOUR, 2 * HOUR],
    [33101, 2 * DAY, DAY, HOUR, HOUR],
    [32201, HOUR, HOUR, DAY, 3 * HOUR],
    [33201, HOUR, HOUR, DAY, 6 * HOUR],
  ],
  lottery: [
    // It ends when its shares are sold; the minute after that leads up to the draw.
    [31401, 0, 5, 1, 2],
    [32401, 0, DAY, 1, 15 * HOUR],
    [40101, 0, 2 * DAY, 1, 20 * HOUR],
    [31501, 0, 3 * DAY, 1, 16 * HOUR],
    [39901, 0, 4 * DAY, 1, 3 * DAY],
  ],
};

const TERMS = {
  flash: { off: 0.18, stocked: [3, 2, 2, 0, 2, 1] },
  group: { off: 0.14, stocked: [12, 8, 10, 0, 6, 6] },
  auction: { off: 0.4, stocked: [1] },
  lottery: { off: 0, stocked: [1] },
};

const SALE_WAYS: readonly SaleWay[] = ["flash", "group", "auction", "lottery"];
const MINUTE_MS = 60_000;
/** The round at the service's start: there were others before it. */
const FIRST_ROUND = 100;
/** An activity's id is its way's digit, two digits for its place and five for its round. */
const ROUNDS = 100_000;

const clock = remembered(() => ({ startedAt: now() }));
/** Milliseconds that a round runs longer than planned, by its id. */
const added = remembered((): Record<number, number> => ({}));

/** Without a round, the present one. */
export function saleAt(way: SaleWay, place: number, wanted?: number): Sale | undefined {
  const [modelId, ...minutes] = PLANS[way][place] ?? [];
  const model = carModelById(modelId);
  const [waits = 0, runs = 0, rests = 0, gone = 0] = minutes.map((span = 0) => span * MINUTE_MS);
  const cycle = waits + runs + rests;
  const origin = clock.startedAt - gone;
  const at = now();
  const present = FIRST_ROUND + Math.floor((at - origin) / cycle);
  const round = wanted ?? present;
  if (!model || round > present) return undefined;

  const activityId = ((SALE_WAYS.indexOf(way) + 1) * 100 + place) * ROUNDS + round;
  const beginsAt = origin + (round - FIRST_ROUND) * cycle + waits;
  const endsAt = beginsAt + runs + (added[activityId] ?? 0);
  return {
    ...offerOn(way, model, { ...TERMS[way], round }),
    way,
    activityId,
    place,
    round,
    beginsAt,
    endsAt,
    state: at < beginsAt ? "coming" : at < endsAt ? "running" : "over",
    progress: Math.min(1, Math.max(0, (at - beginsAt) / runs)),
  };
}

/** The present round of each sale of a way. */
export const salesOf = (way: SaleWay): Sale[] => PLANS[way].flatMap((_, place) => saleAt(way, place) ?? []);

/** A present or a past round. */
export function saleById(activityId: unknown): Sale | undefined {
  const id = Number(activityId);
  const way = SALE_WAYS[Math.floor(id / ROUNDS / 100) - 1];
  return way && saleAt(way, Math.floor(id / ROUNDS) % 100, id % ROUNDS);
}

/** The present round that sells a SKU. */
export function saleOfSku(skuId: unknown): Sale | undefined {
  const way = SALE_WAYS.find((each) => each === wayOfSku(skuId));
  return way && salesOf(way).find(({ id }) => id === productOfSku(skuId));
}

export const jumpToGroupBuy = ({ activityId, sku }: Sale) => ({
  pageId: "1303",
  activityApplyId: activityId,
  goodsSkuId: sku.id,
});

export const roundBefore = ({ way, place, round }: Sale, rounds = 1): Sale | undefined =>
  saleAt(way, place, round - rounds);

/** Lets a round end later, or sooner. The next one keeps its time. */
export function prolong({ activityId }: Sale, ms: number): void {
  added[activityId] = (added[activityId] ?? 0) + ms;
}
