import { returnUrl } from "@app/services/order/CashierOrder";
import { OrderType } from "@app/services/order/OrderModel";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import { invoiceTemplateOf, sendOrder } from "@components/checkout/ordering";
import { type Amount, amountOf, callGiven, givenId, type Id, openScene, reducedBy, yuanText } from "@globals";
import { isDone, messageOf } from "@network/envelope";
import type { DeliveryAddress } from "@network/UserAddressService";
import { showAlert } from "@platform/overlay/alert";
import { submitGroupPurchaseOrder } from "./groupPurchase";
import type { SettlementParams } from "./params";

/** The number of the new order; a refusal is told. The opener hears of the order even if the checkout has closed. */
export async function placeOrder(
  params: SettlementParams,
  to: DeliveryAddress,
  invoice: Partial<InvoiceInfo> | undefined,
): Promise<Id | undefined> {
  const invoiceTemplate = invoiceTemplateOf(invoice);
  const answer = await (params.isCarLiveGroupPurchase
    ? submitGroupPurchaseOrder(params, to, invoiceTemplate)
    : sendOrder({
        invoiceTemplate,
        shoppingType: params.shoppingType,
        cityName: to.city || "",
        cartRemarks: [],
      }));
  if (isDone(answer)) {
    callGiven(params.succFunc, answer);
    return givenId(answer.data) ?? "";
  }
  const message = messageOf(answer, "提交订单失败");
  if (message) showAlert({ title: "温馨提示", message });
  return undefined;
}

export function openCashier(params: SettlementParams, targetId: Id, payable: Amount): void {
  // An unknown amount must not become 0, which the cashier takes for paid.
  const fee = amountOf(payable) === undefined ? undefined : yuanText(reducedBy(payable));
  const order = { targetId, fee, returnUrl };
  if (!params.isCarLiveGroupPurchase) {
    openScene("ConfirmPay", {
      order: { ...order, type: String(OrderType.CAR_LIFE_ACTUAL_GOODS) },
      callBack() {},
    });
    return;
  }
  openScene("ConfirmPay", {
    order: { ...order, type: String(OrderType.CAR_LIFE_GROUP_BUY) },
    isFromH5: Boolean(params.isFromH5),
    callBack: (paid?: boolean) => paid !== false && callGiven(params.paySuccess, targetId),
  });
}
