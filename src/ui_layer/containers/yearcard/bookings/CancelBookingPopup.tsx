/*
 * Fits the shared `CancelReasonPopup` to bookings by fixing its reason type and telling the
 * outcome: a short alert on success, a titled one pointing to customer service on failure. The
 * parent holds the ref and opens it.
 */
import { CancelReasonPopup } from "@components/order/CancelReasonPopup";
import { HelperUtils } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import type { Ref } from "react";

function tell(cancelled: boolean): void {
  if (cancelled) HelperUtils.alert("取消成功");
  else showAlert({ title: "提示", message: "取消失败,请联系客服取消" });
}

interface CancelBookingPopupProps {
  /** Opened with the booking's id. */
  popup: Ref<CancelReasonPopup>;
  onCancelled?: () => void;
}

export const CancelBookingPopup = ({ popup, onCancelled }: CancelBookingPopupProps) => (
  <CancelReasonPopup
    ref={popup}
    orderType="cancel_annualcar_appoint_reason"
    onCancelFun={onCancelled}
    onCancel={tell}
  />
);
