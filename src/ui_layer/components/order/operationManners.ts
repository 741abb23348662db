/*
 * Gathers the wording and the payment data in which the order screens differ, so that shared order
 * operations can be written once and be handed one of these objects. `inDetail` is the base: the
 * other two spread it and override some fields, so a change to it also reaches them wherever they
 * don't.
 */
import { type CashierOrder, cashierTypeOf } from "@app/services/order/CashierOrder";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { OrderChannel } from "@app/services/order/OrderModel";
import { givenText, type Id } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import type { CancelReasonPopupProps } from "./CancelReasonPopup";

/** What the screens that operate on orders do and say each in its own way. */
export interface OperationManner {
  /** What goes to the cashier beside the order's number, or with another one in its place. */
  payment: (order: OrderDetail) => Omit<CashierOrder, "targetId"> & { targetId?: Id | undefined };
  reasons: Pick<CancelReasonPopupProps, "orderType" | "orderTitle">;
  cancelFailed: (data: Record<string, unknown>) => string;
  deleteQuestion: string;
  deleted: string;
  /**
   * An implementation may leave `goOn` uncalled, so nothing vital should hang on it.
   */
  tellReceived: (goOn: () => void) => void;
}

export const inDetail: OperationManner = {
  payment: (order) => ({
    fee: order.orderAmount,
    type: String(cashierTypeOf(order)),
    validTime: "24小时",
    tradeCode: order.tradeCode,
  }),
  reasons: { orderType: "life_service_cancel_reason" },
  // Ignores the service's data, as does the list, which inherits this.
  cancelFailed: () => "取消失败,请联系客服取消",
  deleteQuestion: "确定删除订单？",
  deleted: "删除成功",
  tellReceived(goOn) {
    showToast("确认收货成功！");
    goOn();
  },
};

export const inOlderCarDetail: OperationManner = {
  ...inDetail,
  // Passes the cashier type as it is, where `inDetail` makes a string of it.
  payment: (order) => ({ fee: order.prepaidAmount, type: cashierTypeOf(order), returnUrl: "" }),
  reasons: { orderType: "ncar_cancel_reason", orderTitle: "取消订单" },
  // The service's own message wins; the fixed text steps in when `givenText` yields nothing.
  cancelFailed: ({ msg }) => givenText(msg) || " 取消失败，请过会重试！",
};

export const inList: OperationManner = {
  ...inDetail,
  // A new car is charged its prepaid part: with 500 prepaid and 90000 in cash, the fee is 500.
  // Orders of other channels are charged `cashAmount`.
  payment: (order) => ({
    fee: order.mallType === OrderChannel.NEW_CAR ? order.prepaidAmount : order.cashAmount,
    type: cashierTypeOf(order),
    returnUrl: "",
  }),
  deleteQuestion: "确定删除订单?",
  deleted: "删除成功!",
  // Takes no `goOn`: the list shows an alert that has to be confirmed and does nothing further.
  tellReceived: () =>
    showAlert({
      title: "提示",
      message: "确认收货成功!",
      buttons: [{ text: "确定" }],
      dismissable: false,
    }),
};
