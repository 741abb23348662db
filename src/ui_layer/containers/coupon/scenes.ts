import type { ParamsOf } from "@globals";

/** The coupon wallet, and the pickers of the checkouts. */
export const couponScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof couponScenes> {}
}
