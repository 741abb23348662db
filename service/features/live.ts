import { ok, type Routes } from "../types";

/** What an article offers to those who watch its live room. */
export const routes: Routes = {
  "GET /common-main-mapp/livesellcar-mapi/findLiveSellCarEntrance/:articleId": () =>
    ok({
      btnSwitch: true,
      btnMsg: "领取购车券",
      btnLoginSwitch: true,
      actiUrlh5: JSON.stringify({ actionName: "CouponManager" }),
    }),
};
