import type { CashierOrder } from "@app/services/order/CashierOrder";
import { askOrders, UNPAID } from "@app/services/order/OrderApi";
import { OrderType } from "@app/services/order/OrderModel";
import { amountOf, Cnf, givenList, givenText, type Id, isRecord, sameId } from "@globals";
import { addressOf } from "@network/address";
import { isDone } from "@network/envelope";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";
import { inTime } from "@platform/patience";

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

const { CAR_LIFE_ACTUAL_GOODS, CAR_LIFE_WASH_CAR, CAR_LIFE_MAINTAIN, CAR_LIFE_SPRAY, CAR_LIFE_YEAR_CARD } =
  OrderType;
/** Their orders don't name the price that the buyer saw, and the service may have changed it meanwhile. */
const PRICED_BY_THE_SERVICE: readonly number[] = [
  CAR_LIFE_ACTUAL_GOODS,
  CAR_LIFE_WASH_CAR,
  CAR_LIFE_MAINTAIN,
  CAR_LIFE_SPRAY,
  CAR_LIFE_YEAR_CARD,
];

/** What the order costs, as the list has it; nothing where it isn't told. */
export async function askForFee({ targetId, type }: CashierOrder): Promise<number | undefined> {
  if (!PRICED_BY_THE_SERVICE.includes(Number(type))) return undefined;
  const answer = await inTime(askOrders(UNPAID, 1)).catch(() => undefined);
  const rows = givenList(answer && isDone(answer) ? answer.data?.parentOrderList : []);
  const orders = rows.flatMap((row) => [row, ...givenList(row.childOrderList)]);
  const order = orders.find(({ id, tradeCode }) => sameId(id || tradeCode, targetId));
  // A row that stands for several orders may leave it at 0.
  return amountOf(order?.cashAmount) || undefined;
}

/** What the method's payment app takes. */
export async function askForPayload(
  { url }: PayMethod,
  { requestId }: PaymentRequest,
  { fee, returnUrl = "" }: CashierOrder,
): Promise<string> {
  const prepaid = dataOf(
    await HttpClient.getOnce(addressOf(webAddress(url), { requestId, fee: Number(fee), returnUrl })),
  );
  const payload = isRecord(prepaid) || Array.isArray(prepaid) ? JSON.stringify(prepaid) : givenText(prepaid);
  if (!payload) throw new Error("No payload");
  return payload;
}
