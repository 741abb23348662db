import type { ParamsOf } from "@globals";

/** What developers need while they work on the app. */
export const devToolsScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof devToolsScenes> {}
}
