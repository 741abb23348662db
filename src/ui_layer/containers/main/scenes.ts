import type { ParamsOf } from "@globals";

export const mainScenes = {
  MainScreen: () => import("./MainScreen"),
  HomePage: () => import("./HomePage"),
  CCommonPage: () => import("@components/floors/CCommonPage"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof mainScenes> {}
}
