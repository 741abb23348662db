import type { ParamsOf } from "@globals";

export const mainScenes = {
  MainScreen: () => import("./MainScreen"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof mainScenes> {}
}
