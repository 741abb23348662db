import type { ParamsOf } from "@globals";

/** Car goods in the daily flash sale and in group buys. */
export const goodsSalesScenes = {
  CarLifeSecKillList: () => import("./flashSale/CarLifeSecKillList"),
  CarLifeSecKillDetail: () => import("./flashSale/CarLifeSecKillDetail"),
  CarLiveGroupPurchaseChannel: () => import("./groupBuy/channel/CarLiveGroupPurchaseChannel"),
  CarLiveGroupPurchaseDetail: () => import("./groupBuy/detail/CarLiveGroupPurchaseDetail"),
  CarLiveGroupPurchaseRule: () => import("./groupBuy/CarLiveGroupPurchaseRule"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof goodsSalesScenes> {}
}
