import type { CancelReason } from "@app/services/order/OrderDetail";
import type { ReasonDialogFrame } from "@components/order/ReasonDialogFrame";
import { givenList, type Id } from "@globals";
import { isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { Sending } from "@platform/Sending";
import { isSecondTap } from "@platform/view/doubleTap";
import { createRef } from "react";
import { askWithdrawReasons, withdrawRefund } from "../refundApi";
import { tellRefusal } from "../tellRefusal";
import { WithdrawReasonPopup } from "./WithdrawReasonPopup";

interface WithdrawalProps {
  /** Told when the reasons can't be had and the service says nothing itself. */
  noReasons?: string;
  /** The refund was withdrawn. Until what it returns is through, the refund can't be withdrawn again. */
  onChanged: () => unknown;
}

/** Withdraws a refund, for a reason of the service's list. Used through a reference. */
export class Withdrawal extends Screen<WithdrawalProps, { reasons: CancelReason[] }> {
  override state: { reasons: CancelReason[] } = { reasons: [] };
  private readonly popup = createRef<ReasonDialogFrame>();
  private returnId: Id | undefined;
  private readonly withdrawing = new Sending();

  /** Answers whether any came. */
  getCancelApplyReasons = async (): Promise<boolean> => {
    const answer = await this.answer(askWithdrawReasons());
    if (!isSuccess(answer) || !Array.isArray(answer.data)) {
      tellRefusal(answer, this.props.noReasons);
      return false;
    }
    const reasons = givenList(answer.data);
    this.setState({ reasons });
    return reasons.length > 0;
  };

  cancelApplyBtnPress = async (returnId: Id): Promise<void> => {
    if (isSecondTap() || this.withdrawing.isAbout([returnId])) return;
    this.returnId = returnId;
    const hasReasons = this.state.reasons.length > 0 || this.getCancelApplyReasons();
    if (await this.unlessReplaced(Promise.resolve(hasReasons))) this.popup.current?.open(0);
  };

  private slecteCancelApplyReason = (reason: CancelReason) => {
    const { returnId } = this;
    this.returnId = undefined;
    if (returnId === undefined) return;
    const withdraw = async () => (await withdrawRefund(returnId, reason)) && this.props.onChanged();
    this.withdrawing.run(withdraw, [returnId]);
  };

  override render() {
    return (
      <WithdrawReasonPopup
        frame={this.popup}
        touchTextArr={this.state.reasons}
        surePress={this.slecteCancelApplyReason}
      />
    );
  }
}
