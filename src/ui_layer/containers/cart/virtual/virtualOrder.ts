/*
 * Builds the order for virtual goods from what the confirmation page collected and what was
 * entered at the checkout. It sends nothing itself. The receiver comes from the invoice alone,
 * whose fields have names of their own: country fills countyName and cityname fills streetName.
 */
import type { ServiceShopRecord } from "@app/services/city/shops";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import type { Buyer, CustomerInfo, ReserveInfo } from "@components/checkout/buyer";
import { invoiceTemplateOf, type OrderPayRequest } from "@components/checkout/ordering";
import { defaultCityInfo } from "@globals";
import type { CartData } from "@store/slices/buycar";

export interface VirtualSettlementParams {
  data?: CartData;
  shoppingType?: number;
  merchantType?: number;
  /** The contact; only its city is read. */
  defaultAddress?: Buyer["place"];
  reserveInfo?: ReserveInfo;
  customerInfo?: CustomerInfo;
  /** Their content stands in the two records above. */
  myDefaultCar?: Buyer["car"] & { carStr?: string };
  defaultShop?: Partial<ServiceShopRecord>;
  showInvoiceInfo?: boolean;
}

/** Nothing is delivered but the invoice. */
const receiverOf = (invoice: Partial<InvoiceInfo>) => ({
  provinceName: invoice.province || "",
  cityName: invoice.city || "",
  countyName: invoice.country || "",
  streetName: invoice.cityname || "",
  address: invoice.Address || "",
  mobileNum: invoice.userPhone || "",
  contacts: invoice.payeeName || "",
  streetId: invoice.streetId || "",
  provinceId: invoice.provinceId || "",
  cityId: invoice.cityId || "",
});

/**
 * The one remark becomes a list of one. Without a store its merchant fields are empty strings,
 * while the contact fields stay undefined. A missing or empty city is replaced by the default one.
 */
export function virtualOrderOf(
  { shoppingType, defaultAddress, reserveInfo: store, customerInfo }: VirtualSettlementParams,
  invoice: InvoiceInfo | undefined,
  remark: OrderPayRequest["cartRemarks"][number],
): OrderPayRequest {
  // Decides the receiver, too: deliveryTemplate is filled only if an invoice was chosen and a
  // template came of it, and is null otherwise.
  const invoiceTemplate = invoiceTemplateOf(invoice);
  return {
    invoiceTemplate,
    shoppingType,
    cityName: defaultAddress?.city || defaultCityInfo.name,
    cartRemarks: [remark],
    reserveInfo: {
      merchantId: store?.merchantId || "",
      merchantName: store?.merchantName || "",
      merchantAddress: store?.merchantAddress || "",
      merchantMobile: store?.merchantMobile || "",
      contactPhone: store?.contactPhone,
      contactName: store?.contactName,
    },
    customerInfo,
    deliveryTemplate: invoice && invoiceTemplate ? receiverOf(invoice) : null,
  };
}
