// The words that all order screens, and the local service, share. It imports nothing.

export const OrderChannel = { NEW_CAR: "1", CAR_LIFE: "2" } as const;

export const OrderType = {
  NEW_CAR_FLOOR_PRICE: 1,
  NEW_CAR_FIX_PRICE: 2,
  NEW_CAR_GROUP_BUY: 3,
  NEW_CAR_AUCTION: 4,
  NEW_CAR_RUSH_BUY: 5,
  NEW_CAR_DUO_BAO: 6,
  CAR_LIFE_ACTUAL_GOODS: 7,
  CAR_LIFE_WASH_CAR: 8,
  CAR_LIFE_MAINTAIN: 9,
  CAR_LIFE_SPRAY: 10,
  CAR_LIFE_INSURANCE: 11,
  CAR_LIFE_RENT: 12,
  CAR_LIFE_REPAIR: 13,
  CAR_LIFE_YEAR_CARD: 14,
  CAR_LIFE_COUPON: 16,
  CAR_LIFE_THIRD_COUPON: 17,
  CAR_LIFE_MESSAGE: 18,
  CAR_LIFE_GASOLINE_CARD: 19,
  CAR_LIFE_PUNISHMENT: 20,
  CAR_LIFE_GROUP_BUY: 21,
} as const;

/** Families of types. */
export const OrderSerial = {
  CAR_LIFE_SERVE_SERIAL: [8, 9, 10],
  CAR_LIFE_VIRTUAL_GOODS_SERIAL: [16, 17, 19, 20, 18],
  NEW_CAR: [4, 6, 2, 1, 3, 5],
} as const;

/** Whether a type or status is one of these, as a whole number: "7" is none. */
export const isOneOf = (codes: readonly number[], code: unknown): boolean =>
  typeof code === "number" && codes.includes(code);

/** The `type` of a maintenance order's line. */
export const MaintainLine = { GOODS: 1, LABOUR: 3 } as const;

/** The `paymentMethodId` of a maintenance that is the small package. */
export const SMALL_PACKAGE = 8;

export const orderStatus = {
  WAIT_PAY: 1,
  WAIT_CONFIRM_PAYMENT: 2,
  WAIT_DELIVERY: 30,
  WAIT_SIGN: 31,
  WAIT_ARRIVAL: 60,
  WAIT_SERVICE: 61,
  ON_SERVICE: 62,
  DONE_SERVICE: 63,
  WAIT_REFUND: 99,
  WAIT_DELIVER_CAR: 100,
  WAIT_SING: 101,
  WAIT_SIGN_CONTRACT: 102,
  WAIT_GET_CAR: 103,
  DONE_GET_CAR: 104,
  DONE_ORDER: 200,
  DONE_CANCEL: 201,
} as const;

/** In these the amount of an order is called due, not paid. */
export const UNPAID_STATUSES: readonly number[] = [1, 161, 201, 202, 203];

export const operations = {
  PAY: { type: 1, desc: "付款" },
  CANCEL: { type: 2, desc: "取消订单" },
  REFUND: { type: 3, desc: "申请退款" },
  CONFIRM_SERVICE: { type: 4, desc: "确认服务" },
  CONFIRM_RECEIVED: { type: 5, desc: "确认收货" },
  LOGISTICS: { type: 6, desc: "查看物流" },
  RETURN_GOODS: { type: 7, desc: "申请售后" },
  COMMENT: { type: 8, desc: "评价晒单" },
  DELETE: { type: 9, desc: "删除订单" },
  BUY_AGAIN: { type: 10, desc: "再次购买" },
  REFUND_DETAIL: { type: 11, desc: "查看退款" },
} as const;
export type Operation = (typeof operations)[keyof typeof operations];
export type OperationType = Operation["type"];

/** Buttons from left to right: their texts with their codes. */
export type OperationSet = Map<string, OperationType>;

/** The event that tells of a changed order. */
export const OrderDeviceEventKey = "OrderDeviceEventKey";

