import type { ParamsOf } from "@globals";

/** Friends help, and the goods are free. */
export const actHelpScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof actHelpScenes> {}
}
