import type { ParamsOf } from "@globals";

/** Dealers. */
export const flagshipScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof flagshipScenes> {}
}
