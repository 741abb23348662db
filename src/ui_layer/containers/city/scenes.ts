import type { ParamsOf } from "@globals";

export const cityScenes = {
  SelectCityV2: () => import("./SelectCityV2"),
  SelectCity: () => import("./SelectCity"),
  SelectCityShopPage: () => import("./SelectCityShopPage"),
  BaiduMapNavigator: () => import("./BaiduMapNavigator"),
  ShopBaiduMap: () => import("./ShopBaiduMap"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cityScenes> {}
}
