// The demo user's orders: one for every detail screen and every set of buttons.
import { OrderType, orderStatus } from "@app/services/order/OrderModel";
import { HOUR, MINUTE, now } from "../../clock";
import { demoServiceOrder } from "../cards/demo";
import * as bought from "./demoDrafts";
import { type Order, type OrderDraft, orderFrom, orderIdOf, placedAt } from "./record";

const T = OrderType;
const { goodsOrder, groupOrder, carOrder } = bought;

/** The order's age in hours, what was bought, and the statuses that followed on its placing. */
type Row = readonly [hours: number, draft: () => OrderDraft, ...statuses: number[]];

/** Ids follow the order of this table: add at its end only. */
const TABLE = {
  unpaidGoods: [0.2, () => goodsOrder("dashcam", { discountAmount: 20 })],
  shippedGoods: [
    40,
    () =>
      goodsOrder("engine-oil wiper wiper air-filter", {
        remark: "工作日白天不在家，请放在小区门口的快递柜。",
      }),
    30,
    31,
  ],
  paidGoods: [3, () => goodsOrder("floor-mat perfume", { discountAmount: 15 }), 30],
  receivedGoods: [120, () => goodsOrder("seat-cover neck-pillow vacuum"), 30, 31, 200],
  reviewedGoods: [600, () => goodsOrder("car-charger", { freight: 8 }), 30, 31, 200],
  cancelledGoods: [200, () => goodsOrder("vacuum"), 201],
  groupedFirst: [1, () => goodsOrder("coolant coolant", { freight: 8 })],
  groupedSecond: [1, () => goodsOrder("inflator sunshade")],
  unpaidWash: [2, () => bought.washOrder(2)],
  doneWash: [170, () => bought.washOrder(-6), 60, 62, 200],
  maintenance: [20, () => bought.maintenanceOrder(1), 60],
  spray: [70, () => bought.sprayOrder(3), 60],
  ticket: [96, bought.ticketOrder, 30, 200],
  coupon: [50, () => bought.couponOrder(T.CAR_LIFE_COUPON, "film-coating"), 60],
  thirdCoupon: [300, () => bought.couponOrder(T.CAR_LIFE_THIRD_COUPON, "tyre-fitting"), 60],
  fuelCard: [400, bought.fuelCardOrder, 30, 200],
  yearCard: [2000, bought.yearCardOrder, 200],
  fines: [60, bought.finesOrder, 30],
  unpaidCar: [5, () => carOrder(T.NEW_CAR_FLOOR_PRICE, 30202, "远山蓝")],
  carOnLoan: [80, () => carOrder(T.NEW_CAR_FIX_PRICE, 39401, "松林绿", true), 99],
  bookedCar: [260, () => carOrder(T.NEW_CAR_FIX_PRICE, 30402, "珍珠白"), 100, 101],
  deliveredCar: [4000, () => carOrder(T.NEW_CAR_FIX_PRICE, 30102, "珍珠白"), 100, 101, 102, 103, 104, 200],
  groupPurchase: [150, () => groupOrder("jump-starter", T.CAR_LIFE_ACTUAL_GOODS), 30, 31, 200],
  returnedGoods: [
    330,
    () => goodsOrder("dashcam wiper brake-pads spark-plugs coolant tool-kit", { discountAmount: 50 }),
    30,
    31,
    200,
  ],
  disputedGoods: [420, () => goodsOrder("floor-mat perfume phone-mount inflator neck-pillow"), 30, 31, 200],
  refundedWash: [280, () => bought.washOrder(-9), 60, 203],
  cardService: [700, () => demoServiceOrder("served"), 60, 63],
  pastCardService: [5000, () => demoServiceOrder("past"), 60, 63, 200],
  unpaidGroup: [0.5, () => groupOrder("floor-mat")],
  waitingGroup: [4, () => groupOrder("sponge-set"), 30],
  failedGroup: [26, () => groupOrder("wash-gun"), 30],
  cancelledGroup: [90, () => groupOrder("tool-kit"), 201],
  refundedGroup: [500, () => groupOrder("coolant"), 30, 203],
  groupCar: [2, () => bought.groupCarOrder(30201), 100],
  wonCar: [5.8, bought.wonCarOrder, 100],
  helpedGoods: [226, () => goodsOrder("wax", { discountAmount: 79 }), 30, 31, 200],
  helpedWipers: [108, () => goodsOrder("wiper", { discountAmount: 79 }), 30, 31, 200],
  helpedCover: [160, () => goodsOrder("seat-cover", { discountAmount: 448.1 }), 30, 31, 200],
} as const satisfies Record<string, Row>;

/**
 * The id comes from the row's place counted from 1, so `unpaidGoods` is number 1 and
 * `shippedGoods` number 2. A row put in between would shift the ids of all rows after it.
 */
export const demoOrderId = (name: keyof typeof TABLE): string =>
  orderIdOf(Object.keys(TABLE).indexOf(name) + 1);

/**
 * Builds the order by the usual `orderFrom`, then writes its past into it directly. `moveOrder`
 * isn't used, so no callbacks run for these statuses.
 */
function orderOf([hours, draft, ...statuses]: Row, place: number): Order {
  const at = now() - hours * HOUR;
  // A full day to pay, whatever the draft says: an unpaid order several hours old, such as
  // `unpaidCar` at 5, can then still be paid.
  const order = orderFrom({ ...draft(), payWithinMs: 24 * HOUR }, place + 1, at);
  // The steps lie a quarter of the order's age apart, a day at most. At 40 hours the pace is 10
  // hours; at 120 it is 24, not 30.
  const pace = Math.min(hours / 4, 24) * HOUR;
  // The first status follows 90 seconds after the placing, the next ones at the pace. A fifth
  // status on an order younger than 96 hours would land 90 seconds in the future.
  order.steps.push(...statuses.map((status, step) => ({ status, at: at + 90_000 + step * pace })));
  // The last status listed is the present one; a row without any is still waiting for its payment.
  order.status = statuses.at(-1) ?? orderStatus.WAIT_PAY;
  // The paid ones stay as they are, for whoever comes to look.
  order.onHold = statuses.length > 0;
  order.reviewed = order.id === demoOrderId("reviewedGoods");
  // Takes a trade code made from the id of `groupedFirst` instead of its own, as orders under one
  // code are paid together.
  if (order.id === demoOrderId("groupedSecond")) order.tradeCode = `T${demoOrderId("groupedFirst")}`;
  return order;
}

/**
 * Builds a new order at each call, dated from that call's clock. It is not the object in the
 * user's book, so changes to it don't show there.
 */
export const demoOrder = (name: keyof typeof TABLE): Order =>
  orderOf(TABLE[name], Object.keys(TABLE).indexOf(name));

/**
 * Newest first. Each row reads the clock for itself, so two rows of equal age can differ by
 * milliseconds; rounding to minutes makes them equal, and the stable sort then keeps them in table
 * order.
 */
export const demoOrders = (): Order[] =>
  Object.values<Row>(TABLE)
    .map(orderOf)
    .sort((one, other) => Math.round((placedAt(other) - placedAt(one)) / MINUTE));
