/*
 * Turns the name of a list into numbered reasons, with keys counting from "1" in the order
 * written, so moving an entry changes the keys after it. A list of undefined gives an empty array.
 */
import type { CancelReason } from "@app/services/order/OrderDetail";

const REASONS: Partial<Record<string, readonly string[]>> = {
  life_service_cancel_reason: ["不想买了", "买错了，重新下单", "信息填写有误", "价格不合适", "其他原因"],
  ncar_cancel_reason: ["暂时不买车了", "想换一款车型", "价格不合适", "提车不方便", "其他原因"],
  ncar_return_reason: ["暂时不买车了", "贷款没有获批", "没有上牌指标", "提车时间太久", "其他原因"],
  cancel_annualcar_appoint_reason: ["行程有变", "想换一个时间", "想换一家门店", "其他原因"],
  life_refund_reason: [
    "不想要了",
    "买错了或买多了",
    "商品与描述不符",
    "商品有质量问题",
    "商家迟迟未发货",
    "其他原因",
  ],
  cancel_refund: ["已和商家协商解决", "不想退了", "申请信息填写有误", "其他原因"],
};

/** The reasons of one list, for cancelling and for sending back. */
export const reasonsFor = (list: unknown): CancelReason[] =>
  (REASONS[String(list)] ?? []).map((value, place) => ({ key: String(place + 1), value }));
