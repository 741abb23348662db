import type { ParamsOf } from "@globals";

/** Friends help, and the goods are free. */
export const actHelpScenes = {
  ActHelpMainScroll: () => import("./home/ActHelpMainScroll"),
  ActHelpMain: () => import("./home/ActHelpMain"),
  ActHelpDetail: () => import("./detail/ActHelpDetail"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof actHelpScenes> {}
}
