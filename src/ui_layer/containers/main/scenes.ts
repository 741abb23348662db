import type { ParamsOf } from "@globals";
import MainScreen from "./MainScreen";

export const mainScenes = {
  /** Every start shows it, so it comes with the app itself. */
  MainScreen: async () => ({ default: MainScreen }),
  HomePage: () => import("./HomePage"),
  CCommonPage: () => import("@components/floors/CCommonPage"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof mainScenes> {}
}
