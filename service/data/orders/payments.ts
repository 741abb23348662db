// What can be paid, and what a payment changes. Only the notice of a payment app makes anything paid.

import { HOUR, MINUTE } from "../../clock";
import { remembered, type User } from "../../state";
import { amountOf, markPaid, ordersNamed, unpaidOrders } from "./orders";
import { paidAt } from "./record";

/** What the cashier was opened for. */
export interface Payable {
  user: User;
  /** The cashier's type. */
  type: number;
  targetId: string;
  /** The contact of an auction's deposit. */
  linkman?: string | undefined;
  mobile?: string | undefined;
}

export interface Bill {
  /** Yuan. */
  amount: number;
  /** From the moment it was ordered; "30分钟". */
  timeLimit?: string;
  pay: () => void;
}

/** The bill that is open; or, as text, why there is none any more; or nothing, for an unknown target. */
type Biller = (payable: Payable) => Bill | string | undefined;

const billers = new Map<number, Biller>();

/** A feature says what its cashier types pay for. A target that it doesn't know is looked for among the orders. */
export function billsFor(types: number[], biller: Biller): void {
  for (const type of types) billers.set(type, biller);
}

const billOrders: Biller = ({ user, targetId }) => {
  const named = ordersNamed(user, targetId);
  const unpaid = unpaidOrders(user, targetId);
  if (named.length === 0) return undefined;
  if (!unpaid[0]) return named.some(paidAt) ? "该订单已支付，请勿重复支付" : "订单已取消，无法支付";
  const { payWithinMs } = unpaid[0];
  return {
    amount: amountOf(unpaid),
    timeLimit: payWithinMs < HOUR ? `${payWithinMs / MINUTE}分钟` : `${payWithinMs / HOUR}小时`,
    pay: () => unpaid.forEach(markPaid),
  };
};

/** Asked anew at each step of a payment: meanwhile it may have been paid or cancelled. */
export const billOf = (payable: Payable): Bill | string =>
  billers.get(payable.type)?.(payable) ?? billOrders(payable) ?? "订单不存在";

const requests = remembered(() => ({ byId: new Map<string, Payable>() }));

export const paymentAddress = (path: string): string =>
  `${process.env.YJ_ORIGIN ?? "https://api.yunjuchefu.example"}/transaction-mapp/payment-mapi/${path}`;

/** Opens a payment request. `url` lists its methods, and is what a cashier takes as `payJsonUrl`. */
export function requestPayment(payable: Payable): { requestId: string; url: string } {
  // Its notice comes without a token, so it can't be guessed.
  const requestId = crypto.randomUUID().replaceAll("-", "");
  requests.byId.set(requestId, payable);
  return { requestId, url: paymentAddress(`methods/${requestId}`) };
}

export const paymentRequest = (requestId: unknown): Payable | undefined =>
  requests.byId.get(String(requestId));
