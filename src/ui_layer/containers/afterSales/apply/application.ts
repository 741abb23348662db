// What an application asks, what it comes to, and what is sent.
import type { CancelReason, OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { orderStatus } from "@app/services/order/OrderModel";
import {
  cutToCents,
  GoodsState,
  type RefundApplyRequest,
  ServiceType,
} from "@app/services/order/RefundModel";
import { givenList, sameId } from "@globals";
import type { WayBack } from "../refund/RefundScreen";

/** What the picker of lines hands on to the form. */
export interface ApplicationParams extends WayBack {
  orderData: OrderDetail;
  showTitle?: string | undefined;
  /** Hears that the application was taken. */
  backSuccessFunc?: (() => void) | undefined;
}

export interface RefundApplyParams extends ApplicationParams {
  /**
   * The ticked lines; for a service they aren't read, as its lines come from the order itself.
   */
  items?: readonly OrderItem[];
  /** A service is refunded as a whole, without quantities. */
  isSevers?: boolean;
}

export interface AppliedLine {
  item: OrderItem;
  /**
   * How many pieces to refund; it starts at the most that can be returned, or at the full quantity
   * for a service.
   */
  applyCount: number;
}

export interface Entries {
  lines: readonly AppliedLine[];
  /** A `GoodsState` and a `ServiceType`; 0 until chosen. */
  goodsState: number;
  serviceType: number;
  reason: CancelReason | undefined;
  returnDesc: string;
}

const { WAIT_DELIVERY, DONE_ORDER } = orderStatus;

/**
 * Builds the state the form starts with. A service takes the open items of the order, other goods
 * the lines handed over. An item without `canReturnquantity` counts as open in a service, but
 * starts at 0 pieces among goods.
 */
export function firstEntries({ orderData, items, isSevers }: RefundApplyParams): Entries {
  // What an earlier refund has taken of a service can't be asked for again.
  const open = givenList(orderData.items).filter(({ canReturnquantity }) => !sameId(canReturnquantity, 0));
  const lines = isSevers
    ? open.map((item) => ({ item, applyCount: Number(item.quantity ?? 0) }))
    : givenList(items).map((item) => ({ item, applyCount: Number(item.canReturnquantity ?? 0) }));
  return { lines, goodsState: 0, serviceType: 0, reason: undefined, returnDesc: "" };
}

/**
 * In these two statuses the order itself settles whether the goods have arrived, and `requestOf`
 * fills the answer in.
 */
export const asksGoodsState = ({ orderData: { status }, isSevers }: RefundApplyParams): boolean =>
  !isSevers && status !== WAIT_DELIVERY && status !== DONE_ORDER;

/**
 * There is a choice only once goods have arrived, either by the user's answer or because the order
 * is done.
 */
export const asksServiceType = ({ orderData, isSevers }: RefundApplyParams, entries: Entries): boolean =>
  entries.goodsState === GoodsState.RECEIVED || (!isSevers && orderData.status === DONE_ORDER);

/**
 * A service gives its full amount, without freight. Goods give the share of the chosen pieces: one
 * of three at 50 comes to 16.666…, and a freight of 9 adds 3 when it is refunded. A missing or
 * zero quantity gives 0 instead of a division by zero.
 */
function refundOf({ orderData, isSevers }: RefundApplyParams, entries: Entries, line: AppliedLine): number {
  const { dealAmount, freight, quantity } = line.item;
  if (isSevers) return Number(dealAmount) || 0;
  const share = (whole: number | undefined) => (whole && quantity ? (whole / quantity) * line.applyCount : 0);
  // Freight is refunded only where nothing is sent back.
  const withFreight =
    entries.serviceType === ServiceType.REFUND_ONLY ||
    entries.goodsState === GoodsState.NOT_RECEIVED ||
    orderData.status === WAIT_DELIVERY;
  return share(dealAmount) + (withFreight ? share(freight) : 0);
}

/**
 * Cuts after adding up, so 16.666… plus 3 shows as 19.66.
 */
export const refundableAmount = (params: RefundApplyParams, entries: Entries): number =>
  cutToCents(entries.lines.reduce((sum, line) => sum + refundOf(params, entries, line), 0));

export function requestOf(
  params: RefundApplyParams,
  entries: Entries,
  vouchers: string[],
): RefundApplyRequest {
  const { id, status, channel, merchant } = params.orderData;
  // A question that wasn't asked has left a 0, which is falsy, so the fallbacks here and below
  // apply just then. In status `DONE_ORDER` the goods count as received, in any other as not
  // received.
  const serviceType = entries.serviceType || ServiceType.REFUND_ONLY;
  const stateByOrder = status === DONE_ORDER ? GoodsState.RECEIVED : GoodsState.NOT_RECEIVED;
  return {
    orderId: id ?? "",
    goodsReceiveStatus: entries.goodsState || stateByOrder,
    channel: channel ?? 0,
    reason: entries.reason?.key,
    returnDesc: entries.returnDesc,
    imgUrls: vouchers.join(","),
    serviceType,
    type: serviceType === ServiceType.REFUND_ONLY ? 6 : 2,
    merchantId: merchant?.id,
    items: entries.lines.map((line) => ({
      orderItemId: line.item.id,
      returnAmount: cutToCents(refundOf(params, entries, line)),
      quantity: line.applyCount,
    })),
  };
}
