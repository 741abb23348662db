import { HelperUtils, type Id } from "@globals";
import { type ApiEnvelope, isLost, messageOf } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import type { GoodsSku } from "@store/GoodsDetail";
import type { HelpEvent } from "../statistics";

export type LaunchStep = "check" | "launch" | "share";

/** How a launch differs between the screens that have one. */
export interface Manner {
  tell: (step: LaunchStep, answer: ApiEnvelope) => void;
  /** Who performs, where no store does. */
  merchantOf: (sourceMerchantId: Id | undefined, sku: GoodsSku) => Id | undefined;
  /** Counted for a tap that has passed the guard, and for confirmed information. */
  onTap?: HelpEvent;
  onConfirmed?: HelpEvent;
}

const NO_SHARE_DATA = "获取助力分享数据失败！";

/** What the service says is an alert; that it says nothing, a toast. */
export function alertOf(answer: ApiEnvelope, fallback?: string): void {
  const message = messageOf(answer, fallback);
  if (isLost(answer)) toastRefusal(answer);
  else if (message) HelperUtils.alert(message);
}

export const MANNERS = {
  home: {
    tell: (step, answer) =>
      step === "share"
        ? showToast(NO_SHARE_DATA)
        : toastRefusal(answer, step === "launch" ? "发起助力失败!" : "未知错误"),
    merchantOf: (sourceMerchantId) => sourceMerchantId,
    onConfirmed: "infoSheet",
  },
  offer: {
    tell: (step, answer) => alertOf(answer, step === "share" ? NO_SHARE_DATA : undefined),
    merchantOf: (_, sku) => sku.merchantId,
    onTap: "launchFromOffer",
  },
} satisfies Record<string, Manner>;
