/*
 * Maps scene names to loaders that import each scene's module on demand, and adds the scenes'
 * parameter types to the app's navigation.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** Car-life goods: finding them, and their page. */
export const goodsScenes = {
  CommodityClassify: linked(() => import("./categories/CommodityClassify")),
  CommidityList: ofUser(linked(() => import("./list/CommidityList"))),
  CommidithSiftView: () => import("./list/CommidithSiftView"),
  GoodsDetailsPage: linked(() => import("./detail/GoodsDetailsPage")),
  AddBuyList: () => import("./addBuy/AddBuyList"),
};

/**
 * Derived from goodsScenes, so a scene added there is typed here too.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof goodsScenes> {}
}
