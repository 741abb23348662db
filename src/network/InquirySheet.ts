import type { Amount, Id } from "@globals";
import type { SentList } from "./read";

export const InquiryStatus = { UNPAID: 1, WAITING: 2, QUOTED: 3, BOUGHT: 4, CANCELLED: 5 } as const;
export const QuotationStatus = { FIRST: 2, SECOND_AWAITED: 3, SECOND: 4 } as const;

/** One floor-price inquiry: a row of the list, and the answer of the detail. Amounts are yuan. */
export interface InquirySheet {
  id: string;
  status: number;
  statusName: string;
  deposit?: Amount;
  /** The order of the car, once it is bought. */
  orderId?: string;
  quotationCount?: number;
  /** To show at the store. */
  verificationCode?: string;
  cityName?: string;
  buyingOptions?: string;
  linkman?: string;
  mobilePhone?: string;
  createTimeStr?: string;
  /** The deposit of a desired price. */
  secInquiryPrice?: Amount;
  inquiryGoods?: InquiryGoods;
  quotations?: SentList<InquiryQuotation>;
  /** What is paid for: first the inquiry itself, then the desired price. */
  subInquirys?: SentList<SubInquiry>;
}

export interface InquiryGoods {
  productId?: Id;
  name?: string;
  guidePrice?: Amount;
  imgUrl?: string;
  /** The chosen values by the names of their attributes: "外观颜色", "内饰颜色". */
  style?: Readonly<Record<string, string>>;
}

export interface SubInquiry {
  id: Id;
  deposit: Amount;
}

/** What one seller has answered. */
export interface InquiryQuotation {
  id?: number;
  /** The number of its inquiry. */
  inquirySheetId?: string;
  merchantId?: number;
  merchantName?: string;
  status?: number;
  /** Of a first quotation: 0 no desired price, 1 one that is not paid for. */
  subInquiryStatus?: number;
  firstQuotationInfo?: QuotationInfo;
  secondQuotationInfo?: QuotationInfo;
  secondQuotationSheet?: { wantedPrice?: Amount };
}

export interface QuotationInfo {
  /** Of the bare car. */
  price?: Amount;
  /** The saving against the guide price. */
  discountPrice?: Amount;
  estimatedTotalTax?: Amount;
  estimatedTotalPrice?: Amount;
  purchaseTax?: Amount;
  vehicleTax?: Amount;
  tci?: Amount;
  licensingFees?: Amount;
  commercialInsurance?: Amount;
  stockStatus?: string;
  availaTimeStr?: string;
  remark?: string;
}

/** What buying at a quotation comes to. */
export interface InquiryPurchaseSummary extends Pick<InquiryGoods, "imgUrl" | "style"> {
  quotationId?: Id;
  productName?: string;
  merchantName?: string;
  loanName?: string;
  price?: Amount;
  /** Paid already. */
  inquiryPrice?: Amount;
  /** To be paid now, and at the store. */
  orderPrice?: Amount;
  finalPayment?: Amount;
}
