import type { ParamsOf } from "@globals";

/** New cars in a group buy. */
export const groupBuyScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof groupBuyScenes> {}
}
