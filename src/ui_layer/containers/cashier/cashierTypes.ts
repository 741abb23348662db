import {
  backToAuction,
  goToBid,
  leaveDeposit,
  refreshAuctions,
  viewAuctions,
} from "@app/services/order/auctionWays";
import { type CashierOrder, CashierType, returnUrl } from "@app/services/order/CashierOrder";
import { OrderType } from "@app/services/order/OrderModel";
import { amountOf, openScene } from "@globals";
import { clock } from "@platform/clock";
import type { PaymentOutcome } from "@platform/native/PaymentLauncher";
import { beginRecharge, fromCoins, type RechargeCashier } from "./coinOutcome";
import {
  fromItsAuction,
  fromItsGroup,
  fromItsInquiry,
  fromItsOrder,
  fromNobody,
  type OutcomeQuestion,
} from "./paymentOutcome";

export const CASHIER_TITLE = "vu收银台";

/** For a scene opened without an order. */
export const DEFAULT_ORDER: CashierOrder = {
  targetId: "",
  fee: 669000,
  type: "",
  returnUrl,
  shoppingType: "",
};

/** Opens what follows a screen that has just closed itself. */
export const afterClosing = (open: () => void): void => void clock.after(100, open);

/** What follows a payment of one type. Unless its caller is told, that is the result page. */
export interface CashierKind {
  /** Asks the service what came of the payment, when the payment app hasn't told. */
  askOutcome?: OutcomeQuestion;
  /** He is handed over to the payment app, whose word `cashier` will know. */
  begins?: (order: CashierOrder, cashier: RechargeCashier) => void;
  /** What the caller is told of a payment, in place of the result page. */
  tellsPaid?: [] | [true];
  /** A web page's order gets the result page all the same. */
  resultForPages?: true;
  /** The caller is told `false` of a failure, in place of the result page. */
  tellsFailure?: true;
  /** The caller is told however the cashier ends, also when the user leaves it. */
  tellsAlways?: true;
  /** A failure is counted like leaving. */
  countsFailure?: true;
  afterLeaving?: (order: CashierOrder) => void;

  /** The result page's lines after a payment. Without them it has none after a failure either. */
  paidLines?: string[];
  /** The buttons' texts, where they are not the usual ones. */
  viewText?: string;
  exitText?: string;
  viewFailedText?: string;
  /** Where the view button leads, once the result page has closed. */
  view?: (order: CashierOrder) => void;
  /** After a payment the result page gives way to that at once. */
  skipsResult?: true;
  /** In place of going home, and of going back. False: the page just closes. */
  exit?: (order: CashierOrder) => boolean;
  back?: (order: CashierOrder) => boolean;
  /** The payment has gone through after the user had left the cashier. */
  paidLate?: () => void;
  /** Its caller is told of that, too, as it would sell the same again. */
  tellsLate?: true;
}

type DetailScene =
  | "CarOrderDetail"
  | "CarLifeGoodsOrderDetail"
  | "CarLifeVitualGoodsOrderDetail"
  | "CarLifeVitualCouponOrderDetail"
  | "OrderDetailServer";
const detail =
  (key: DetailScene, more = {}) =>
  ({ targetId }: CashierOrder) =>
    afterClosing(() => openScene(key, { orderNum: targetId, ...more }));

const carDetail = detail("CarOrderDetail");
const goodsDetail = detail("CarLifeGoodsOrderDetail");
const virtualDetail = detail("CarLifeVitualGoodsOrderDetail");
const byShoppingType: Partial<Record<number, typeof goodsDetail>> = {
  9: detail("CarLifeVitualCouponOrderDetail"),
  10: virtualDetail,
};

const WILL_CALL = "支付成功，请耐心等待客服联系！";
const atAStore = { paidLines: ["支付成功，请尽快到店服务哦！"], view: detail("OrderDetailServer") };
const viewing = (text: string) => ({ viewText: text, viewFailedText: text });

