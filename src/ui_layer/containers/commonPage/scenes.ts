/*
 * Maps two scene names to dynamic imports and adds their params to the SceneParams type.
 */
import { linked, type ParamsOf } from "@globals";

export const commonPageScenes = {
  CommonPage: linked(() => import("./CommonPage")),
  MoreServicePage: linked(() => import("./MoreServicePage")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof commonPageScenes> {}
}
