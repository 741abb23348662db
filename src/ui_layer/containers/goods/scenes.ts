import type { ParamsOf } from "@globals";

/** Car-life goods: finding them, and their page. */
export const goodsScenes = {
  CommodityClassify: () => import("./categories/CommodityClassify"),
  CommidityList: () => import("./list/CommidityList"),
  CommidithSiftView: () => import("./list/CommidithSiftView"),
  GoodsDetailsPage: () => import("./detail/GoodsDetailsPage"),
  AddBuyList: () => import("./addBuy/AddBuyList"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof goodsScenes> {}
}
