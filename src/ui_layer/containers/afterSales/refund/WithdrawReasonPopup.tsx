/*
 * Puts the reasons for a withdrawal into the shared reason dialog and hands the chosen one to
 * surePress.
 */
import type { CancelReason } from "@app/services/order/OrderDetail";
import { ReasonDialogFrame } from "@components/order/ReasonDialogFrame";
import type { Ref } from "react";

/**
 * Stands in when the given list is empty. The keys are the places as text, "0" to "3", and
 * withdrawRefund sends the chosen key.
 */
const OWN_REASONS = ["错误申请", "现在不想退款", "和商户协商一致", "其他原因"].map((value, place) => ({
  key: String(place),
  value,
}));

interface WithdrawReasonPopupProps {
  frame: Ref<ReasonDialogFrame>;
  touchTextArr: readonly CancelReason[];
  surePress: (reason: CancelReason) => void;
}

/** Asks why a refund is withdrawn. */
export const WithdrawReasonPopup = ({ frame, touchTextArr, surePress }: WithdrawReasonPopupProps) => (
  <ReasonDialogFrame
    ref={frame}
    title="请选择撤销申请的理由"
    reasons={touchTextArr.length > 0 ? touchTextArr : OWN_REASONS}
    commit={surePress}
    closable
    highlight="#ff7800"
    backdrop="rgba(0,0,0,.2)"
  />
);
