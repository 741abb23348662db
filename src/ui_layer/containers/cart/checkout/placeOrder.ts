/*
 * Sends the order and opens the cashier for it, as two steps that the checkout calls in turn. The
 * first gives an answer only for a placed order, and the second needs that answer for the order's
 * number.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import { invoiceTemplateOf, sendOrder } from "@components/checkout/ordering";
import { type Amount, callGiven, type Id } from "@globals";
import { type Done, isDone, messageOf } from "@network/envelope";
import type { DeliveryAddress } from "@network/UserAddressService";
import { afterInteractions } from "@platform/interactions";
import { showAlert } from "@platform/overlay/alert";
import { submitGroupPurchaseOrder } from "./groupPurchase";
import type { SettlementParams } from "./params";

/** A refusal is told. The opener hears of the order even if the checkout has closed. */
export async function placeOrder(
  params: SettlementParams,
  to: DeliveryAddress,
  invoice: Partial<InvoiceInfo> | undefined,
): Promise<Done<Id> | undefined> {
  const invoiceTemplate = invoiceTemplateOf(invoice);
  // A group order takes the whole address, the other kind only its city. Both answer with the same
  // envelope, so the handling below is shared.
  const answer = await (params.isCarLiveGroupPurchase
    ? submitGroupPurchaseOrder(params, to, invoiceTemplate)
    : sendOrder({
        invoiceTemplate,
        shoppingType: params.shoppingType,
        cityName: to.city || "",
        cartRemarks: [],
      }));
  if (isDone(answer)) {
    // Runs before the answer is returned, hence before the cashier opens.
    callGiven(params.succFunc, answer);
    return answer;
  }
  // The cart may have been ordered.
  if (answer.notice) callGiven(params.fetchBuyCar);
  // An empty message shows no alert, yet the caller still gets undefined and stops.
  const message = messageOf(answer, "提交订单失败");
  if (message) showAlert({ title: "温馨提示", message });
  return undefined;
}

/** Leaves the checkout for the cashier, unless the order has no number. */
export function openOrderCashier(
  params: SettlementParams,
  { data: targetId }: Done<Id>,
  fee: Amount,
  leave: () => void,
): boolean {
  const { isCarLiveGroupPurchase: inGroup, isFromH5, paySuccess } = params;
  const type = String(inGroup ? OrderType.CAR_LIFE_GROUP_BUY : OrderType.CAR_LIFE_ACTUAL_GOODS);
  // `onPaid` keeps the order's number for `paySuccess`. Both fields reach the cashier only for a
  // group purchase.
  const ofGroup = { isFromH5: Boolean(isFromH5), onPaid: () => callGiven(paySuccess, targetId) };
  return openCashier({ targetId, fee, type }, { leave, wait: afterInteractions, ...(inGroup && ofGroup) });
}
