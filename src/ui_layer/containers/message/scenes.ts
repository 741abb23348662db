import type { ParamsOf } from "@globals";

/** The message centre. */
export const messageScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof messageScenes> {}
}
