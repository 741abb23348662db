import type { ParamsOf } from "@globals";

/** The lottery with coins. */
export const duobaoScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof duobaoScenes> {}
}
