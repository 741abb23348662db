/*
 * Prepares the dialog that comes before a receipt is confirmed, from what the service tells of the
 * order's refunds. The answer is matched to a warning, which is laid over the plain question, so a
 * warning names only what differs from it. Nothing is confirmed here: the caller gets the dialog's
 * settings, with the codes of what its buttons do.
 */
import { codeOf } from "@globals";
import { isSuccess } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { askReceiptStatus } from "./OrderApi";
import type { OrderDetail, ReceiptRefundStatus } from "./OrderDetail";
import { conformrecive_submit, oprate_check_canceldetail, oprate_Iknown } from "./OrderModel";
import * as texts from "./receiptTexts";

/** The dialog that asks before a receipt is confirmed. */
export interface ReceiptConfirmConfig {
  /** The order's id and channel. */
  param: string | undefined;
  type: string | undefined;
  context: string;
  subContext: string;
  rightButtonTitle?: string;
  leftButtonTitle?: string;
  /** What the right button does. */
  oprateId: typeof conformrecive_submit | typeof oprate_Iknown;
  /** What the left button does; empty: it only closes. */
  cancelOprateId: typeof oprate_check_canceldetail | "";
}
type Warning = Partial<ReceiptConfirmConfig>;

/**
 * Only the label changes: `oprateId` stays `conformrecive_submit`, so the button still confirms.
 */
const WITHDRAWS: Warning = { rightButtonTitle: "撤销并确认收货" };
const SHOWS_REFUNDS: Warning = { leftButtonTitle: "查看退款单", cancelOprateId: oprate_check_canceldetail };
/**
 * Replaces the right button's operation too, so this dialog offers no way to confirm.
 */
const FORBIDS: Warning = { ...SHOWS_REFUNDS, rightButtonTitle: "我知道了", oprateId: oprate_Iknown };

/** For an order with one refund: by `returnType`, then by the refund's status. */
const ONE_REFUND: Partial<Record<number, Partial<Record<number, Warning>>>> = {
  1: {
    1: { context: texts.allorder_conformrecive_desc_status1, ...WITHDRAWS },
    2: { context: texts.allorder_conformrecive_desc_status2, ...FORBIDS },
    3: { context: texts.allorder_conformrecive_desc_status3, ...WITHDRAWS },
    4: { context: texts.allorder_conformrecive_desc_status4 },
    5: { context: texts.allorder_conformrecive_desc_status5, ...FORBIDS },
  },
  2: {
    1: { context: texts.oneorder_conformrecive_desc_status1, ...WITHDRAWS },
    2: { context: texts.oneorder_conformrecive_desc_status2, ...SHOWS_REFUNDS },
    3: { context: texts.oneorder_conformrecive_desc_status3, ...WITHDRAWS },
    4: { context: texts.oneorder_conformrecive_desc_status4 },
    5: { context: texts.oneorder_conformrecive_desc_status5, ...SHOWS_REFUNDS },
  },
};
const REFUND_OVER = 6;

/**
 * Undefined leaves the plain question as it is.
 */
function warningOf({ returnType: sent, returnList, isReceipt }: ReceiptRefundStatus): Warning | undefined {
  if (!Array.isArray(returnList)) return undefined;
  // "3" as text counts as 3. A missing type becomes 0, which has no row in the table and so no
  // warning.
  const returnType = Number(sent ?? 0);
  // Only the first refund counts here. Type 2 with status 5 shows the refunds but still lets the
  // user confirm; type 1 with status 5 does not.
  if (returnType !== 3 && returnType !== 4) return ONE_REFUND[returnType]?.[returnList[0]?.status ?? 0];
  // Comes before the check for finished refunds, so a ban holds even if all of them are over.
  if (isReceipt === false) return { context: texts.manyorder_conformrecive_desc_status5, ...FORBIDS };
  // Empty entries count as over, and an empty list passes as well.
  if (returnList.every((refund) => !refund || codeOf(refund.status) === REFUND_OVER)) return undefined;
  return {
    context: texts.manyorder_conformrecive_desc_status123456,
    subContext: texts.manyorder_conformrecive_subdesc_status123456,
  };
}

/** What stands in the way of confirming the receipt. Nothing comes back when that is unknown; the user is told. */
export async function checkReceiptGoodRefundStatus(order: OrderDetail) {
  const answer = await askReceiptStatus(order.id ?? 0);
  if (!isSuccess(answer)) {
    showToast("网络出错");
    return undefined;
  }
  // The warning is spread last to override the defaults; an undefined one adds nothing.
  const configs: ReceiptConfirmConfig = {
    param: order.id,
    type: order.mallType,
    context: "确认收货?",
    subContext: "",
    oprateId: conformrecive_submit,
    cancelOprateId: "",
    ...warningOf(answer.data ?? {}),
  };
  return { configs, refundData: answer.data };
}
