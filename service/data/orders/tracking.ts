// The way of an order and of its parcel, told from the statuses that it has had.
import { orderStatus } from "@app/services/order/OrderModel";
import { HOUR, now, timeText } from "../../clock";
import { inTurn } from "../../lists";
import { statusNameOf } from "./answer";
import { REFUNDED } from "./orders";
import { type Order, paidAt, timeOfStatus } from "./record";

const { WAIT_PAY, WAIT_SIGN, DONE_ORDER, DONE_CANCEL } = orderStatus;

/**
 * Names the event that brought a status about. A status that isn't here goes by statusNameOf
 * instead.
 */
const STEP_NAMES: Partial<Record<number, string>> = {
  [WAIT_PAY]: "提交订单",
  [WAIT_SIGN]: "卖家发货",
  [orderStatus.ON_SERVICE]: "门店开始服务",
  [orderStatus.WAIT_SING]: "车辆已到店",
  [orderStatus.WAIT_SIGN_CONTRACT]: "到店签到",
  [orderStatus.WAIT_GET_CAR]: "签订合同",
  [orderStatus.DONE_GET_CAR]: "商家交车",
  [DONE_CANCEL]: "订单取消",
  [REFUNDED]: "退款成功",
};

/** The newest first. */
export function stepsOf(order: Order) {
  // `place` counts from the oldest step, so names are settled before the list is reversed.
  const nameOf = (status: number, place: number) => {
    // The second step is the payment whatever status it led to, unless the order was cancelled
    // unpaid: paidAt is undefined then, and the step reads 订单取消.
    if (place === 1 && paidAt(order) !== undefined) return "支付成功";
    // Two equal statuses in a row mark a request for a refund. This goes before the table, which
    // would repeat the previous name.
    if (status === order.steps[place - 1]?.status) return "申请退款";
    return STEP_NAMES[status] ?? statusNameOf(status);
  };
  return order.steps
    .map(({ status, at }, place) => ({ desc: nameOf(status, place), time: timeText(at) }))
    .reverse();
}

export const COURIERS = [
  ["雁程速运", "YC"],
  ["翎箱快递", "LX"],
  ["帆羽速递", "FY"],
] as const;

/** Hours after the shipment, and what the courier reports then. */
const stationsTo = (city: string): [hours: number, report: string][] => [
  [0, "【佛山南海营业部】已揽收，网点电话：0757-86000123"],
  [0.05, "快件已从【佛山南海营业部】发出，下一站【华南转运中心】"],
  [6, `快件已到达【华南转运中心】，准备发往${city}`],
  [14, `快件已到达【${city}派送站】`],
  [21, "派件员 林师傅（19900000128）正在为您派送，请保持电话畅通"],
];

/** The courier's record with its newest trace first; none before the shipment. */
export function logisticsOf(order: Order) {
  const shipped = timeOfStatus(order, WAIT_SIGN);
  if (shipped === undefined) return null;
  const received = timeOfStatus(order, DONE_ORDER);
  const [shipperName, shipperCode] = inTurn(COURIERS, Number(order.id));
  // Ten hours after the shipment the stations at 0, 0.05 and 6 hours are kept, those at 14 and 21
  // are not. Once the order is received, that moment is the limit, so no station is reported after
  // the signature.
  const traces = stationsTo(order.orderExtendInfo?.deliveryInfo?.cityName ?? "广州市")
    .map(([hours, report]) => ({ at: shipped + hours * HOUR, report }))
    .filter(({ at }) => at <= (received ?? now()));
  // Pushed last because the list is still oldest first; the reversal below brings it to the top.
  if (received) traces.push({ at: received, report: `快件已签收，感谢使用${shipperName}` });
  // The waybill number is the courier's code, 73 and the order's id without its first two digits:
  // order 260100000001 with YC gives YC730100000001.
  return {
    orderId: order.id,
    shipperName,
    shipperCode,
    logisticCode: `${shipperCode}73${order.id.slice(2)}`,
    tracesInfos: traces
      .map(({ at, report }) => ({ acceptStation: report, acceptTime: timeText(at) }))
      .reverse(),
  };
}
