import {
  type Amount,
  amountOf,
  givenId,
  HelperUtils,
  type Id,
  openScene,
  reducedBy,
  type SceneParams,
  yuanText,
} from "@globals";
import { type CashierOrder, returnUrl } from "./CashierOrder";

interface Payment extends Omit<CashierOrder, "targetId" | "fee"> {
  /** As the service has answered it. */
  targetId: Id | undefined;
  /** As it stands on the screen. */
  fee: Amount;
}

interface Road extends Omit<NonNullable<SceneParams["ConfirmPay"]>, "order"> {
  /** Closes the page that has ordered. Without it the page stays below the cashier. */
  leave?: () => unknown;
  /** Calls `open` when the cashier may come; at once unless given. */
  wait?: (open: () => void) => unknown;
  /** For the types whose callers are told, in place of `callBack`. */
  onPaid?: () => void;
}

/** Opens the cashier. Without a number there is no order to pay: that is told, the page stays, and it answers false. */
export function openCashier(
  { targetId: given, fee, ...payment }: Payment,
  { leave, wait = (open) => open(), onPaid, ...params }: Road = {},
): boolean {
  const targetId = givenId(given);
  if (!targetId) {
    HelperUtils.alert("创建订单出错");
    return false;
  }
  const order = {
    returnUrl,
    ...payment,
    targetId,
    // An unknown amount must not become 0, which the cashier takes for paid.
    fee: amountOf(fee) === undefined ? undefined : yuanText(reducedBy(fee)),
  };
  const callBack = onPaid && ((paid?: boolean) => paid !== false && onPaid());
  leave?.();
  wait(() => openScene("ConfirmPay", { ...params, ...(callBack && { callBack }), order }));
  return true;
}
