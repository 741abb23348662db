import { settings } from "@app/globals/settings";

/** @public */
export const HttpUrlTable = {
  HTTP_URL_PBT: settings.servers.prod.API_DOMAIN,
  HTTP_URL_OBT: settings.testServer,
  HTTP_URL_ABT: settings.testServer,
  HTTP_URL_RELEASE: settings.testServer,
} as const;

/** Where the older requests go: the production service, whatever the run mode. */
export const HttpUrlConfig = {
  HTTP_URL_INDEX: HttpUrlTable.HTTP_URL_PBT,
  /** Whether callers answer from their sample data instead of sending. */
  HTTP_REQUEST_LOCAL_FILE: false,
};
