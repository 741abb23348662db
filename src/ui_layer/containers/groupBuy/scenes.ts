/*
 * Maps the names of the group-buy scenes to their pages, each imported only when needed, with a
 * wrapper that sets how it may be reached.
 */
import { developerTool, inner, linked, ofUser, type ParamsOf } from "@globals";

/** New cars in a group buy. */
export const groupBuyScenes = {
  GroupPurchaseDetail: linked(() => import("./detail/GroupPurchaseDetail")),
  GroupPurchase: ofUser(inner(() => import("./order/GroupPurchase"))),
  MyGroupPurchaseList: linked(() => import("./mine/MyGroupPurchaseList")),
  GroupBuySelectCity: inner(() => import("./older/GroupBuySelectCity")),
  GroupBuyPayFail: () => import("./older/GroupBuyPayFail"),
  GroupBuyDetailPage: developerTool(() => import("./older/GroupBuyDetailPage")),
};

/**
 * Merges the params of these scenes into the app's own type, so a scene added above needs no entry
 * here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof groupBuyScenes> {}
}
