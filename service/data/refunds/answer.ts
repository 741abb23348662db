// A refund as the app is told it.
import type { RefundDetail, RefundRecord, RefundSummary } from "@app/services/order/RefundModel";
import { now, timeText } from "../../clock";
import { sumOf } from "../../money";
import { MEANINGS, type Refund, Status } from "./record";

function recordOf({ id, order, status, lines }: Refund): RefundRecord {
  // The two skipped places are the stage and the duration, which the app isn't told here.
  const [statusDes, , , description] = MEANINGS[status];
  return {
    returnId: id,
    orderId: order.id,
    orderType: order.type,
    returnStatus: status,
    statusDes,
    merchantName: order.merchant.name,
    description,
    returnGoodsInfos: lines.map(({ line: { skuName, salePrice, itemExtendinfo }, quantity }) => ({
      skuName,
      goodsAttr: JSON.stringify(itemExtendinfo?.snapshootInfo?.attrs ?? {}),
      goodsImgUrl: itemExtendinfo?.snapshootInfo?.imgUrl,
      salePrice,
      quantity,
    })),
  };
}

/**
 * `total` counts pieces, not lines: two lines of 1 and 3 pieces give 4.
 */
export const summaryOf = (refund: Refund): RefundSummary => ({
  ...recordOf(refund),
  applyTime: timeText(refund.appliedAt),
  total: refund.lines.reduce((sum, { quantity }) => sum + quantity, 0),
});

/**
 * While the goods are to be sent back, the address takes the place of any word on freight.
 */
function noteOn({ status, order }: Refund, freight: number): string {
  if (status === Status.TO_SEND_BACK) {
    return `退货地址：佛山市南海区桂城街道环岛北路18号 ${order.merchant.name}售后仓 0757-86000456`;
  }
  return freight > 0 ? `退款金额含运费${freight.toFixed(2)}元` : "";
}

/**
 * `privilege` is the part of the price that doesn't come back because it was never paid. Goods of
 * 100 that were paid with 90, and 5 of freight refunded, give an amount of 95 and a privilege of
 * 100 + 5 - 95 = 10. The amount already includes the freight, so the freight is added on the other
 * side too.
 */
export function refundDetailOf(refund: Refund): RefundDetail {
  const { id, lines, dueAt, waybill, isGetGoods, serviceType, reason, refundDes, imgUrls } = refund;
  const goodsTotalAmount = sumOf(lines.map(({ line, quantity }) => line.salePrice * quantity));
  const amount = sumOf(lines.map((line) => line.amount));
  const freight = sumOf(lines.map((line) => line.freight));
  // A refund that is over has a dueAt of Infinity, which is told as 0. The delivery fields are
  // absent until there is a waybill.
  return {
    ...recordOf(refund),
    remainingTime: Number.isFinite(dueAt) ? dueAt - now() : 0,
    merchantGetInfo: noteOn(refund, freight),
    returnCode: `TH260${id}`,
    isGetGoods,
    serviceType,
    returnReason: reason,
    ...(waybill && { deliveryWay: "快递", ...waybill }),
    refundDes,
    imgUrls,
    goodsTotalAmount,
    privilege: Math.max(0, sumOf([goodsTotalAmount, freight, -amount])),
    amount,
  };
}