const usual = {
  ...viewing("查看订单"),
  exitText: "回到首页",
  view: virtualDetail,
  askOutcome: fromItsOrder,
};

const T = OrderType;
const KINDS: Partial<Record<number, CashierKind>> = {
  0: { paidLines: [WILL_CALL] },
  [CashierType.INQUIRY_DEPOSIT]: {
    tellsPaid: [],
    tellsFailure: true,
    tellsAlways: true,
    skipsResult: true,
    askOutcome: fromItsInquiry,
    ...viewing("查看询价单"),
    paidLines: ["您的询价已发出，请耐心等待商家报价！"],
    view: () => afterClosing(() => openScene("MyInquiryListReact")),
  },
  [T.NEW_CAR_FIX_PRICE]: { paidLines: [WILL_CALL], view: carDetail },
  [T.NEW_CAR_GROUP_BUY]: {
    tellsPaid: [true],
    skipsResult: true,
    paidLines: [],
    viewText: "",
    exitText: "",
    viewFailedText: "查看团购单",
    view: () => afterClosing(() => openScene("MyGroupPurchaseList", { initialIndex: 0 })),
  },
  [T.NEW_CAR_AUCTION]: {
    afterLeaving: leaveDeposit,
    view: viewAuctions,
    exit: goToBid,
    back: backToAuction,
    paidLate: refreshAuctions,
    askOutcome: fromItsAuction,
    ...viewing("我的竞拍"),
    exitText: "去出价",
    paidLines: ["保证金支付成功，请尽快出价！"],
  },
  [T.NEW_CAR_RUSH_BUY]: { paidLines: [WILL_CALL], view: carDetail },
  [T.NEW_CAR_DUO_BAO]: {
    viewText: "查看夺宝号码",
    viewFailedText: "",
    view: () => afterClosing(() => openScene("MyDuoBaoRecord")),
    paidLines: ["恭喜您，参与成功！", "请耐心等待系统为您揭晓夺宝结果。"],
  },
  [T.CAR_LIFE_ACTUAL_GOODS]: {
    paidLines: ["支付成功，请耐心等待商家发货！"],
    view: (order) => (byShoppingType[Number(order.shoppingType)] ?? goodsDetail)(order),
  },
  [T.CAR_LIFE_WASH_CAR]: atAStore,
  [T.CAR_LIFE_MAINTAIN]: {
    ...atAStore,
    view: detail("OrderDetailServer", { orderType: T.CAR_LIFE_MAINTAIN }),
  },
  [T.CAR_LIFE_SPRAY]: atAStore,
  [T.CAR_LIFE_YEAR_CARD]: { paidLines: ["支付成功！"], view: goodsDetail, tellsLate: true },
  [CashierType.COIN_RECHARGE]: {
    tellsPaid: [true],
    tellsFailure: true,
    countsFailure: true,
    tellsLate: true,
    askOutcome: fromCoins,
    begins: beginRecharge,
    ...viewing("查看vu币"),
    paidLines: ["支付成功！"],
    view: () => afterClosing(() => openScene("YJCoinManager")),
  },
  [T.CAR_LIFE_GROUP_BUY]: {
    tellsPaid: [],
    resultForPages: true,
    askOutcome: fromItsGroup,
    ...viewing("查看团购单"),
    paidLines: [WILL_CALL, "恭喜您支付成功！"],
    view: detail("CarLifeGoodsOrderDetail", { isGroupPurchase: true }),
  },
  // A web page's own fee: only its service knows.
  22: { view: () => afterClosing(() => openScene("MyCarOrderPage")), askOutcome: fromNobody },
  [CashierType.FLOOR_PRICE_ORDER]: { view: carDetail },
};

export const kindOf = ({ type }: CashierOrder) => ({ ...usual, ...KINDS[amountOf(type) ?? Number.NaN] });

/** A refused or lost answer tells nothing. */
export const whatCameOf = (order: CashierOrder): Promise<PaymentOutcome> =>
  kindOf(order)
    .askOutcome(order)
    .catch(() => "unknown");
