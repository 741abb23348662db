import type { CashierOrder } from "@app/services/order/CashierOrder";
import { Cnf, givenText, type Id, isRecord } from "@globals";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";

export const APPLE_PAY = "unionpay_apple";

export interface PayMethod {
  methodCode: string;
  name: string;
  logoUrl?: string;
  /** Answers the payload for this method. */
  url: string;
}

export interface PaymentRequest {
  requestId: Id;
  /** Answers the methods. */
  url: string;
  paymentTimeLimit?: string;
}

/** The addresses come in answers, and are asked with the user's token. */
function webAddress(url: unknown): string {
  if (typeof url === "string" && /^https?:\/\//i.test(url)) return url;
  throw new Error("The payment service has named no address");
}

export async function createPayment(order: CashierOrder): Promise<PaymentRequest> {
  const { targetId, type, mobile, linkman, payJsonUrl } = order;
  if (payJsonUrl) return { requestId: targetId, url: payJsonUrl };
  const address = `${Cnf.API_DOMAIN}/transaction-mapp/payment-mapi/createPayment`;
  const body = { targetId, type, ...(mobile && { mobile }), ...(linkman && { linkman }) };
  const request = recordOf(dataOf(await HttpClient.post<PaymentRequest>(address, body)));
  return { ...request, url: webAddress(request.url) };
}

export async function askForMethods({ url }: PaymentRequest): Promise<PayMethod[]> {
  const methods = await getList<PayMethod>(url);
  if (methods.length === 0) throw new Error("No payment methods");
  return methods;
}

/** What the method's payment app takes. */
export async function askForPayload(
  { url }: PayMethod,
  { requestId }: PaymentRequest,
  { fee, returnUrl = "" }: CashierOrder,
): Promise<string> {
  const prepaid = dataOf(
    await HttpClient.get(addressOf(webAddress(url), { requestId, fee: Number(fee), returnUrl })),
  );
  const payload = isRecord(prepaid) || Array.isArray(prepaid) ? JSON.stringify(prepaid) : givenText(prepaid);
  if (!payload) throw new Error("No payload");
  return payload;
}
