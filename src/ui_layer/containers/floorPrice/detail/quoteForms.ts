import type { Amount } from "@globals";
import { codeOf } from "@globals";
import { type InquiryQuotation, type QuotationInfo, QuotationStatus } from "@network/InquirySheet";
import { grouped } from "../looks";

export type QuoteButton = "去砍价" | "去支付" | "购车";

/** What a quotation's card shows. */
interface QuoteForm {
  status?: string;
  /** The lines above and below the price. */
  above?: string;
  price: Amount;
  unit?: string;
  below: string;
  figures: QuotationInfo;
  buttons: readonly QuoteButton[];
}

interface Rounds {
  first: QuotationInfo;
  second: QuotationInfo | undefined;
  wantedPrice: Amount;
}

const BARE = " 裸车价";

const priced = (figures: QuotationInfo) => ({
  price: figures.price,
  below: `比指导价节省 ¥ ${grouped(figures.discountPrice)}`,
  figures,
});

const FORMS = {
  first: ({ first }) => ({ ...priced(first), unit: BARE, buttons: ["去砍价", "购车"] }),
  awaitingPayment: ({ first }) => ({
    ...priced(first),
    unit: BARE,
    status: "待付款",
    buttons: ["去支付", "购车"],
  }),
  secondAwaited: ({ first, wantedPrice }) => ({
    status: "等待二次报价",
    above: "我的心仪价",
    price: wantedPrice,
    unit: BARE,
    below: `(首次报价: ¥ ${grouped(first.price)})`,
    figures: first,
    buttons: ["购车"],
  }),
  second: ({ second = {}, wantedPrice }) => ({
    ...priced(second),
    status: "已二次报价",
    above: "二次报价",
    unit: BARE,
    below: `我的心仪价 ¥ ${grouped(wantedPrice)}`,
    buttons: ["购车"],
  }),
  settled: ({ first, second }) => ({
    ...priced(second ?? first),
    status: "已完成",
    above: second ? "已选此商家的二次报价购车" : "已选此商家的首次报价购车",
    buttons: [],
  }),
} satisfies Record<string, (rounds: Rounds) => QuoteForm>;

function openFormOf({ status: sent, subInquiryStatus }: InquiryQuotation) {
  const status = codeOf(sent);
  if (status === QuotationStatus.FIRST) return [FORMS.first, FORMS.awaitingPayment][codeOf(subInquiryStatus)];
  if (status === QuotationStatus.SECOND_AWAITED) return FORMS.secondAwaited;
  return status === QuotationStatus.SECOND ? FORMS.second : undefined;
}

/** None for a seller that hasn't quoted, and for a status that is unknown. */
export function formOf(quotation: InquiryQuotation, isCommit: boolean): QuoteForm | undefined {
  const form = isCommit ? FORMS.settled : openFormOf(quotation);
  return form?.({
    first: quotation.firstQuotationInfo ?? {},
    second: quotation.secondQuotationInfo,
    wantedPrice: quotation.secondQuotationSheet?.wantedPrice,
  });
}
