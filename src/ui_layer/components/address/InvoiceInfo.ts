import type { Id } from "@globals";

export const InvoiceType = { paper: 0, electronic: 1 } as const;
export const InvoiceHead = { personal: 1, company: 2 } as const;
/** By `selectContentIndex`. */
export const invoiceContents = { 1: "商品明细", 2: "汽车用品" } as const;

/** The invoice that an order carries. The keys are spelt as they are stored. */
export interface InvoiceInfo {
  /** "个人", or the unit's name. */
  title: string;
  invoiceType: (typeof InvoiceType)[keyof typeof InvoiceType];
  /** "商品明细" or "汽车用品"; an electronic invoice adds ",phone,mail". */
  content: string;
  /** What a checkout's row shows, such as "纸质（个人）". */
  invoiceInfo: string;
  company: string;
  /** The taxpayer's code. */
  identification: string;
  payeeName: string;
  province: string;
  provinceId: Id | undefined;
  city: string;
  cityId: Id | undefined;
  /** The county. */
  country: string;
  countryId: Id | undefined;
  /** Province, city and county run together. */
  provincename: string;
  /** The street's name. */
  cityname: string;
  streetId: Id | undefined;
  /** The detail address. */
  Address: string;
  userPhone: string;
  userMail: string;
  selectHeadIndex: (typeof InvoiceHead)[keyof typeof InvoiceHead];
  selectContentIndex: keyof typeof invoiceContents;
}

export interface InvoiceSetParams {
  /** What the form starts with. */
  invoiceInfo?: Partial<InvoiceInfo> | undefined;
  callback?: (invoice: InvoiceInfo, isSet: true) => void;
  /** False: no electronic invoice. */
  canChoose?: boolean;
  /** False: the order has a delivery address, and a paper invoice travels with the goods. */
  fictitious?: boolean;
  /** No paper invoice. */
  isYearCard?: boolean;
  /** What the caller's row shows. */
  invoiceMess?: string | undefined;
}

/** What a checkout's row shows while no invoice is chosen. */
export const NO_INVOICE_TEXT = "设置发票信息";

type Summed = Pick<InvoiceInfo, "invoiceType" | "selectHeadIndex" | "company">;

export function invoiceSummary({ invoiceType, selectHeadIndex, company }: Summed): string {
  const head = selectHeadIndex === InvoiceHead.company ? `单位-${company}` : "个人";
  return `${invoiceType === InvoiceType.paper ? "纸质" : "电子"}（${head}）`;
}
