/*
 * Takes a payment from request to receipt. createPayment checks that something is owed and opens a
 * request; the methods, prepay and notify routes then find it again by its requestId through
 * withBill. The bill is worked out anew on each of these steps, so a debt settled in between is
 * noticed. The fees of the service's own web pages are billed here too, and which of them a user
 * has paid is kept in paidPageFees.
 */
import {
  type Bill,
  billOf,
  billsFor,
  paymentAddress,
  paymentRequest,
  requestPayment,
} from "../data/orders/payments";
import { pictureOf, serviceIcon } from "../pictures";
import { ofEachUser, type User } from "../state";
import { type Envelope, ok, type Routes, refuse, signedIn } from "../types";

/**
 * The url is not kept here, since the methods route adds it from methodCode.
 */
const METHODS = [
  { methodCode: "wechat", name: "微信支付", logoUrl: serviceIcon("brand-wechat", "green") },
  { methodCode: "alipay", name: "支付宝", logoUrl: serviceIcon("brand-alipay", "blue") },
  { methodCode: "unionpay", name: "银联快捷支付", logoUrl: serviceIcon("credit-card", "orange") },
  { methodCode: "davopay", name: "vu快捷支付", logoUrl: "" },
  { methodCode: "unionpay_apple", name: "Apple Pay 云闪付", logoUrl: pictureOf("pay/contactless.svg") },
];

/** What the service's own web pages charge, in yuan. */
const PAGE_FEES = new Map([
  ["202604180001", 99],
  ["202606010001", 9.9],
]);
/**
 * Holds the targetId of each page fee a user has paid: pay adds to it, and the bill maker below
 * reads it.
 */
const paidPageFees = ofEachUser<string[]>(
  () => [],
  () => [],
);
// Gives one of three results: a text saying why nothing is owed, undefined for a target without a
// fee, or a bill. Target "202606010001" gives an amount of 9.9.
billsFor([22], ({ user, targetId }) => {
  const amount = PAGE_FEES.get(targetId);
  if (paidPageFees.get(user).includes(targetId)) return "该费用已支付，请勿重复支付";
  return amount === undefined ? undefined : { amount, pay: () => paidPageFees.get(user).push(targetId) };
});

const notOwed = (why: string) => refuse("APPAY0001", why);

/** The open bill of a payment request; where a user asks, it must be his. */
function withBill(requestId: unknown, user: User | undefined, answer: (bill: Bill) => Envelope): Envelope {
  const payable = paymentRequest(requestId);
  // A request of another user gets the same refusal as one that does not exist, so the answer does
  // not tell them apart.
  if (!payable || (user && payable.user.id !== user.id)) return refuse("APPAY0002", "支付请求不存在");
  const bill = billOf(payable);
  // billOf answers with a text instead of a bill when there is nothing to pay.
  return typeof bill === "string" ? notOwed(bill) : answer(bill);
}

const textOf = (value: unknown) => (value ? String(value) : undefined);

export const routes: Routes = {
  "POST /transaction-mapp/payment-mapi/createPayment": signedIn(({ user, body }) => {
    const contact = { linkman: textOf(body.linkman), mobile: textOf(body.mobile) };
    // PAGE_FEES has text keys, so a targetId sent as a number must become text to be found.
    const payable = { user, type: Number(body.type), targetId: String(body.targetId), ...contact };
    // Billing comes before requestPayment, so a refused target leaves no request behind.
    const bill = billOf(payable);
    if (typeof bill === "string") return notOwed(bill);
    return ok({ ...requestPayment(payable), paymentTimeLimit: bill.timeLimit });
  }),

  "GET /transaction-mapp/payment-mapi/methods/:requestId": signedIn(({ user, params }) =>
    withBill(params.requestId, user, () =>
      ok(METHODS.map((method) => ({ ...method, url: paymentAddress(`prepay/${method.methodCode}`) }))),
    ),
  ),

  "GET /transaction-mapp/payment-mapi/prepay/:methodCode": signedIn(({ user, params, query }) => {
    const requestId = query.get("requestId");
    // The fee comes as text and must equal the bill's amount exactly: "9.9" passes for 9.9. A
    // missing fee counts as 0.
    return withBill(requestId, user, ({ amount }) =>
      Number(query.get("fee")) === amount
        ? ok({
            methodCode: params.methodCode,
            amount,
            returnUrl: query.get("returnUrl"),
            notifyUrl: paymentAddress(`notify/${requestId}`),
          })
        : refuse("APPAY0003", "支付金额与订单不符"),
    );
  }),

  "POST /transaction-mapp/payment-mapi/notify/:requestId": ({ params }) =>
    withBill(params.requestId, undefined, (bill) => {
      bill.pay();
      return ok();
    }),
};
