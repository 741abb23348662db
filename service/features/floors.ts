import { saleLasts } from "../data/goods/flashSales";
import { ok, type Routes } from "../types";

/** What single floors of the content pages ask for. */
export const routes: Routes = {
  "GET /common-main-mapp/newIndex-mapi/common/getLifeSeckillInfo": () =>
    ok({ "COMMON-TTMS-01": { timeSource: saleLasts() } }),
};
