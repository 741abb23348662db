import type { ParamsOf } from "@globals";

/** What the user has bought. */
export const orderScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof orderScenes> {}
}
