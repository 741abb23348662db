import { confirmReceipt } from "@app/services/order/OrderApi";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import "@app/services/user/notices";
import { changing } from "@components/order/changing";
import { BookingStatus, type CardAppointmentDetail } from "@components/yearcard/records";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import { listOf, recordOf } from "@network/read";
import { events } from "@platform/events";

/** A booking, and the service order that an approved one has become. */
export const CardOrderType = { BOOKING: 1, SERVICE: 2 } as const;

const STATUS_TEXTS: Partial<Record<number, string>> = {
  [BookingStatus.WAITING]: "待审核",
  [BookingStatus.IN_REVIEW]: "审核中",
  [BookingStatus.APPROVED]: "审核通过",
  [BookingStatus.REFUSED]: "审核拒绝",
  [BookingStatus.CANCELLED]: "已取消",
};
export const statusTextOf = (status: number | undefined) => STATUS_TEXTS[status ?? BookingStatus.WAITING];

/** What the detail shows of either. */
export interface ShownBooking extends CardAppointmentDetail {
  /** Of a service order. */
  order?: OrderDetail;
}

export const askForBooking = (id: Id): Promise<ShownBooking> =>
  getRecord<CardAppointmentDetail>(addressOf(ApiEndpoints.CARD_ORDER_DETAIL, id));

export async function askForServiceOrder(id: Id): Promise<ShownBooking> {
  const order = await getRecord<OrderDetail>(addressOf(ApiEndpoints.ORDER_DETAIL, id));
  const { reserveInfo, annualCarModel } = recordOf(order.orderExtendInfo);
  const { reserveTime, merchantMobile, merchantAddress } = recordOf(reserveInfo);
  return {
    ...recordOf(annualCarModel),
    order,
    statusName: order.statusName,
    appointTime: reserveTime,
    merchantId: order.merchant?.id,
    merchantName: order.merchant?.name,
    merchantMobile,
    merchantAddress,
    maintainGoodsSkuId: listOf(order.items)[0]?.skuId,
  };
}

/** The `operatorId` under which a card's service is confirmed. */
const CARD_OPERATOR = 62;

/** Answers whether it was done. With its last service a card is used up. */
export async function confirmService(id: Id): Promise<boolean> {
  const done = await changing(confirmReceipt(id, CARD_OPERATOR));
  if (done) events.emit("UPDATE_YEARCARD", {});
  return done;
}
