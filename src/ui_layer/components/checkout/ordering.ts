import { submitOrder } from "@app/services/order/OrderApi";
import { type InvoiceInfo, InvoiceType } from "@components/address/InvoiceInfo";
import type { Id } from "@globals";
import { codeOf } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { CustomerInfo, ReserveInfo } from "./buyer";
import type { ServiceOrderRequest } from "./service/serviceOrder";

export interface InvoiceTemplate {
  invoiceType: InvoiceInfo["invoiceType"];
  invoiceTitle: string;
  /** The content; of an electronic invoice also ",mobile,mail". */
  invoiceDetail: string;
  invoiceTaxpayerCode: string;
}

/** It names no goods: the service orders the settlement that it holds for the shopping type. */
export interface OrderPayRequest {
  shoppingType: number | undefined;
  cityName: string;
  cartRemarks: { remark: string; merchantId: Id }[];
  invoiceTemplate?: InvoiceTemplate | undefined;
  reserveInfo?: ReserveInfo;
  customerInfo?: CustomerInfo | undefined;
  /** Where the invoice of virtual goods is sent. */
  deliveryTemplate?: Readonly<Record<string, Id>> | null;
}

/** Answers the order's number. */
export const sendOrder = (request: OrderPayRequest | ServiceOrderRequest) =>
  submitOrder<Id>(ApiEndpoints.WSAH_ORDERPAY, request);

export function invoiceTemplateOf(invoice: Partial<InvoiceInfo> = {}): InvoiceTemplate | undefined {
  const { invoiceType, title, content, identification } = invoice;
  if (invoiceType !== InvoiceType.paper && invoiceType !== InvoiceType.electronic) return undefined;
  return {
    invoiceType,
    invoiceTitle: title || "",
    invoiceDetail: content || "",
    invoiceTaxpayerCode: identification || "",
  };
}

/** Merchants of this type give electronic invoices. */
export const givesElectronicInvoice = (merchantType: unknown): boolean => codeOf(merchantType) === 6;
