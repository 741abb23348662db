import { linked, type ParamsOf, type SceneKey } from "@globals";
import MainScreen from "./MainScreen";

export const mainScenes = {
  /** Every start shows it, so it comes with the app itself. */
  MainScreen: linked(async () => ({ default: MainScreen })),
  HomePage: linked(() => import("./HomePage")),
  CCommonPage: linked(() => import("@components/floors/CCommonPage")),
};

/** Where users go next from the main screen, the most frequent first. Their code comes while it is read. */
export const nextScenes = [
  "HomePageSearch",
  "GoodsDetailsPage",
  "SearchCarList",
  "NewCarChannel",
  "CommonWebView",
  "NewsDetailPage",
  "CommonPage",
  "SelectCityV2",
  "UserLogin",
  "MoreServicePage",
] as const satisfies readonly SceneKey[];

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof mainScenes> {}
}
