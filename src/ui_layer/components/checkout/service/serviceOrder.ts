import { type CashierOrder, returnUrl } from "@app/services/order/CashierOrder";
import { type Id, openScene } from "@globals";
import { clock } from "@platform/clock";
import { plateOf } from "../buyer";
import type { ServiceUserInfoValues } from "./contact";

/** It names neither work nor coupons: the service orders what it holds for the shopping type. */
export interface ServiceOrderRequest {
  shoppingType: number;
  cityName: string;
  merchantId: Id;
  /** The booked time, as the user has read it. */
  bespeakInfo: string;
  customerInfo: ReturnType<typeof customerOf> & { carModelName?: string };
}

export const customerOf = (values: ServiceUserInfoValues) => ({
  mobile: values.phoneNum,
  customerName: values.contact,
  plateNumber: plateOf(values),
});

const CASHIER_AFTER_MS = 500;

/** For a confirmation that is closing: the cashier comes once it has gone. */
export function openCashierSoon(order: Pick<CashierOrder, "targetId" | "fee" | "type">): void {
  clock.after(CASHIER_AFTER_MS, () => openScene("ConfirmPay", { order: { ...order, returnUrl } }));
}
