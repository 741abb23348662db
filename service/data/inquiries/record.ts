// An inquiry as the book keeps it. Where it stands follows from its times.
import { InquiryStatus } from "@network/InquirySheet";
import { DAY, MINUTE, now } from "../../clock";
import { type CarSku, type Offer, quoteOf } from "../carSales/offers";
import type { City } from "../places/cities";
import { type Dealer, dealersIn } from "../places/dealers";

/** Yuan. Both count towards the car. */
export const INQUIRY_DEPOSIT = 200;
export const WISH_DEPOSIT = 300;

export const ANSWER_MS = MINUTE;
export const DAY_MS = DAY;

export interface InquiryDraft {
  offer: Offer;
  sku: CarSku;
  city: City;
  isLoan: boolean;
  linkman: string;
  mobile: string;
  deposit: number;
}

export interface Quote {
  id: number;
  dealer: Dealer;
  price: number;
}

export interface Inquiry extends InquiryDraft {
  id: string;
  askedAt: number;
  /** When the dealers answer; never, while the deposit is unpaid. */
  quotedAt?: number;
  quotes: Quote[];
  /** The one desired price, and when its dealer answers; never, while it is unpaid. */
  wish?: { quote: Quote; price: number; quotedAt?: number };
  purchase?: { quote: Quote; orderId: string; at: number } | undefined;
  cancelled?: boolean;
}

/** `number` counts all inquiries; a quote's id is that number and one more digit. */
export function inquiryFrom(draft: InquiryDraft, number: number, askedAt: number): Inquiry {
  const dealers = dealersIn(draft.city, draft.offer.model.brandId).slice(0, 2 + (number % 2));
  const quotes = dealers
    .map((dealer) => ({ dealer, price: quoteOf(draft.offer, dealer) }))
    .sort((one, other) => one.price - other.price)
    .map((quote, place) => ({ ...quote, id: number * 10 + place + 1 }));
  return { ...draft, id: String(880_260_100_000 + number), askedAt, quotes };
}

export function statusOf({ cancelled, purchase, askedAt, quotedAt }: Inquiry): number {
  const lapsed = quotedAt === undefined && now() >= askedAt + DAY_MS;
  if (cancelled || lapsed) return InquiryStatus.CANCELLED;
  if (purchase) return InquiryStatus.BOUGHT;
  if (quotedAt === undefined) return InquiryStatus.UNPAID;
  return now() < quotedAt ? InquiryStatus.WAITING : InquiryStatus.QUOTED;
}

/** The dealer meets the buyer halfway, but goes no more than 2% below its first price. */
export function secondPriceOf({ wish, purchase }: Inquiry, quote: Quote): number | undefined {
  if (wish?.quote !== quote || (wish.quotedAt ?? Infinity) > (purchase?.at ?? now())) return undefined;
  const given = Math.min((quote.price - wish.price) / 2, quote.price * 0.02);
  return quote.price - Math.ceil(given / 100) * 100;
}

/** What was paid on the way counts against the car's deposit. */
export function billOfPurchase(inquiry: Inquiry, quote: Quote) {
  const price = secondPriceOf(inquiry, quote) ?? quote.price;
  const inquiryPrice = inquiry.deposit + (inquiry.wish?.quotedAt === undefined ? 0 : WISH_DEPOSIT);
  const orderPrice = Math.max(0, inquiry.offer.deposit - inquiryPrice);
  return { price, inquiryPrice, orderPrice, finalPayment: price - inquiryPrice - orderPrice };
}

export const subIdOf = ({ id }: Inquiry, place: 0 | 1): string => `${id}${place + 1}`;
