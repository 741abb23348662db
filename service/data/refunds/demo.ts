// The demo user's refunds: one in every status.
import { ServiceType } from "@app/services/order/RefundModel";
import { HOUR, now } from "../../clock";
import { demoOrder } from "../orders/demo";
import { inStatus, type Refund, refundLine, Status } from "./record";

/**
 * The eleven rows below take the ids 730001 to 730011.
 */
export const FIRST_ID = 730_001;

const { RETURN_GOODS, REFUND_ONLY } = ServiceType;
const waybill = { companyName: "雁程速运", expressNumber: "YC4402918837561" };

/**
 * A function, so that the orders are fetched when demoRefunds runs and not on import. Rows that
 * name the same order share one object within a call.
 */
const refundedOrders = () => ({
  returnedGoods: demoOrder("returnedGoods"),
  disputedGoods: demoOrder("disputedGoods"),
  refundedWash: demoOrder("refundedWash"),
});

/**
 * `places` count from 0, and two of them make one refund with two lines.
 */
type Row = [
  status: Status,
  order: keyof ReturnType<typeof refundedOrders>,
  places: number[],
  serviceType: number,
  reason: string,
  refundDes: string,
];

/** Newest first; ids follow this order. `places` are those of the order's lines. */
const TABLE: Row[] = [
  [
    Status.WITH_SHOP,
    "returnedGoods",
    [0],
    RETURN_GOODS,
    "商品有质量问题",
    "夜间画面有条纹，重启后依然存在。",
  ],
  [Status.TO_SEND_BACK, "returnedGoods", [1], RETURN_GOODS, "买错了或买多了", "尺寸买错了，还没有拆封。"],
  [Status.REFUSED, "disputedGoods", [0], RETURN_GOODS, "商品与描述不符", "实物颜色和图片差别很大。"],
  [Status.ON_ITS_WAY, "returnedGoods", [2, 3], RETURN_GOODS, "不想要了", ""],
  [Status.IN_ARBITRATION, "disputedGoods", [1], REFUND_ONLY, "商品有质量问题", "收到时瓶身已经破损。"],
  [Status.WITH_SHOP_AGAIN, "disputedGoods", [2], REFUND_ONLY, "商品有质量问题", "磁力很弱，颠簸时会掉。"],
  [Status.REFUSED_AGAIN, "disputedGoods", [3], RETURN_GOODS, "不想要了", ""],
  [Status.BEING_PAID, "returnedGoods", [4], REFUND_ONLY, "商品有质量问题", "桶盖渗漏，少了将近一半。"],
  [Status.WITHDRAWN, "returnedGoods", [5], RETURN_GOODS, "不想要了", ""],
  [Status.CLOSED, "disputedGoods", [4], RETURN_GOODS, "买错了或买多了", ""],
  [Status.PAID, "refundedWash", [0], REFUND_ONLY, "其他原因", "临时出差，去不了门店。"],
];

/**
 * Times are reckoned back from the moment of the call. The application was made place² × 2.3 + 1
 * hours ago: 1 hour for the first row, 231 for the last. That is never later than `since`, so no
 * status begins before its refund was asked for.
 */
export function demoRefunds(): Refund[] {
  const orders = refundedOrders();
  return TABLE.map(([status, name, places, serviceType, reason, refundDes], place) => {
    const order = orders[name];
    // A place that the order doesn't have is passed over silently, and the lines keep the order's
    // own sequence.
    const items = order.items.filter((_, at) => places.includes(at));
    // One hour further back for each row. BEING_PAID, the eighth, began 8 hours ago and lasts half
    // a minute by itself, so it would be long overdue; the 60 hours granted below leave it 52.
    const since = now() - (place + 1) * HOUR;
    // The first line's own picture serves as the buyer's photo, for reasons that begin with 商品
    // only.
    const photo = items[0]?.itemExtendinfo?.snapshootInfo?.imgUrl ?? "";
    return {
      status,
      since,
      // They stay as they are for two days at least, for whoever comes to look.
      dueAt: Math.max(inStatus(status, since).dueAt, since + 60 * HOUR),
      id: FIRST_ID + place,
      order,
      lines: items.map((line) => refundLine(line, line.quantity, serviceType)),
      appliedAt: now() - (place * place * 2.3 + 1) * HOUR,
      serviceType,
      isGetGoods: name !== "refundedWash",
      reason,
      refundDes,
      imgUrls: reason.startsWith("商品") ? photo : "",
      ...((status === Status.ON_ITS_WAY || status === Status.REFUSED_AGAIN) && { waybill }),
    };
  });
}
