/*
 * Holds the two daily sale periods and judges where a sale stands: not started, selling or over.
 * The service sends the remaining times, and `statusOf` turns them into one `TimeStatus` with the
 * texts, the countdown and the look of the button. The two exported judges differ in the end field
 * they read and in their wording. The status is a snapshot: nothing here counts down, so a new
 * state needs a new answer.
 */
import { StringUtil } from "@components/basics/StringUtil";
import { amountOf, givenText, type Id } from "@globals";
import type { StyleRecord } from "@platform/view/styles";

/**
 * `as const` keeps the exact values, from which `FlashSalePeriod` is derived. The order counts:
 * the tabs follow it, and the first two entries are taken below as morning and afternoon.
 */
export const FlashSalePeriods = [
  { time: "10:00", startTime: "10:00:00", endTime: "14:00:00", title: "上午场" },
  { time: "16:00", startTime: "16:00:00", endTime: "21:00:00", title: "下午场" },
] as const;
export type FlashSalePeriod = (typeof FlashSalePeriods)[number];

const [MORNING, AFTERNOON] = FlashSalePeriods;

/**
 * The end of the morning alone decides; the afternoon's own end is not looked at.
 */
export const preselectedPeriod = (): FlashSalePeriod =>
  StringUtil.compareWithNowTime(MORNING.endTime) ? AFTERNOON : MORNING;

type Milliseconds = number | string;

export interface FlashSaleActivity {
  id?: Id;
  /** As the service words it. */
  startTime?: string;
  beforeStartTime?: Milliseconds;
  beforeEndTime?: Milliseconds;
  /** Of a limited-purchase offer, which belongs to no period. */
  beforeActivityEndTime?: Milliseconds;
  isCarLifeLimitPurchase?: boolean;
  limitPerOrder?: number;
  skus?: FlashSaleSku[];
}

export interface FlashSaleSku {
  goodsSkuId?: Id;
  merchantId?: Id;
  applyId?: Id;
  goodsImg?: string;
  goodsName?: string;
  activityPrice?: number;
  oldPrice?: number;
  totalCount?: number;
  remainCount?: number;
}

/** "已抢70%". */
export function soldShareText({ totalCount, remainCount }: FlashSaleSku): string {
  // With 10 in total and 3 left, 100 * 7 / 10 gives 70. A missing remainder counts as 0, hence as
  // sold out. A total of 0 is divided by 1 instead, which avoids NaN.
  const total = amountOf(totalCount) ?? 0;
  return `已抢${Math.round((100 * (total - (amountOf(remainCount) ?? 0))) / (total || 1))}%`;
}

export const SaleState = { NOT_STARTED: 0, SELLING: 1, OVER: 2 } as const;

interface ButtonLook {
  buttonText: string;
  buttonColor: string;
  buttonBkColor: Pick<StyleRecord, "backgroundColor" | "borderColor">;
}

/** How a sale stood when the service answered. */
export interface TimeStatus extends ButtonLook {
  status: (typeof SaleState)[keyof typeof SaleState];
  timeTipInfo: string;
  /** Milliseconds, in spite of its name: until the start, or the end. */
  seconds: number;
  tipText: string;
}

export const greyButton = (buttonText: string): ButtonLook => ({
  buttonText,
  buttonColor: "#cdcdcd",
  buttonBkColor: { backgroundColor: "#eee", borderColor: "#eee" },
});

/**
 * Just the look of the button, not to be confused with `SaleState.SELLING`.
 */
const SELLING: ButtonLook = {
  buttonText: "立即抢购",
  buttonColor: "#ffffff",
  buttonBkColor: { backgroundColor: "#f32e37" },
};

/**
 * Leaves out the border colour, which callers must take from `buttonBkColor` themselves.
 */
export const buttonStyleOf = ({ buttonColor, buttonBkColor }: ButtonLook): StyleRecord => ({
  color: buttonColor,
  background: buttonBkColor.backgroundColor,
});

/**
 * Accepts numbers and numeric strings. A missing or unreadable time becomes 0, which `statusOf`
 * takes as a point already passed.
 */
const timeIn = (field: Milliseconds | undefined): number => Number.parseInt(givenText(field) ?? "", 10) || 0;

function statusOf(
  { beforeStartTime, startTime }: FlashSaleActivity,
  endField: Milliseconds | undefined,
  [toStart, toEnd, over]: readonly [string, string, string],
): TimeStatus {
  const [start, end] = [timeIn(beforeStartTime), timeIn(endField)];
  // The start is tested first, because a sale yet to start also has time left before its end. With
  // 0 and 60000 this step is passed over, and the sale is selling with 60000 to count down.
  if (start !== 0) {
    const tipText = `${givenText(startTime) ?? ""}开抢`;
    return { status: 0, timeTipInfo: toStart, seconds: start, tipText, ...greyButton("即将开抢") };
  }
  if (end !== 0) return { status: 1, timeTipInfo: toEnd, seconds: end, tipText: "抢购中", ...SELLING };
  return { status: 2, timeTipInfo: over, seconds: 0, tipText: "已结束", ...greyButton("已结束") };
}

export const getTimeStatus = (activity: FlashSaleActivity): TimeStatus =>
  statusOf(activity, activity.beforeEndTime, ["距离本场开始还剩", "距离本场结束还剩", "本场已经结束"]);

export const getTimeStatusForPurchaseRestriction = (activity: FlashSaleActivity): TimeStatus =>
  statusOf(activity, activity.beforeActivityEndTime, [
    "距离活动开始仅剩",
    "距离活动结束仅剩",
    "活动已经结束",
  ]);
