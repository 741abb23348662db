/*
 * Carries out what the order buttons stand for and owns the dialogs this needs. `press` maps an
 * operation type to a method and hands types it doesn't know to `onOther`. Methods that change an
 * order first check that it has a number, then ask through a popup or question; success ends in
 * `changed`, which shows a toast and informs the screen. Wording, payment details and cancel
 * reasons come from `manner`, so one class serves different kinds of orders.
 */
import { confirmReceipt, deleteOrder } from "@app/services/order/OrderApi";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import {
  conformrecive_submit,
  type OperationType,
  operations,
  oprate_check_canceldetail,
  orderStatus,
} from "@app/services/order/OrderModel";
import {
  getOrderComment,
  hasOrderNumber,
  type OrderComment,
  openRefunds,
} from "@app/services/order/OrderRouting";
import { openCashier } from "@app/services/order/openCashier";
import { checkReceiptGoodRefundStatus } from "@app/services/order/ReceiptRefundCheck";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { CustomAlert } from "@components/dialogs/CustomAlert";
import { givenText, HelperUtils, openScene } from "@globals";
import { listOf } from "@network/read";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { type BuyAgain, BuyAgainHint } from "./BuyAgainHint";
import { CancelReasonPopup } from "./CancelReasonPopup";
import { changing } from "./changing";
import type { OperationManner } from "./operationManners";

export interface OrderOperationsProps {
  manner: OperationManner;
  /** An order was cancelled, received or deleted, and the user is told. */
  onChanged?: () => void;
  /** The refund buttons, which each screen treats in its own way. */
  onOther?: (type: OperationType, order: OrderDetail) => void;
  /** The review draft that the screen was opened with. */
  orderData?: OrderComment | undefined;
}

const { PAY, CANCEL, BUY_AGAIN, LOGISTICS, CONFIRM_RECEIVED, COMMENT, DELETE } = operations;

const tell = (message: string) => showAlert({ title: "提示", message });

/** What the buttons of orders do, with the dialogs that takes. A screen holds one and calls `press` on it. */
export class OrderOperations extends Screen<OrderOperationsProps, { refunded?: string }> {
  /**
   * The order whose deposit is asked back; `refundPopup` receives it as a prop.
   */
  override state: { refunded?: string } = {};
  private readonly cancelPopup = createRef<CancelReasonPopup>();
  private readonly refundPopup = createRef<CancelReasonPopup>();
  private readonly question = createRef<CustomAlert>();
  private readonly hint = createRef<BuyAgain>();

  /** A tap on a button; a hasty one is ignored. */
  press = (type: OperationType, order: OrderDetail): void => {
    if (!HelperUtils.checkQuick()) return;
    // A question that an earlier tap still waits for would take the place of this one's.
    this.latest("receipt", Promise.resolve());
    // Built at the tap, with the operation types as keys. `refundCar` isn't in it, so a screen has
    // to call that method itself.
    const own: Partial<Record<OperationType, (order: OrderDetail) => void>> = {
      [PAY.type]: this.pay,
      [CANCEL.type]: this.cancel,
      [BUY_AGAIN.type]: this.buyAgain,
      [LOGISTICS.type]: this.follow,
      [CONFIRM_RECEIVED.type]: this.receive,
      [COMMENT.type]: this.review,
      [DELETE.type]: this.remove,
    };
    // Without an `onOther` an unknown type does nothing.
    if (own[type]) own[type](order);
    else this.props.onOther?.(type, order);
  };

  pay = (order: OrderDetail): void => {
    // An empty `id` falls through to `tradeCode`, as in `cancel`.
    const targetId = order.id || order.tradeCode;
    // The manner's payment fields are spread last, so a `targetId` among them would replace this
    // one.
    if (hasOrderNumber(targetId)) openCashier({ targetId, ...this.props.manner.payment(order) });
  };

  cancel = ({ id, tradeCode, status }: OrderDetail): void => {
    const orderId = id || tradeCode;
    // In this status the user is only told to contact customer service; the popup stays shut even
    // if the order has a number.
    if (status === orderStatus.WAIT_ARRIVAL) HelperUtils.alert("请联系客服");
    else if (hasOrderNumber(orderId)) this.cancelPopup.current?.open(undefined, orderId);
  };

