/*
 * Lists the city scenes with the imports that load each on demand, and merges their parameters
 * into SceneParams, so that navigation is typed by them.
 */
import { linked, type ParamsOf } from "@globals";

export const cityScenes = {
  SelectCityV2: linked(() => import("./pickers/SelectCityV2")),
  SelectCity: linked(() => import("./pickers/SelectCity")),
  SelectCityShopPage: linked(() => import("./shops/SelectCityShopPage")),
  BaiduMapNavigator: () => import("./maps/BaiduMapNavigator"),
  ShopBaiduMap: () => import("./maps/ShopBaiduMap"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cityScenes> {}
}
