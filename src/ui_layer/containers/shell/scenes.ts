import { NetFailure } from "@components/states/NetFailure";
import type { ParamsOf } from "@globals";

/** Scenes of the app's own frame: what may be shown over any feature. */
export const shellScenes = {
  UpdateModal: () => import("./UpdateScene"),
  adView: () => import("./AdView"),
  NetFailure: async () => ({ default: NetFailure }),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof shellScenes> {}
}
