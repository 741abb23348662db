// What an order needs to know of its refunds. The book of refunds stands on the order book, so it tells.
import type { ReceiptRefundStatus } from "@app/services/order/OrderDetail";
import type { User } from "../../state";
import type { Order, OrderLine } from "./record";

/** The stages of a refund, by the codes of the receipt check. */
export const RefundStage = {
  WITH_SHOP: 1,
  GRANTED: 2,
  REFUSED: 3,
  IN_ARBITRATION: 4,
  GRANTED_BY_ARBITRATION: 5,
  /** Paid back, withdrawn or closed. */
  OVER: 6,
} as const;

export interface OrderRefund {
  id: number | string;
  stage: (typeof RefundStage)[keyof typeof RefundStage];
  /** What the order's line says of it, such as "退款中". */
  desc: string;
  /** A withdrawn or closed refund names its lines with a quantity of 0: they may be refunded again. */
  lines: readonly { orderItemId: number; quantity: number }[];
  /** The buyer has confirmed the receipt while the refund was with the shop, or refused. */
  withdraw: () => void;
}

type RefundReader = (user: User, order: Order) => readonly OrderRefund[];
let reader: RefundReader = () => [];

/** `read` answers an order's refunds as they stand now, the oldest first. */
export function readRefundsFrom(read: RefundReader): void {
  reader = read;
}

export const refundsOfOrder: RefundReader = (user, order) => reader(user, order);

/** The pieces of a line that no refund has taken. */
export const piecesLeft = (line: OrderLine, refunds: readonly OrderRefund[]): number =>
  refunds
    .flatMap(({ lines }) => lines)
    .reduce(
      (left, { orderItemId, quantity }) => left - (orderItemId === line.id ? quantity : 0),
      line.quantity,
    );

const { GRANTED, GRANTED_BY_ARBITRATION, OVER } = RefundStage;

export function receiptStatusOf(order: Order, all: readonly OrderRefund[]): ReceiptRefundStatus {
  const refunds = all.filter(({ lines }) => lines.some(({ quantity }) => quantity > 0));
  const cover = (some: readonly OrderRefund[]) => order.items.every((line) => piecesLeft(line, some) <= 0);
  const settled = refunds.filter(({ stage }) =>
    [GRANTED, GRANTED_BY_ARBITRATION, OVER].some((one) => one === stage),
  );
  const [one, several] = cover(refunds) ? [1, 4] : [2, 3];
  return {
    returnType: [0, one][refunds.length] ?? several,
    returnList: refunds.map(({ id, stage }) => ({ id, status: stage })),
    isReceipt: !cover(settled),
  };
}
