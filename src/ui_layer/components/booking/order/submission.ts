import { submitOrder } from "@app/services/order/OrderApi";
import { type Amount, HelperUtils, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import type { ContractModel } from "../registrant/values";

/** Sent in place of a store where none is chosen. */
export const NO_STORE = 1;

/** The booking of a new car. */
export interface NewCarOrderSubmit {
  merchantShopId: Id;
  /** The deposit, before any coupon. */
  amount: Amount;
  merchantId: Id | undefined;
  goodsSkuId: Id | null | undefined;
  isLoan: boolean | undefined;
  remark: string;
  receiverName: string;
  contactMobile: string;
  contractModel: ContractModel;
  loanModel?: { loanApplyNum: Id };
  couponCode?: string;
  couponAmount?: number;
}

export interface PlacedOrder {
  oid?: Id;
  /** A refusal that was passed on as a success. */
  code?: unknown;
}

export const bookNewCarOrder = (order: NewCarOrderSubmit) =>
  submitOrder<PlacedOrder | undefined>(ApiEndpoints.NEW_CAR_BORDE, order);

const SOLD_OUT = "车辆抢光了，下次赶早啊";
const TOASTS = new Map([
  ["APGDS15006", SOLD_OUT],
  ["APGDS15007", "很遗憾，活动已结束"],
  ["AAACT24103", SOLD_OUT],
]);

/** Tells why the order of a new car was not placed. */
export function tellOrderError(answer: ApiEnvelope): void {
  const code = String(answer.code);
  const toast = TOASTS.get(code);
  const message = code === "-1" ? "网络异常" : messageOf(answer);
  if (toast) showToast(toast);
  else if (message) HelperUtils.alert(message);
}

declare module "@platform/events" {
  interface EventPayloads {
    /** A car of a flash sale was booked: the sale's page loads again. */
    HAS_POPTO_REFRESH: Record<string, never>;
  }
}
