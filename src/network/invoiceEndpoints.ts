import { Cnf } from "@globals";

/** Only the local service is known to answer it, so it stands beside the table of endpoints. */
export const INVOICE_LIST = `${Cnf.API_DOMAIN}/customer-main-mapp/invoice-mapi/list`;
