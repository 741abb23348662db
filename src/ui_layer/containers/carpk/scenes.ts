import type { ParamsOf } from "@globals";

/** Finding and comparing cars. */
export const carpkScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carpkScenes> {}
}
