import type { ParamsOf } from "@globals";

export const cityScenes = {
  SelectCityV2: () => import("./pickers/SelectCityV2"),
  SelectCity: () => import("./pickers/SelectCity"),
  SelectCityShopPage: () => import("./shops/SelectCityShopPage"),
  BaiduMapNavigator: () => import("./maps/BaiduMapNavigator"),
  ShopBaiduMap: () => import("./maps/ShopBaiduMap"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cityScenes> {}
}
