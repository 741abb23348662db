import { pictureOf } from "../pictures";
import { remembered } from "../state";
import { ok, type Routes, refuse, signedIn } from "../types";

/** Who has had the coupon that a share earns. */
const shared = remembered(() => ({ users: new Set<string>() }));

/** What web pages ask for through the app. */
export const routes: Routes = {
  "GET /life-main-mapp/annualcard-mapi/check/sharedCoupon": signedIn(({ user }) =>
    ok(shared.users.has(user.id) ? null : { amount: 100 }),
  ),
  "GET /life-main-mapp/annualcard-mapi/issue/sharedCoupon": signedIn(({ user }) => {
    if (shared.users.has(user.id)) return refuse("YHQ0001", "您已领取过优惠券");
    shared.users.add(user.id);
    return ok({ amount: 100 }, "");
  }),
  "POST /photo-mapp/upload": () => ok({ url: pictureOf("scenes/article-road-coast.svg") }),
};
