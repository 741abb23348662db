/*
 * Holds the requests of the inquiry flow, from listing and submitting to bargaining, cancelling
 * and buying. Submitting and bargaining go through `SentOnce`: each gives it a key, a `look` that
 * reads the present state, and a `taken` that finds in that state what the request would have
 * answered. Submitting and buying also emit events, so that open screens can follow.
 */
import { addedTo, lostWithoutId, SentOnce } from "@app/services/SentOnce";
import { type Amount, amountOf, Cnf, codeOf, givenList, type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import { type InquiryPurchaseSummary, type InquirySheet, InquiryStatus } from "@network/InquirySheet";
import { events } from "@platform/events";
import type { InquiryPage } from "@store/slices/myinquirylist";

declare module "@platform/events" {
  // Merges with the interface of the events module, which makes the event's name and its empty
  // payload known to `emit` and to listeners.
  interface EventPayloads {
    /** A purchase at a quotation was sent. */
    quotationTaken: undefined;
  }
}

/** After each of these an inquiry may stand elsewhere. */
export const INQUIRY_CHANGES = ["YJ_ORDER_CONFIRM_CONPLETE", "quotationTaken"] as const;

/**
 * Sent as `pageSize` and also used by the list to tell its last page; both must use the same
 * number.
 */
export const PAGE_SIZE = 10;

/**
 * The base ends in a slash, so paths are given without a leading one.
 */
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

export const askForInquiries = (pageNumber: number) =>
  HttpClient.get<InquiryPage>(addressOf(ApiEndpoints.MYINQUIRYLIST, { pageNumber, pageSize: PAGE_SIZE }));

interface PlacedInquiry {
  subId?: Id;
  deposit?: Amount;
}

/**
 * Made once for the module, so it outlives the screen that sends.
 */
const inquiries = new SentOnce<InquiryPage | null, PlacedInquiry | undefined>();

/** Answers what has to be paid before it goes out. */
export async function submitInquiry(inquiry: NewInquiry) {
  // Narrows a page to inquiries about the same product, so that a new one about another car isn't
  // mistaken for this one.
  const aboutCar = (page: InquiryPage | null) =>
    givenList(page?.inquirys).filter(({ inquiryGoods }) =>
      sameId(inquiryGoods?.productId, inquiry.productId),
    );
  // Decides two things below: a free inquiry's answer may lack a `subId`, and only a free one can
  // be out at once.
  const isFree = amountOf(inquiry.inquiryPrice) === 0;
  const answer = await inquiries.send(inquiry.productId ?? "", {
    look: () => askForInquiries(1),
    request() {
      const sent = HttpClient.post<PlacedInquiry | undefined>(service("c2b/submit"), inquiry);
      // Only what has to be paid is named.
      return isFree ? sent : lostWithoutId(sent, (placed) => placed?.subId);
    },
    // Rebuilds the answer from the lists before and after. If no inquiry about this car was added,
    // the result is `undefined`. An added one that is `UNPAID` with a deposit of 99 gives 99; in
    // any other status it gives 0, as nothing is owed any more.
    taken(now, before) {
      const added = addedTo(aboutCar(before), aboutCar(now), ({ id }) => id);
      const [sub] = givenList(added?.subInquirys);
      const isOwed = codeOf(added?.status) === InquiryStatus.UNPAID;
      return added && { subId: sub?.id, deposit: isOwed ? sub?.deposit : 0 };
    },
  });
  // A done answer isn't enough: an inquiry with a price still waits for its payment.
  const isOut = isDone(answer) && isFree;
  // Emitted for a refused answer as well, with `isOut` false, so listeners have to look at the
  // payload.
  events.emit("inquirySubmitted", { isOut });
  return { ...answer, isOut };
}

export const askForInquiry = (id: Id) => getRecord<InquirySheet>(addressOf(service(), id));

export const sendVoucher = (id: Id) => HttpClient.getOnce(addressOf(service("sendVerifyCode/"), id));

export const cancelInquiry = (inquiryId: Id, reasonId: number, reason: string) =>
  HttpClient.post(service("cancel"), { inquiryId, reasonId, reason });

interface Wish {
  inquiryId: Id;
  merchantId: Id | undefined;
  wantedPrice: string;
}

const wishes = new SentOnce<InquirySheet | null, { subid?: Id; secInquiryPrice?: Amount } | null>();

/** Names a price. Answers the deposit that it waits for. */
export const bargain = (wish: Wish) =>
  wishes.send(wish.inquiryId, {
    look: () => HttpClient.get(addressOf(service(), wish.inquiryId)),
    // Only who has named none is asked for one.
    before: null,
    request: () => HttpClient.post(service("bargain"), wish),
    // Finds the quotation by merchant, as several sellers may have answered the same inquiry.
    taken(inquiry) {
      const quotation = givenList(inquiry?.quotations).find(({ merchantId }) =>
        sameId(merchantId, wish.merchantId),
      );
      // The first sub-inquiry carries the inquiry's own deposit, the second that of the named
      // price.
      const [, sub] = givenList(inquiry?.subInquirys);
      const isNamed = amountOf(quotation?.secondQuotationSheet?.wantedPrice) !== undefined;
      // `undefined` says that no price was named. The keys are spelled as in the service's answer
      // to the bargain: `subid` here, but `subId` for a placed inquiry.
      return isNamed ? { subid: sub?.id, secInquiryPrice: sub?.deposit } : undefined;
    },
  });

export const askForPurchase = (quotationId: Id) =>
  getRecord<InquiryPurchaseSummary>(addressOf(service("c2b/buycar/"), quotationId));

/** Its fields stand beside `success`, not in `data`. */
type Purchase = ApiEnvelope & { payFlag?: boolean; orderId?: Id; orderPrice?: Amount };

/**
 * `finally` passes the answer on unchanged and emits even when the request fails, since a purchase
 * may have gone through though its answer was lost.
 */
export const buyAtQuotation = (quotationId: Id): Promise<Purchase> =>
  HttpClient.getOnce(
    addressOf(`${Cnf.API_DOMAIN}/transaction-mapp/order-mapi/inquiry/submit/`, quotationId),
  ).finally(() => events.emit("quotationTaken", undefined));
