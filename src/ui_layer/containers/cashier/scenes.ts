import type { ParamsOf } from "@globals";

/** Where every paid road ends. */
export const cashierScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cashierScenes> {}
}
