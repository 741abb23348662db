import type { ParamsOf } from "@globals";

/** Scenes of the app's own frame: what may be shown over any feature. */
export const shellScenes = {
  UpdateModal: () => import("./UpdateScene"),
  adView: () => import("./AdView"),
  NetFailure: () => import("./NetFailureScene"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof shellScenes> {}
}
