// The records and codes of refunds, which the local service shares. It imports only types.
import type { Id } from "@globals";

/** The values of `returnStatus` in which the buyer has something to do. What they are called, the service tells. */
export const RefundStatus = {
  WITH_SHOP: 150,
  TO_SEND_BACK: 152,
  REFUSED: 156,
  WITH_SHOP_AGAIN: 159,
  REFUSED_AGAIN: 162,
} as const;

export const ServiceType = { RETURN_GOODS: 1, REFUND_ONLY: 2 } as const;
export const GoodsState = { NOT_RECEIVED: 1, RECEIVED: 2 } as const;

/** Rounds at the third decimal, then drops it. */
export const cutToCents = (yuan: number): number => Number(yuan.toFixed(3).slice(0, -1));

export interface RefundGoodsInfo {
  skuName?: string;
  /** A JSON record of spec names and their values. */
  goodsAttr?: string;
  goodsImgUrl?: string;
  salePrice?: number | string;
  quantity?: number;
}

/** What the list and the detail both tell of a refund. */
export interface RefundRecord {
  returnId: Id;
  orderId?: string;
  /** An `OrderType`. */
  orderType?: number;
  returnStatus?: number;
  statusDes?: string;
  merchantName?: string;
  /** Its progress, in sentences that end in "。". */
  description?: string;
  returnGoodsInfos?: RefundGoodsInfo[];
}

export interface RefundSummary extends RefundRecord {
  applyTime?: string;
  /** Pieces. */
  total?: number;
}

export interface RefundDetail extends RefundRecord {
  /** Milliseconds left of the present stage. */
  remainingTime?: number;
  merchantGetInfo?: string;
  returnCode?: string;
  isGetGoods?: boolean;
  serviceType?: number;
  returnReason?: string;
  deliveryWay?: string;
  companyName?: string;
  expressNumber?: string;
  refundDes?: string;
  /** Joined by commas. */
  imgUrls?: string;
  goodsTotalAmount?: number;
  privilege?: number;
  amount?: number;
}

export interface RefundApplyItem {
  orderItemId: Id | undefined;
  returnAmount: number;
  quantity: number | undefined;
}

export interface RefundApplyRequest {
  orderId: string;
  /** A `GoodsState`. */
  goodsReceiveStatus: number;
  /** The order's, not the phone's. */
  channel: Id;
  /** The key of the reason. */
  reason: string | undefined;
  returnDesc: string;
  imgUrls: string;
  serviceType: number;
  /** 6: only the money goes back; 2: the goods too. */
  type: 2 | 6;
  merchantId: Id | undefined;
  items: RefundApplyItem[];
}

export interface CourierCompany {
  name?: string;
  code?: string;
  logoUrl1?: string;
}
