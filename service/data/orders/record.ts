// An order as the book keeps it, and how one is made of a checkout's draft.
import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { isOneOf, OrderSerial, orderStatus } from "@app/services/order/OrderModel";
import { MINUTE } from "../../clock";
import { centsOf } from "../../money";
import { type Goods, merchantById, type Pieces } from "../goods/goods";

export type DraftLine = OrderItem & { skuName: string; salePrice: number; quantity: number };

/** What passes from a checkout to the app's screens as it stands. */
type Told = Pick<
  OrderDetail,
  "performMerchant" | "orderExtendInfo" | "orderReceiverModel" | "remark" | "paymentMethodId" | "hasGift"
>;

/** What a checkout knows. The book reckons the sums. */
export interface OrderDraft extends Told {
  /** An `OrderType`. */
  type: number;
  merchant: { id: number; name: string };
  items: DraftLine[];
  freight?: number;
  /** Promotions and coupons together. */
  discountAmount?: number;
  pointAmount?: number;
  /** Of a new car: the deposit, which is all that the app takes. */
  prepaidAmount?: number;
  isGenEContract?: boolean;
  /** Half an hour where none is given. */
  payWithinMs?: number;
  /** Its store has done the work so long after the payment, and the user is to confirm that. */
  servedAfterMs?: number;
  /** For what the order has taken or brings: stock, coupons, a card. */
  onPaid?: (order: Order) => void;
  onCancelled?: (order: Order) => void;
}

export type OrderLine = DraftLine & { id: number; orderId: string; dealAmount: number; freight: number };

export interface Order extends OrderDraft {
  id: string;
  /** Shared by the orders that were placed together. */
  tradeCode: string;
  items: OrderLine[];
  productsAmount: number;
  /** What is to be paid, or was. */
  orderAmount: number;
  payWithinMs: number;
  status: number;
  /** Each status that it has had, the first one first, with the moment it began. */
  steps: { status: number; at: number }[];
  reviewed: boolean;
  /** The refund of a new car's deposit was asked for. */
  canceling: boolean;
  /** The clock doesn't move it on. */
  onHold: boolean;
}

export const isNewCar = ({ type }: OrderDraft): boolean => isOneOf(OrderSerial.NEW_CAR, type);

/** When the order came to this status; never, if it hasn't. */
export const timeOfStatus = (order: Order, status: number): number | undefined =>
  order.steps.find((step) => step.status === status)?.at;

export const placedAt = (order: Order): number => order.steps[0]?.at ?? 0;

export const paidAt = ({ steps: [, second] }: Order): number | undefined =>
  second?.status === orderStatus.DONE_CANCEL ? undefined : second?.at;

/** Splits cents by weight, so that the parts add up to the whole. */
export function sharesOf(total: number, weights: readonly number[]): number[] {
  const whole = weights.reduce((sum, weight) => sum + weight, 0);
  let weighed = 0;
  let given = 0;
  return weights.map((weight) => {
    weighed += weight;
    const share = (whole ? Math.round((total * weighed) / whole) : total) - given;
    given += share;
    return share;
  });
}

export const orderIdOf = (number: number): string => String(260_100_000_000 + number);

export function orderFrom(draft: OrderDraft, number: number, at: number): Order {
  const id = orderIdOf(number);
  const costs = draft.items.map(({ salePrice, quantity }) => centsOf(salePrice) * quantity);
  const goods = costs.reduce((sum, cost) => sum + cost, 0);
  const left = Math.max(0, goods - centsOf(draft.discountAmount) - centsOf(draft.pointAmount));
  const deals = sharesOf(left, costs);
  const freights = sharesOf(centsOf(draft.freight), costs);
  return {
    payWithinMs: 30 * MINUTE,
    ...draft,
    id,
    tradeCode: `T${id}`,
    items: draft.items.map((line, place) => ({
      dealAmount: (deals[place] ?? 0) / 100,
      freight: (freights[place] ?? 0) / 100,
      ...line,
      id: number * 100 + place + 1,
      orderId: id,
    })),
    productsAmount: goods / 100,
    orderAmount: draft.prepaidAmount ?? (left + centsOf(draft.freight)) / 100,
    status: orderStatus.WAIT_PAY,
    steps: [{ status: orderStatus.WAIT_PAY, at }],
    reviewed: false,
    canceling: false,
    onHold: false,
  };
}

/** A line of the shop's goods, at their list price unless another is given. */
export const goodsLine = (goods: Goods, quantity = 1, salePrice = goods.price): DraftLine & Pieces => ({
  skuId: goods.skuId,
  spuId: goods.productId,
  skuName: goods.skuName,
  salePrice,
  quantity,
  itemExtendinfo: {
    snapshootInfo: {
      imgUrl: goods.skuImage,
      spuName: goods.skuName,
      attrs: Object.fromEntries(goods.specs.map((spec) => [spec.attributeName, spec.displayName])),
    },
  },
});

/** A shop of the book of goods, as an order names it. */
export const sellerOf = (merchantId: number): OrderDraft["merchant"] => ({
  id: merchantId,
  name: merchantById(merchantId)?.merchantName ?? "",
});
