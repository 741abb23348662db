import { addressesIn } from "@app/services/goods/pictures";
import type { LotteryDraw } from "@app/services/newCar/saleStates";
import type { Id } from "@globals";

/** What a stage's page and a row of the user's records both tell. */
export interface StageSummary {
  /** The activity, which all stages of one car share. */
  id?: Id;
  stageId?: Id;
  stageNo?: Id;
  totalNumber?: number;
  /** The user's own shares. */
  myJoinCount?: number;
  /** Until the draw, as of the answer. */
  lotteryTimeSec?: number | string;
  activityExtraInfo?: {
    imgUrl?: string[];
    carName?: string;
    attrs?: { exterior_color?: string; interior_color?: string };
  };
}

export interface LotteryStage extends StageSummary {
  name?: string;
  skuName?: string;
  goodsId?: Id;
  merchantId?: Id;
  remainsNumber?: number;
  /** Coins for one share. */
  cardinalNumber?: number;
  /** The most shares that one account may hold; without it there is no limit. */
  upperLimit?: number;
  lotteryInfo?: LotteryDraw & { win?: number; lotteryOrderId?: Id };
}

export interface LotteryRecord extends StageSummary {
  /** A `LotteryStatus`. */
  stageStatus?: number;
  /** Shares sold to all. */
  joinNumber?: number;
  /** Here `status` is the claim's: 0 until the winner has left his contact. */
  lotteryInfo?: Omit<LotteryDraw, "status"> & { win?: number; status?: Id | undefined; orderId?: Id };
}

/** A record with the time at which it came, in seconds since the epoch: its countdown runs from then. */
export type Arrived<T> = T & { startSec: number };

/** One purchase of shares, by anybody. */
export interface LotteryParticipation {
  id?: Id;
  customerMobile?: string;
  ip?: string;
  ipCity?: string;
  imgUrl?: string;
  joinTime?: string;
  number?: number;
}

export interface LotteryNumber {
  lotteryNumber?: Id;
  isWon?: boolean;
}

export const isWon = ({ lotteryInfo }: LotteryRecord): boolean => Number(lotteryInfo?.win) === 1;

/** Undefined where the record doesn't say. */
export function isClaimed({ lotteryInfo }: LotteryRecord): boolean | undefined {
  const status = lotteryInfo?.status;
  return status === undefined ? undefined : Number(status) !== 0;
}

export const picturesOf = ({ activityExtraInfo }: StageSummary): string[] =>
  addressesIn(activityExtraInfo?.imgUrl);
