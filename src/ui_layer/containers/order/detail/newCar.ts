// What both layouts of a new car's order read from it.
import { callPhone } from "@app/services/openAddress";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { costOf, isRecord, settings } from "@globals";
import { showAlert } from "@platform/overlay/alert";

/** A contract is there as soon as it has a place for its address, even an empty one. */
export function contractOf({ orderExtendInfo }: OrderDetail) {
  const contract = orderExtendInfo?.financeContract;
  return contract && isRecord(contract) && "url" in contract ? contract : undefined;
}

const CERTIFICATES: Partial<Record<number, string>> = { 1: "身份证", 2: "营业执照" };

/** In whose name the car is registered, and who signs for him. */
export function registrantOf(order: OrderDetail) {
  const { reserveInfo, elecContractModel } = order.orderExtendInfo ?? {};
  const contract = contractOf(order);
  return {
    name: reserveInfo?.contactName,
    phone: reserveInfo?.contactPhone,
    certificate: CERTIFICATES[Number((contract ?? elecContractModel)?.customerType)],
    certificateNumber: elecContractModel?.carCode,
    agentName: contract?.agentName,
    agentPhone: contract?.agentMobile,
  };
}

export function wayOfBuying({ orderExtendInfo }: OrderDetail): string {
  const { isLoan, loanModel } = orderExtendInfo ?? {};
  if (!isLoan) return "全款";
  return loanModel ? `分期：首付${loanModel.loanRate ?? 0}%，${loanModel.loanTerm ?? 0}年还清` : "分期";
}

export function loanSumsOf({ orderExtendInfo }: OrderDetail) {
  const { firstAmount, monthlyAmount, loanTerm = 0 } = orderExtendInfo?.loanModel ?? {};
  return { 首付: firstAmount, 还款总额: costOf(monthlyAmount, loanTerm * 12), 月供: monthlyAmount };
}

/** Without an electronic contract only the customer service can pay a deposit back. */
export const offerHotline = (): void =>
  showAlert({
    title: "申请退款",
    message: "亲，申请退款可拨打vu客服联系退款或者到电脑端操作哦",
    buttons: [{ text: "取消" }, { text: "拨打客服电话", onPress: () => callPhone(settings.company.hotline) }],
  });
