import { grant, hasHad } from "../books/wallet";
import { shareCoupon } from "../books/walletKinds";
import { pictureOf } from "../pictures";
import { ok, type Routes, refuse, signedIn } from "../types";

/** What web pages ask for through the app. */
export const routes: Routes = {
  "GET /life-main-mapp/annualcard-mapi/check/sharedCoupon": signedIn(({ user }) =>
    ok(hasHad(user, shareCoupon) ? null : { amount: shareCoupon.value }),
  ),
  "GET /life-main-mapp/annualcard-mapi/issue/sharedCoupon": signedIn(({ user }) => {
    if (hasHad(user, shareCoupon)) return refuse("YHQ0001", "您已领取过优惠券");
    grant(user, shareCoupon);
    return ok({ amount: shareCoupon.value }, "");
  }),
  "POST /photo-mapp/upload": () => ok({ url: pictureOf("scenes/article-road-coast.svg") }),
};
