import type { ParamsOf } from "@globals";

/** Articles, videos and their search. */
export const discoverScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof discoverScenes> {}
}
