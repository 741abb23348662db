import type { ParamsOf } from "@globals";

/** Car goods in the daily flash sale and in group buys. */
export const goodsSalesScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof goodsSalesScenes> {}
}
