/*
 * Ties scene names to pages that are imported only when asked for, and hands their parameters to
 * the typed navigation.
 */
import { linked, type ParamsOf } from "@globals";

/** Car goods in the daily flash sale and in group buys. */
export const goodsSalesScenes = {
  CarLifeSecKillList: linked(() => import("./flashSale/CarLifeSecKillList")),
  CarLifeSecKillDetail: linked(() => import("./flashSale/CarLifeSecKillDetail")),
  CarLiveGroupPurchaseChannel: linked(() => import("./groupBuy/channel/CarLiveGroupPurchaseChannel")),
  CarLiveGroupPurchaseDetail: linked(() => import("./groupBuy/detail/CarLiveGroupPurchaseDetail")),
  CarLiveGroupPurchaseRule: linked(() => import("./groupBuy/CarLiveGroupPurchaseRule")),
};

declare module "@app/globals/navigation" {
  // Declaration merging: the parameters derive from the map above, so a scene added there is typed
  // here too.
  interface SceneParams extends ParamsOf<typeof goodsSalesScenes> {}
}
