import type { ParamsOf } from "@globals";

/** Refunds, reviews and the scanner. */
export const afterSalesScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof afterSalesScenes> {}
}
