/*
 * Gives out the coupons that web pages offer: one shared coupon and a set of gift coupons. What a
 * user has had is asked of the wallet through hasHad, and grant adds to it, so the check has to
 * come before the grant.
 */
import { giftCoupons, shareCoupon } from "../data/wallet/kinds";
import { grant, hasHad } from "../data/wallet/wallet";
import { pictureOf } from "../pictures";
import { ok, type Routes, refuse, signedIn } from "../types";

/** What web pages ask for, by themselves or through the app. */
export const routes: Routes = {
  "GET /life-main-mapp/annualcard-mapi/check/sharedCoupon": signedIn(({ user }) =>
    ok(hasHad(user, shareCoupon) ? null : { amount: shareCoupon.value }),
  ),
  "GET /life-main-mapp/annualcard-mapi/issue/sharedCoupon": signedIn(({ user }) => {
    if (hasHad(user, shareCoupon)) return refuse("YHQ0001", "您已领取过优惠券");
    grant(user, shareCoupon);
    return ok({ amount: shareCoupon.value }, "");
  }),
  "GET /customer-main-mapp/cust-invitation-mapi/gift": signedIn(({ user }) =>
    ok({ taken: giftCoupons.every((kind) => hasHad(user, kind)) }),
  ),
  "POST /customer-main-mapp/cust-invitation-mapi/gift": signedIn(({ user }) => {
    // Grants just the kinds still lacking, so a repeated request adds nothing and a half-finished
    // set is completed.
    for (const kind of giftCoupons) if (!hasHad(user, kind)) grant(user, kind);
    return ok({ taken: true });
  }),
  "POST /photo-mapp/upload": () => ok({ url: pictureOf("scenes/article-road-coast.svg") }),
};
