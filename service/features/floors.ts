import { saleLasts } from "../content/parts";
import { ok, type Routes } from "../types";

const ITEM_KILOMETRES = 5000;
const MOST_ITEMS = 6;

/** What single floors of the content pages ask for. */
export const routes: Routes = {
  "GET /common-main-mapp/newIndex-mapi/common/getLifeSeckillInfo": () =>
    ok({ "COMMON-TTMS-01": { timeSource: saleLasts() } }),
  "POST /life-main-mapp/maintenance-mapi/maintCount": ({ body }) =>
    ok(1 + (Math.floor(Number(body.mileage) / ITEM_KILOMETRES) % MOST_ITEMS)),
};
