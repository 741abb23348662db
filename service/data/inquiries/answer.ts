// Inquiries and their quotes as the app is told them.

import {
  type InquiryPurchaseSummary,
  type InquiryQuotation,
  type InquirySheet,
  InquiryStatus,
  type QuotationInfo,
  QuotationStatus,
} from "@network/InquirySheet";
import { dayText, timeText } from "../../clock";
import { inTurn } from "../../lists";
import { sumOf } from "../../money";
import { isElectric } from "../carSales/cars";
import type { Offer } from "../carSales/offers";
import {
  billOfPurchase,
  DAY_MS,
  type Inquiry,
  type Quote,
  secondPriceOf,
  statusOf,
  subIdOf,
  WISH_DEPOSIT,
} from "./record";

/**
 * Looked up by status minus 1, so the order must follow the numbers of InquiryStatus.
 */
const STATUS_NAMES = ["待付款", "等待报价", "已报价", "已购车", "已取消"];
const STOCKS = ["现车充足", "少量现车", "7天内到店"];
const REMARKS = ["赠送首次保养及全车脚垫", "店内置换另享3000元补贴", "赠送全车贴膜，无其他附加条件"];

/** How many people are asking about a car. */
export const inquirersOf = ({ id }: Offer): number => 60 + ((id * 37) % 419);

const colorNamesOf = ({ sku }: Inquiry) => ({ 外观颜色: sku.exterior, 内饰颜色: sku.interior });
const payWayOf = ({ isLoan }: Inquiry) => (isLoan ? "分期" : "全款");

/** There is one as soon as there are quotes. */
export function voucherOf(inquiry: Inquiry): string | undefined {
  const status = statusOf(inquiry);
  if (status !== InquiryStatus.QUOTED && status !== InquiryStatus.BOUGHT) return undefined;
  // Worked out from the id, so the code stays the same at each read without being stored, and has
  // eight digits. Inquiry 880260100014 gives 100014 × 7368787, which leaves 61871206, and so the
  // code 71871206.
  return String(10_000_000 + ((Number(inquiry.id.slice(-6)) * 7_368_787) % 89_999_999));
}

/**
 * Serves both the first and the second price of a quote. Stock and remark hang on the dealer's id,
 * so they agree between the two.
 */
function infoOf(
  { offer: { model }, quotedAt = 0 }: Inquiry,
  { dealer }: Quote,
  price: number,
): QuotationInfo {
  // Each entry is both sent to the app and added to the total, so nothing but fees may go in here.
  // At a price of 113000 a car that isn't electric has 10000 + 360 + 950 + 500 + 4008 = 15818; an
  // electric one has 5458.
  const fees = {
    purchaseTax: isElectric(model) ? 0 : Math.round(price / 11.3),
    vehicleTax: isElectric(model) ? 0 : 360,
    tci: 950,
    licensingFees: 500,
    commercialInsurance: Math.round(2200 + price * 0.016),
  };
  const estimatedTotalTax = sumOf(Object.values(fees));
  return {
    price,
    discountPrice: model.price - price,
    ...fees,
    estimatedTotalTax,
    estimatedTotalPrice: price + estimatedTotalTax,
    stockStatus: inTurn(STOCKS, dealer.id),
    availaTimeStr: dayText(quotedAt + 7 * DAY_MS),
    remark: inTurn(REMARKS, dealer.id),
  };
}

function quotationOf(inquiry: Inquiry, quote: Quote): InquiryQuotation {
  // Compares by identity: the wish must point at the very quote object in the inquiry, not a copy.
  const wish = inquiry.wish?.quote === quote ? inquiry.wish : undefined;
  const second = secondPriceOf(inquiry, quote);
  // A wish that is not yet paid leaves the quote at FIRST. Payment sets its `quotedAt` and moves
  // it to SECOND_AWAITED, and SECOND follows once `secondPriceOf` gives a price.
  const unanswered = wish?.quotedAt === undefined ? QuotationStatus.FIRST : QuotationStatus.SECOND_AWAITED;
  return {
    id: quote.id,
    inquirySheetId: inquiry.id,
    merchantId: quote.dealer.id,
    merchantName: quote.dealer.name,
    status: second ? QuotationStatus.SECOND : unanswered,
    subInquiryStatus: wish ? 1 : 0,
    firstQuotationInfo: infoOf(inquiry, quote, quote.price),
    secondQuotationInfo: second ? infoOf(inquiry, quote, second) : undefined,
    secondQuotationSheet: wish ? { wantedPrice: wish.price } : undefined,
  };
}

/**
 * Puts together the whole sheet as of now. The last two ids, ending in 1 and 2, are those under
 * which the cashier finds the deposit and the wish, so both sides must build them with `subIdOf`.
 */
export function sheetOf(inquiry: Inquiry): InquirySheet {
  const { id, offer, deposit, purchase } = inquiry;
  const status = statusOf(inquiry);
  // Quotes exist from the moment the inquiry is made, so they are held back here until the
  // dealers' answer is due. After a purchase only the chosen one is shown.
  const open = status === InquiryStatus.QUOTED ? inquiry.quotes : [];
  const quotes = purchase ? [purchase.quote] : open;
  return {
    id,
    status,
    deposit,
    statusName: STATUS_NAMES[status - 1] ?? "",
    orderId: purchase?.orderId,
    quotationCount: quotes.length,
    verificationCode: voucherOf(inquiry),
    cityName: inquiry.city.name,
    buyingOptions: payWayOf(inquiry),
    linkman: inquiry.linkman,
    mobilePhone: inquiry.mobile,
    createTimeStr: timeText(inquiry.askedAt),
    secInquiryPrice: WISH_DEPOSIT,
    inquiryGoods: {
      productId: offer.id,
      name: offer.model.name,
      guidePrice: offer.model.price,
      imgUrl: inquiry.sku.image,
      style: colorNamesOf(inquiry),
    },
    quotations: quotes.map((quote) => quotationOf(inquiry, quote)),
    subInquirys: [
      { id: subIdOf(inquiry, 0), deposit },
      ...(inquiry.wish ? [{ id: subIdOf(inquiry, 1), deposit: WISH_DEPOSIT }] : []),
    ],
  };
}

/**
 * The sums come from `billOfPurchase`, which `buyAt` also uses, so the summary and the order
 * agree. A deposit of 200 and a paid wish of 300 make 500, which is taken off the car's deposit.
 */
export const summaryOf = (inquiry: Inquiry, quote: Quote): InquiryPurchaseSummary => ({
  quotationId: quote.id,
  productName: inquiry.offer.model.name,
  imgUrl: inquiry.sku.image,
  style: colorNamesOf(inquiry),
  merchantName: quote.dealer.name,
  loanName: payWayOf(inquiry),
  ...billOfPurchase(inquiry, quote),
});
