import { ok, type Routes } from "../types";

/** What the app asks at its start, before it shows anything of a feature. */
export const routes: Routes = {
  "GET /ncar-flagship-mapp/configApi/getConfigs": () => ok([{ key: "finance_visible", values: "0" }]),
  "POST /common-main-mapp/appinfo-mapi/loginfo": () => ok(),
  "GET /common-main-mapp/headlines-mapi/headlines/checknews/:since": () => ok(true),
  "GET /customer-main-mapp/message-mapi/changeReadState/template/:id": () => ok(),
  "GET /appversion-main-mapp/appupgrade-api/isUpgrade": () => ok({ upgradeType: 0 }),
  "GET /statistics-rest-app/api/statistics": () => ok("flow-1"),
  "POST /statistics-rest-app/api/batchStatistics": () => ok(),
  "GET /customer/appdeviceinfo/bindAppDevice": () => ok(),
  "GET /customer/appdeviceinfo/unbindAppDevice": () => ok(),
  "GET /api/deployment/": () => ({ code: "0001", msg: "没有新的版本", success: true }),
};
