/*
 * Shows the invoice text of an order in a row that opens the invoice settings, which get
 * `onChoose` as their callback.
 */
import { type InvoiceInfo, type InvoiceSetParams, NO_INVOICE_TEXT } from "@components/address/InvoiceInfo";
import { InfoRow } from "@components/rows/InfoRow";
import { HelperUtils, openScene } from "@globals";

interface InvoiceRowProps extends Required<Pick<InvoiceSetParams, "canChoose" | "fictitious">> {
  invoice: Partial<InvoiceInfo> | undefined;
  onChoose: (invoice: InvoiceInfo) => void;
}

/** The invoice of an order, and the way to its settings. */
export function InvoiceRow({ invoice = {}, onChoose, ...kinds }: InvoiceRowProps) {
  // An empty text falls back to the default as well, not just a missing one. The settings page
  // gets the same text that the row shows.
  const text = invoice.invoiceInfo || NO_INVOICE_TEXT;
  const chooseInvoice = () => {
    HelperUtils.uploadAction(195);
    openScene("InvoiceSetPage", { ...kinds, invoiceInfo: invoice, invoiceMess: text, callback: onChoose });
  };
  return (
    <InfoRow title="发票信息" onPress={chooseInvoice}>
      {text}
    </InfoRow>
  );
}
