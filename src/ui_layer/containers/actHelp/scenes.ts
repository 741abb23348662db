/*
 * Ties the campaign's scenes to dynamic imports and merges their parameters into `SceneParams`, so
 * the two stay in step.
 */
import { linked, type ParamsOf } from "@globals";

/** Friends help, and the goods are free. */
export const actHelpScenes = {
  ActHelpMainScroll: linked(() => import("./home/ActHelpMainScroll")),
  ActHelpMain: linked(() => import("./home/ActHelpMain")),
  ActHelpDetail: linked(() => import("./detail/ActHelpDetail")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof actHelpScenes> {}
}
