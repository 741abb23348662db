import type { ParamsOf } from "@globals";

/** Car-life goods: finding them, and their page. */
export const goodsScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof goodsScenes> {}
}
