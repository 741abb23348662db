import type { ParamsOf } from "@globals";

export const commonPageScenes = {
  CommonPage: () => import("./CommonPage"),
  MoreServicePage: () => import("./MoreServicePage"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof commonPageScenes> {}
}
