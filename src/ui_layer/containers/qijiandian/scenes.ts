import type { ParamsOf } from "@globals";

/** The car catalogue: brands, series and models. */
export const qijiandianScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof qijiandianScenes> {}
}
