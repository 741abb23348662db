import { askReasons, cancelAppointment, cancelOrder, refundNewCar } from "@app/services/order/OrderApi";
import type { CancelReason } from "@app/services/order/OrderDetail";
import { hasOrderNumber } from "@app/services/order/OrderRouting";
import { givenList, HelperUtils, type Id, isRecord } from "@globals";
import { type ApiEnvelope, isDone, messageOf } from "@network/envelope";
import { alertRefusal, toastRefusal } from "@network/refusals";
import { Screen } from "@platform/Screen";
import { isSecondTap } from "@platform/view/doubleTap";
import { createRef } from "react";
import { ReasonDialogFrame } from "./ReasonDialogFrame";

const APPOINTMENT = "cancel_annualcar_appoint_reason";
const CAR_REFUND = "ncar_return_reason";

const isEmpty = ({ data }: ApiEnvelope) => data === false || (Array.isArray(data) && data.length === 0);

export interface CancelReasonPopupProps {
  /** Names the list of reasons, and with it what "确定" does. */
  orderType: "life_service_cancel_reason" | "ncar_cancel_reason" | typeof CAR_REFUND | typeof APPOINTMENT;
  /** The order of a refund, and of a cancellation that `open` has named none for. */
  orderId?: Id | undefined;
  orderTitle?: string | undefined;
  /** Hears how it went, with the answer's data, also when the screen has closed meanwhile. */
  onCancel: (success: boolean, data: Record<string, unknown>) => void;
  /** Runs first when an appointment was cancelled. */
  onCancelFun?: () => void;
}

/** Cancels an order or an appointment, or asks for a car's deposit back, with a reason of the service's list. */
export class CancelReasonPopup extends Screen<CancelReasonPopupProps, { reasons: CancelReason[] }> {
  override state: { reasons: CancelReason[] } = { reasons: [] };
  private readonly frame = createRef<ReasonDialogFrame>();
  private openedFor: { info: Id | undefined; orderId: Id | undefined } = {
    info: undefined,
    orderId: undefined,
  };

  /** `info` is the id of an appointment. The dialog comes up once the reasons are there. */
  open = async (info?: Id, orderId?: Id): Promise<void> => {
    this.openedFor = { info, orderId };
    if (this.state.reasons.length > 0) return this.frame.current?.open();
    if (!isSecondTap()) await this.askAndOpen();
  };

  private async askAndOpen() {
    const answer = await this.latest("reasons", askReasons(this.props.orderType));
    const reasons = isDone(answer) ? givenList(answer.data) : [];
    if (reasons.length > 0) this.setState({ reasons }, () => this.frame.current?.open());
    else this.tellFailure(answer);
  }

  private tellFailure(answer: ApiEnvelope): void {
    const what = this.props.orderType === CAR_REFUND ? "申请退款" : "取消";
    toastRefusal(answer, ` ${what}失败，请过会重试！`);
  }

  private get request() {
    const { orderType, orderId } = this.props;
    if (orderType === APPOINTMENT) return { target: this.openedFor.info, send: cancelAppointment };
    if (orderType === CAR_REFUND) return { target: orderId, send: refundNewCar };
    return { target: this.openedFor.orderId || orderId, send: cancelOrder };
  }

  private target = () => [this.request.target];

  private confirm = this.onceFor(this.target, async (reason: CancelReason) => {
    const { orderType, onCancel, onCancelFun } = this.props;
    const { target, send } = this.request;
    if (!HelperUtils.checkQuick() || !hasOrderNumber(target)) return;
    const answer = await send(target, reason);
    const success = isDone(answer);
    // It was not refused: he has to sign in, or nobody knows.
    if (!success && (answer.notice || !messageOf(answer))) return alertRefusal(answer);
    if (success && orderType === APPOINTMENT) onCancelFun?.();
    if (!success && orderType === CAR_REFUND && isEmpty(answer)) this.tellFailure(answer);
    onCancel(success, isRecord(answer.data) ? answer.data : {});
  });

  override render() {
    const { orderTitle = "请选择取消订单的理由" } = this.props;
    return (
      <ReasonDialogFrame
        ref={this.frame}
        title={orderTitle}
        reasons={this.state.reasons}
        commit={this.confirm}
      />
    );
  }
}