// What the buttons of the order's dialogs do.
/** @public */
export const confirmserve_submit = "confirmserve_submit";
export const conformrecive_submit = "conformrecive_submit";
/** @public */
export const confirmdelete_submit = "confirmdelete_submit";
export const pay_time_end = "pay_time_end";
export const oprate_check_canceldetail = "check_refund_detail";
export const oprate_Iknown = "cancel_action";

type Family = "newCar" | "service" | "goods" | "virtual" | "yearCard" | "other";
type OperationTable = Record<Family, Partial<Record<number, readonly Operation[]>>>;

const { PAY, CANCEL, REFUND, CONFIRM_RECEIVED, LOGISTICS, COMMENT, BUY_AGAIN } = operations;
const { WAIT_PAY, WAIT_CONFIRM_PAYMENT, WAIT_DELIVERY, WAIT_SIGN, DONE_ORDER, DONE_CANCEL } = orderStatus;

const PLAIN_ROW = { [WAIT_PAY]: [PAY], [DONE_ORDER]: [COMMENT] };
const IN_LIST: OperationTable = {
  newCar: PLAIN_ROW,
  service: PLAIN_ROW,
  virtual: PLAIN_ROW,
  yearCard: PLAIN_ROW,
  goods: {
    [WAIT_PAY]: [CANCEL, PAY],
    [WAIT_DELIVERY]: [BUY_AGAIN],
    [WAIT_SIGN]: [BUY_AGAIN, LOGISTICS, CONFIRM_RECEIVED],
    [DONE_ORDER]: [LOGISTICS, COMMENT, BUY_AGAIN],
    [DONE_CANCEL]: [BUY_AGAIN],
  },
  other: { [WAIT_PAY]: [PAY] },
};

const PLAIN_DETAIL = { [WAIT_PAY]: [CANCEL, PAY], [DONE_ORDER]: [COMMENT] };
const IN_DETAIL: OperationTable = {
  newCar: { ...PLAIN_DETAIL, [WAIT_CONFIRM_PAYMENT]: [REFUND] },
  service: PLAIN_DETAIL,
  virtual: PLAIN_DETAIL,
  yearCard: PLAIN_DETAIL,
  goods: { ...IN_LIST.goods, [WAIT_SIGN]: [LOGISTICS, CONFIRM_RECEIVED], [DONE_ORDER]: [BUY_AGAIN] },
  other: IN_LIST.other,
};

function familyOf(channel: unknown, type: unknown): Family | undefined {
  if (channel === OrderChannel.NEW_CAR) return "newCar";
  if (channel !== OrderChannel.CAR_LIFE) return undefined;
  if (isOneOf(OrderSerial.CAR_LIFE_VIRTUAL_GOODS_SERIAL, type)) return "virtual";
  if (isOneOf(OrderSerial.CAR_LIFE_SERVE_SERIAL, type)) return "service";
  if (type === OrderType.CAR_LIFE_ACTUAL_GOODS) return "goods";
  return type === OrderType.CAR_LIFE_YEAR_CARD ? "yearCard" : "other";
}

export const getButtons = (list?: readonly Operation[] | null): OperationSet | null =>
  list?.length ? new Map(list.map(({ desc, type }) => [desc, type])) : null;

const offeredBy =
  (table: OperationTable) =>
  (channel: unknown, type: unknown, status: unknown): OperationSet => {
    const family = familyOf(channel, type);
    return getButtons(family && typeof status === "number" ? table[family][status] : null) ?? new Map();
  };

/** What a row of the order list offers. Each answer is a new set. */
export const orderListOperateMirror = offeredBy(IN_LIST);
/** What the bar of a detail screen offers. Each answer is a new set, which the screen may change. */
export const orderDetailOperateMirror = offeredBy(IN_DETAIL);

export const haveDeleteOprate = (_channel: unknown, _type: unknown, status: unknown): boolean =>
  status === DONE_ORDER || status === DONE_CANCEL;
