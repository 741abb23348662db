import type { Id } from "@globals";

export const AuctionStatus = { NotStart: 0, Starting: 1, Finished: 2, Passed: 3 } as const;

/** A lottery stage sells its shares, counts down to its draw, and is drawn. */
export const LotteryStatus = {
  DUO_BAO_IN_PROGRESS: 2,
  DUO_BAO_IN_COUNT_DOWN: 3,
  DUO_BAO_IS_UNVEILED: 4,
} as const;

/** The draw of a stage; before it, only the status. */
export interface LotteryDraw {
  /** A `LotteryStatus`. */
  status?: number;
  stageNumber?: Id;
  lotteryNumber?: Id;
  lotteryTime?: string;
  /** The winner, and how many shares he held. */
  customerName?: string;
  customerId?: Id;
  imgUrl?: string;
  orderIp?: string;
  joinAmount?: number;
}

/** One round of the one-yuan lottery for a car. */
export interface LotteryStage {
  imgUrl?: string;
  skuName?: string;
  subText?: string;
  /** Shares: all, sold, left. */
  totalNumber?: number;
  joinNumber?: number;
  remainsNumber?: number;
  /** Until the draw, as of the answer. */
  lotteryTimeSec?: number;
  /** A stage without it is on sale. */
  lotteryInfo?: LotteryDraw;
  stageId?: Id;
}
