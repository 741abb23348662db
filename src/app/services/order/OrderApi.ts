import { type Id, LogErr } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { CartAddItem } from "@store/actions/CartActions";
import type { CancelReason, ParentOrderRecord, ReceiptRefundStatus } from "./OrderDetail";

export interface OrderPage {
  parentOrderList?: ParentOrderRecord[];
}

/** Goods of an earlier order, ready for the cart, with what it takes to show them. */
export interface BuyAgainItem extends CartAddItem {
  name?: string;
  imageList?: { url?: string }[];
}

export interface BuyAgainValidation {
  isAddCartSku?: { addItems?: BuyAgainItem[] }[];
  /** Sold out. */
  isNotAddCartSku?: { addItems?: BuyAgainItem[] }[];
}

export const askOrders = (orderType: number, pageNo: number) =>
  HttpClient.get<OrderPage>(addressOf(ApiEndpoints.ORDER_LIST, { orderType, pageNo, pageSize: 10 }));

export const askReasons = (type: string) =>
  HttpClient.get<CancelReason[]>(ApiEndpoints.ORDER_CANCEL_REASON, { type });

export const askReceiptStatus = (orderId: Id) =>
  HttpClient.get<ReceiptRefundStatus | undefined>(ApiEndpoints.CARLIFE_REACIPT_GOODS_REFUND_STATUS, {
    orderId,
  });

/** `boughtNow`: a purchase past the cart. */
export const validateGoods = (
  skuIds: readonly (Id | undefined)[],
  boughtNow?: { buyNumber: number | undefined },
) =>
  HttpClient.get<BuyAgainValidation>(ApiEndpoints.BUY_AGAIN_CHECK_VALIDATION, {
    skuIds: skuIds.join(","),
    ...(boughtNow && { isNowBuy: 1, ...boughtNow }),
  });

export const cancelOrder = (orderId: Id, { key }: CancelReason) =>
  HttpClient.post(ApiEndpoints.ORDER_CANCEL, { orderId, reason: key });

export const cancelAppointment = (annualcardAppointId: Id, { key }: CancelReason) =>
  HttpClient.post(ApiEndpoints.YEAR_CARD_CANCEL, { annualcardAppointId, remark: key });

export const refundNewCar = (orderId: Id, { key, value }: CancelReason) =>
  HttpClient.post(addressOf(ApiEndpoints.NEW_CAR_APPLYREFUND, orderId), { reason: key, remark: value }, true);

/** These services say "0000" also when they have done nothing. */
function wasDone(answer: ApiEnvelope): boolean {
  if (!isDone(answer)) LogErr("An order was not changed:", answer.code);
  return isDone(answer) && Boolean(answer.data);
}

export const confirmReceipt = (orderId: Id, operatorId = 6): Promise<boolean> =>
  HttpClient.post(ApiEndpoints.ORDER_CARLIFE_UPDATESTATUS, {
    orderId,
    actionCode: "confirm_order",
    operatorType: 2,
    operatorId,
    versionTag: 1,
  }).then(wasDone);

/** The channel is the same on every phone. */
export const deleteOrder = (orderId: Id): Promise<boolean> =>
  HttpClient.get(addressOf(ApiEndpoints.DELETEORDER, { orderId, channel: "LIFE_IOS" })).then(wasDone);
