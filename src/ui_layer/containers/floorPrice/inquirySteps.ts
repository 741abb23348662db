import { CashierType } from "@app/services/order/CashierOrder";
import { openCashier } from "@app/services/order/openCashier";
import { amountOf, codeOf, HelperUtils, openScene } from "@globals";
import { type InquirySheet, InquiryStatus, type SubInquiry } from "@network/InquirySheet";

/** For an inquiry's deposit, or that of its desired price. Only `false` tells `callBack` that it is unpaid. */
export function openInquiryCashier(
  { id: targetId, deposit: fee }: Partial<SubInquiry>,
  callBack?: (paid?: boolean) => void,
  leave?: () => unknown,
): boolean {
  // Where nothing is owed, the cashier would put its result page over whatever the caller opens.
  if (callBack && amountOf(fee) === 0) {
    leave?.();
    callBack();
    return true;
  }
  return openCashier({ targetId, fee, type: String(CashierType.INQUIRY_DEPOSIT) }, { callBack, leave });
}

interface InquiryStep {
  text: string;
  onPress: () => void;
}

/** Statistics codes, which the list and the detail each have of their own. */
interface Clicks {
  pay: number;
  order?: number;
}

/** What the buyer can do next with an inquiry as a whole. */
export function nextStepOf(inquiry: InquirySheet, clicks: Clicks): InquiryStep | undefined {
  const step = (text: string, click: number | undefined, go: () => void) => ({
    text,
    onPress() {
      if (click) HelperUtils.uploadAction(click);
      go();
    },
  });
  const first = inquiry.subInquirys?.[0];
  if (codeOf(inquiry.status) === InquiryStatus.UNPAID && first) {
    return step("立即付款", clicks.pay, () => openInquiryCashier(first));
  }
  if (codeOf(inquiry.status) !== InquiryStatus.BOUGHT) return undefined;
  return step("查看购车订单", clicks.order, () => openScene("CarOrderDetail", { orderNum: inquiry.orderId }));
}
