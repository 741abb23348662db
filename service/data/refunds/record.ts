// A refund as the book keeps it, and what each of its statuses means.
import { cutToCents, RefundStatus, ServiceType } from "@app/services/order/RefundModel";
import { MINUTE, WEEK } from "../../clock";
import type { Order, OrderLine } from "../orders/record";
import { type OrderRefund, RefundStage } from "../orders/refunds";

export const Status = {
  ...RefundStatus,
  ON_ITS_WAY: 153,
  BEING_PAID: 155,
  IN_ARBITRATION: 157,
  WITHDRAWN: 158,
  PAID: 160,
  CLOSED: 161,
} as const;
export type Status = (typeof Status)[keyof typeof Status];

export interface RefundLine {
  /** As it was ordered: the order may be deleted. */
  line: OrderLine;
  quantity: number;
  /** What goes back for it, and how much of that is freight. */
  amount: number;
  freight: number;
}

export interface Application {
  serviceType: number;
  isGetGoods: boolean;
  reason: string;
  refundDes: string;
  imgUrls: string;
}

export interface Refund extends Application {
  id: number;
  order: Pick<Order, "id" | "type" | "merchant">;
  lines: RefundLine[];
  appliedAt: number;
  status: Status;
  /** When the present status began, and when it runs out. */
  since: number;
  dueAt: number;
  wasArbitrated?: boolean;
  waybill?: { companyName: string; expressNumber: string };
}

const S = RefundStage;

type Meaning = [name: string, stage: OrderRefund["stage"], lastsMs: number, description: string];

export const MEANINGS: Record<Status, Meaning> = {
  150: ["待商户处理", S.WITH_SHOP, MINUTE, "您已提交退款申请，请等待商户处理。"],
  152: ["待退货", S.GRANTED, WEEK, "退货申请已通过，请寄回商品并填写物流信息。逾期未寄回，申请将自动关闭。"],
  153: ["待入库", S.GRANTED, MINUTE, "商品已寄出，商户确认收货后将为您退款。"],
  155: ["待退款", S.GRANTED, MINUTE / 2, "退款处理中，款项将原路返回您的支付账户。"],
  156: [
    "待客户处理",
    S.REFUSED,
    WEEK,
    "商户拒绝了您的申请，您可以申请平台仲裁。逾期未处理，申请将自动关闭。",
  ],
  157: ["待平台仲裁", S.IN_ARBITRATION, MINUTE, "您已申请平台仲裁，请耐心等待处理结果。"],
  158: ["已撤销", S.OVER, Infinity, "您已撤销申请，如仍有问题可以重新申请。"],
  159: ["商户复核中", S.WITH_SHOP, MINUTE, "商户正在复核您的申请，请耐心等待。"],
  160: ["退款成功", S.OVER, Infinity, "款项已原路退回您的支付账户。"],
  161: ["退款关闭", S.OVER, Infinity, "您逾期未处理，申请已自动关闭。"],
  162: [
    "商户拒绝收货",
    S.REFUSED,
    WEEK,
    "商户拒收了退回的商品，您可以申请平台仲裁。逾期未处理，申请将自动关闭。",
  ],
};

/** Goods that go back leave their freight with the shop. */
export function refundLine(line: OrderLine, quantity: number, serviceType: number): RefundLine {
  const share = (whole: number) => (whole / line.quantity) * quantity;
  const freight = serviceType === ServiceType.REFUND_ONLY ? share(line.freight) : 0;
  return {
    line,
    quantity,
    amount: cutToCents(share(line.dealAmount) + freight),
    freight: cutToCents(freight),
  };
}

export const inStatus = (status: Status, since: number) => ({
  status,
  since,
  dueAt: since + MEANINGS[status][2],
});
