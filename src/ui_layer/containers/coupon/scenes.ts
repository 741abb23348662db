/*
 * Registers the coupon scenes by name, each with a dynamic import that loads its page on demand
 * and with the wrappers `linked`, `ofUser` or both.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** The coupon wallet, and the pickers of the checkouts. */
export const couponScenes = {
  CouponManager: linked(() => import("./wallet/CouponManager")),
  CouponToOutdatePage: ofUser(() => import("./wallet/CouponToOutdatePage")),
  CouponHistoryPage: linked(() => import("./wallet/CouponHistoryPage")),
  CouponDetailPage: ofUser(() => import("./wallet/CouponDetailPage")),
  CouponUseRegular: linked(() => import("./wallet/CouponUseRegular")),
  CouponExchangePage: ofUser(linked(() => import("./exchange/CouponExchangePage"))),
  CouponUsePage: ofUser(() => import("./picker/CouponUsePage")),
  CouponWholeUsePage: ofUser(() => import("./picker/CouponWholeUsePage")),
};

/**
 * Adds these scenes' parameters to the shared navigation types, so a scene added above is included
 * without a second entry.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof couponScenes> {}
}
