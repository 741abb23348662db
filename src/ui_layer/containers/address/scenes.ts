import type { ParamsOf } from "@globals";

/** Delivery addresses and invoices. */
export const addressScenes = {
  AddressListPage: () => import("./book/AddressListPage"),
  AddressAddPage: () => import("./form/AddressAddPage"),
  AddressEditPage: () => import("./form/AddressEditPage"),
  AddressEditVirtualGoodPage: () => import("./form/AddressEditVirtualGoodPage"),
  InvoiceSetPage: () => import("./invoice/InvoiceSetPage"),
  InvoiceListPage: () => import("./invoiceHeads/InvoiceListPage"),
  InvoiceAddPage: () => import("./invoiceHeads/InvoiceAddPage"),
  InvoiceEditPage: () => import("./invoiceHeads/InvoiceEditPage"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof addressScenes> {}
}
