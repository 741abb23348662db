import { type Amount, Cnf, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import type { InquiryPurchaseSummary, InquirySheet } from "@network/InquirySheet";
import { events } from "@platform/events";
import type { InquiryPage } from "@store/slices/myinquirylist";

declare module "@platform/events" {
  interface EventPayloads {
    /** A purchase at a quotation was sent. */
    quotationTaken: undefined;
  }
}

/** After each of these an inquiry may stand elsewhere. */
export const INQUIRY_CHANGES = ["YJ_ORDER_CONFIRM_CONPLETE", "quotationTaken"] as const;

export const PAGE_SIZE = 10;

const service = (path = "") => `${Cnf.API_DOMAIN}/transaction-mapp/inquiry-mapi/${path}`;

interface NewInquiry {
  cityId: Id | undefined;
  inquiryPrice: Amount;
  productId: Id | undefined;
  receiverName: string;
  contactMobile: string;
  skuId: Id | undefined;
  isLoan: boolean;
}

export const submitInquiry = (inquiry: NewInquiry) =>
  HttpClient.post<{ subId?: Id; deposit?: Amount } | null>(service("c2b/submit"), inquiry).finally(() =>
    events.emit("inquirySubmitted", undefined),
  );

export const askForInquiries = (pageNumber: number) =>
  HttpClient.get<InquiryPage>(addressOf(ApiEndpoints.MYINQUIRYLIST, { pageNumber, pageSize: PAGE_SIZE }));

export const askForInquiry = (id: Id) => getRecord<InquirySheet>(addressOf(service(), id));

export const sendVoucher = (id: Id) => HttpClient.get(addressOf(service("sendVerifyCode/"), id)).then(isDone);

export const cancelInquiry = (inquiryId: Id, reasonId: number, reason: string) =>
  HttpClient.post(service("cancel"), { inquiryId, reasonId, reason });

export const bargain = (wish: { inquiryId: Id; merchantId: Id | undefined; wantedPrice: string }) =>
  HttpClient.post<{ subid?: Id; secInquiryPrice?: Amount } | null>(service("bargain"), wish);

export const askForPurchase = (quotationId: Id) =>
  getRecord<InquiryPurchaseSummary>(addressOf(service("c2b/buycar/"), quotationId));

/** Its fields stand beside `success`, not in `data`. */
type Purchase = ApiEnvelope & { payFlag?: boolean; orderId?: Id; orderPrice?: Amount };

export const buyAtQuotation = (quotationId: Id): Promise<Purchase> =>
  HttpClient.get(
    addressOf(`${Cnf.API_DOMAIN}/transaction-mapp/order-mapi/inquiry/submit/`, quotationId),
  ).finally(() => events.emit("quotationTaken", undefined));
