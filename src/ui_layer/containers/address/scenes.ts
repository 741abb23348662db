/*
 * Maps scene names to functions that import the page's module, so a page is loaded only when its
 * function is called. The table's own type then supplies the parameter types for navigation.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** Delivery addresses and invoices. */
export const addressScenes = {
  AddressListPage: linked(() => import("./book/AddressListPage")),
  AddressAddPage: ofUser(linked(() => import("./form/AddressAddPage"))),
  AddressEditPage: ofUser(() => import("./form/AddressEditPage")),
  AddressEditVirtualGoodPage: ofUser(() => import("./form/AddressEditVirtualGoodPage")),
  InvoiceSetPage: ofUser(() => import("./invoice/InvoiceSetPage")),
  InvoiceListPage: linked(() => import("./invoiceHeads/InvoiceListPage")),
  InvoiceAddPage: ofUser(linked(() => import("./invoiceHeads/InvoiceAddPage"))),
  InvoiceEditPage: ofUser(linked(() => import("./invoiceHeads/InvoiceEditPage"))),
};

/**
 * Merges with the interface declared in that module, so a scene added to the table brings its
 * parameters along without a second list to maintain.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof addressScenes> {}
}
