/*
 * Checks that the endpoints are fixed when their module loads: switching the configuration
 * afterwards leaves them on the production domains.
 */
import { Cnf, ServerConfigTable, setCnf } from "@globals";
import { afterEach, expect, it } from "vitest";
import { ApiEndpoints } from "./ApiEndpoints";

/**
 * Taken before any test switches it, so that the switch can be undone for later tests.
 */
const started = Cnf;
afterEach(() => setCnf(started));

it("keeps the addresses of the run mode that the app started in", () => {
  setCnf(ServerConfigTable.uat);
  const { API_DOMAIN, SHARE_DOMAIN } = ServerConfigTable.prod;
  expect(ApiEndpoints.USER_LOGIN).toBe(`${API_DOMAIN}/customer-sso-mapp/api/login`);
  expect(ApiEndpoints.CONSULTATIONLIST).toBe(`${API_DOMAIN}//ncar-flagship-mapp/flagShipApi/getArticleList`);
  expect(ApiEndpoints.NEWS_H5).toBe(`${SHARE_DOMAIN}/discovery/`);
});
