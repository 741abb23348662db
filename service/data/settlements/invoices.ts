// The invoice of each user's last order, which his next checkout starts with.
import type { InvoiceTemplate } from "@components/checkout/ordering";
import type { SavedInvoiceRecord } from "@components/checkout/savedInvoice";
import { ofEachUser, type User } from "../../state";

const invoices = ofEachUser<{ last?: SavedInvoiceRecord }>(
  () => ({}),
  () => ({}),
);

export const lastInvoiceOf = (user: User): SavedInvoiceRecord | undefined => invoices.get(user).last;

/** An invoice as its order keeps it. */
export const invoiceInfoOf = (sent: Partial<Record<keyof InvoiceTemplate, unknown>>) => ({
  invoiceType: String(sent.invoiceType),
  invoiceTitle: String(sent.invoiceTitle ?? ""),
  invoiceDetail: String(sent.invoiceDetail ?? ""),
});

export function rememberInvoice(user: User, invoice: InvoiceTemplate): void {
  // The receiver of an electronic invoice travels inside its content.
  const [content, invoiceReceiverMobile = "", invoiceReceiverEmail = ""] = String(
    invoice.invoiceDetail,
  ).split(",");
  const isPersonal = invoice.invoiceTitle === "个人";
  invoices.get(user).last = {
    invoiceType: invoice.invoiceType,
    invoiceDetailType: content === "汽车用品" ? 1 : 0,
    invoiceTitleType: isPersonal ? 0 : 1,
    invoiceTitleUnit: isPersonal ? "" : invoice.invoiceTitle,
    invoiceTitleTaxpayer: invoice.invoiceTaxpayerCode,
    invoiceReceiverMobile,
    invoiceReceiverEmail,
  };
}
