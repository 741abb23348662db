import { linked, type ParamsOf } from "@globals";

/** Delivery addresses and invoices. */
export const addressScenes = {
  AddressListPage: linked(() => import("./book/AddressListPage")),
  AddressAddPage: linked(() => import("./form/AddressAddPage")),
  AddressEditPage: () => import("./form/AddressEditPage"),
  AddressEditVirtualGoodPage: () => import("./form/AddressEditVirtualGoodPage"),
  InvoiceSetPage: () => import("./invoice/InvoiceSetPage"),
  InvoiceListPage: linked(() => import("./invoiceHeads/InvoiceListPage")),
  InvoiceAddPage: linked(() => import("./invoiceHeads/InvoiceAddPage")),
  InvoiceEditPage: linked(() => import("./invoiceHeads/InvoiceEditPage")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof addressScenes> {}
}
