/*
 * Describes the request for the user's invoices; the call starts when `callAPI` runs, and without
 * a query it passes an empty object.
 */
import { HttpClient } from "@network/HttpClient";
import { INVOICE_LIST } from "@network/invoiceEndpoints";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { InvoiceRecord } from "../slices/fetchSlice";

export const fetchInvoiceList = (query: object = {}): CallApiAction<InvoiceRecord[]> => ({
  types: [ActionTypes.INVOICE_LIST_FETCH, ActionTypes.INVOICE_LIST_SUCC, ActionTypes.INVOICE_LIST_FAILURE],
  callAPI: () => HttpClient.get(INVOICE_LIST, query),
});