  /** Asks for the deposit of a new car back. */
  refundCar = ({ id }: OrderDetail): void => {
    // The popup takes this id from props, so it is opened in the `setState` callback, after the
    // render that passes the id down. `cancelPopup` needs no such step because `open` gets its id
    // directly.
    if (hasOrderNumber(id)) this.setState({ refunded: id }, () => this.refundPopup.current?.open());
  };

  review = (order: OrderDetail): void => {
    const given = this.props.orderData;
    // A link may have brought the draft of another order.
    const orderData = given && given.orderId === order.id ? given : getOrderComment(order);
    // Without a draft for this order the page isn't opened.
    if (orderData) openScene("GoodsAssessDetail", { orderData });
  };

  remove = ({ id }: OrderDetail): void => {
    if (!hasOrderNumber(id)) return;
    const { deleteQuestion, deleted } = this.props.manner;
    // `changed` runs only if `changing` gives a truthy result, so a failed deletion neither shows
    // the success toast nor informs the screen.
    const submit = async () => (await changing(deleteOrder(id))) && this.changed(deleted);
    this.question.current?.showWithParams({ context: deleteQuestion, rightButtonTitle: "删除", submit });
  };

  private buyAgain = ({ items }: OrderDetail): void => {
    // Passes on the `skuId` of each item; an order without `items` opens no hint.
    if (items) this.hint.current?.toggleBuyAgain(listOf(items).map(({ skuId }) => skuId));
  };

  private follow = ({ id }: OrderDetail): void => {
    if (hasOrderNumber(id)) openScene("OrderFallow", { orderNum: id });
  };

  private receive = async (order: OrderDetail): Promise<void> => {
    const { id } = order;
    if (!hasOrderNumber(id)) return;
    // Shares the key "receipt" with the call in `press`, so a later tap takes over from a check
    // still under way.
    const checked = await this.latest("receipt", checkReceiptGoodRefundStatus(order));
    if (!checked) return;
    const { configs, refundData } = checked;
    // `changed` is handed over rather than called, so the manner decides when the screen hears of
    // the receipt.
    const submit = async () =>
      (await changing(confirmReceipt(id))) && this.props.manner.tellReceived(this.changed);
    // Refunds without an id are left out: ids 7, none and 9 give 7 and 9.
    const cancel = () =>
      openRefunds(
        id,
        listOf(refundData?.returnList).flatMap((refund) => refund.id ?? []),
      );
    // The order of the spreads matters. `configs` may replace the default button title, while
    // `submit` and `cancel` come last and are added only if the check names the matching
    // operation.
    this.question.current?.showWithParams({
      rightButtonTitle: "确认收货",
      ...configs,
      ...(configs.oprateId === conformrecive_submit && { submit }),
      ...(configs.cancelOprateId === oprate_check_canceldetail && { cancel }),
    });
  };

  /**
   * An arrow field, so it keeps its `this` when handed to `tellReceived`. Without a toast text the
   * screen is still informed.
   */
  private changed = (toast?: string): void => {
    if (toast) showToast(toast);
    this.props.onChanged?.();
  };

  private cancelEnded = (success: boolean, data: Record<string, unknown>) =>
    success ? this.changed("取消成功") : tell(this.props.manner.cancelFailed(data));

  /**
   * The service's own message is preferred; an empty or missing one gives way to the fixed text.
   */
  private refundEnded = (success: boolean, { msg }: Record<string, unknown>) =>
    success ? this.changed("申请成功") : tell(givenText(msg) || "申请退款失败，请过会重试！");

  /**
   * The dialogs are rendered from the start, whether or not they are open, so the refs are set by
   * the time a button is tapped.
   */
  override render() {
    return (
      <>
        <CancelReasonPopup
          ref={this.cancelPopup}
          {...this.props.manner.reasons}
          onCancel={this.cancelEnded}
        />
        <CancelReasonPopup
          ref={this.refundPopup}
          orderType="ncar_return_reason"
          orderTitle="申请退款"
          orderId={this.state.refunded}
          onCancel={this.refundEnded}
        />
        <CustomAlert ref={this.question} />
        <BuyAgainHint ref={this.hint} shoppingType={ShoppingType.CART} />
      </>
    );
  }
}
