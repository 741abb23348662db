import type { ParamsOf } from "@globals";

/** The coupon wallet, and the pickers of the checkouts. */
export const couponScenes = {
  CouponManager: () => import("./wallet/CouponManager"),
  CouponToOutdatePage: () => import("./wallet/CouponToOutdatePage"),
  CouponHistoryPage: () => import("./wallet/CouponHistoryPage"),
  CouponDetailPage: () => import("./wallet/CouponDetailPage"),
  CouponUseRegular: () => import("./wallet/CouponUseRegular"),
  CouponExchangePage: () => import("./exchange/CouponExchangePage"),
  CouponUsePage: () => import("./picker/CouponUsePage"),
  CouponWholeUsePage: () => import("./picker/CouponWholeUsePage"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof couponScenes> {}
}
