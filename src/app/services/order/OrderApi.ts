import { type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, type Fate, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";
import type { CartAddItem } from "@store/actions/CartActions";
import { lostWithoutId, unsureIfLost } from "../SentOnce";
import type { CancelReason, OrderDetail, ParentOrderRecord, ReceiptRefundStatus } from "./OrderDetail";
import { OrderDeviceEventKey } from "./OrderModel";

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

/** The `orderType` of those that wait for their payment. */
export const UNPAID = 4;

export const askOrders = (orderType: number, pageNo: number) =>
  HttpClient.get<OrderPage>(addressOf(ApiEndpoints.ORDER_LIST, { orderType, pageNo, pageSize: 10 }));

export const askOrder = (orderId: Id) =>
  HttpClient.get<OrderDetail | undefined>(addressOf(ApiEndpoints.ORDER_DETAIL, orderId));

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

/** Unless it was refused, whoever shows orders or what they take looks again. */
export async function changeOrder<T>(sent: Promise<ApiEnvelope<T>>, notice?: string): Promise<Fate<T>> {
  const answer = unsureIfLost(await sent, notice);
  if (isDone(answer) || answer.notice) events.emit(OrderDeviceEventKey, undefined);
  return answer;
}

/** Some services pass a refusal on as a success: its code stands where the order's number would be. */
const numberIn = (placed: unknown) => (isRecord(placed) ? (placed.oid ?? placed.code) : placed);

/** The checkout shows no orders, and group purchases have a list of their own there. */
const MAY_BE_ORDERED = "网络异常，暂时无法确认是否提交成功，请先到“我的”中查看订单";

/** Places an order. If its answer is lost, the user looks among his orders before he tries again. */
export const submitOrder = <T>(address: string, order: object) =>
  changeOrder(lostWithoutId(HttpClient.post<T>(address, order), numberIn), MAY_BE_ORDERED);

export const cancelOrder = (orderId: Id, { key }: CancelReason) =>
  changeOrder(HttpClient.post(ApiEndpoints.ORDER_CANCEL, { orderId, reason: key }));

export const cancelAppointment = (annualcardAppointId: Id, { key }: CancelReason) =>
  changeOrder(HttpClient.post(ApiEndpoints.YEAR_CARD_CANCEL, { annualcardAppointId, remark: key }));

export const refundNewCar = (orderId: Id, { key, value }: CancelReason) => {
  const address = addressOf(ApiEndpoints.NEW_CAR_APPLYREFUND, orderId);
  return changeOrder(HttpClient.post(address, { reason: key, remark: value }, true));
};

/** The services below say "0000" also when they have done nothing. */
const orRefused = <T>(answer: ApiEnvelope<T>): ApiEnvelope<T> =>
  isDone(answer) && !answer.data ? { code: answer.code, success: false } : answer;

export const confirmReceipt = (orderId: Id, operatorId = 6) =>
  changeOrder(
    HttpClient.post(ApiEndpoints.ORDER_CARLIFE_UPDATESTATUS, {
      orderId,
      actionCode: "confirm_order",
      operatorType: 2,
      operatorId,
      versionTag: 1,
    }).then(orRefused),
  );

/** The channel is the same on every phone. */
export const deleteOrder = (orderId: Id) =>
  changeOrder(
    HttpClient.get(addressOf(ApiEndpoints.DELETEORDER, { orderId, channel: "LIFE_IOS" })).then(orRefused),
  );
