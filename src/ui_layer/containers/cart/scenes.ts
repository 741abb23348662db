import { inner, linked, ofUser, type ParamsOf } from "@globals";

/** The cart, and the checkouts of goods and services. */
export const cartScenes = {
  BuyCar: linked(() => import("./cart/BuyCar")),
  RealgoodsSettlement: ofUser(() => import("./checkout/RealgoodsSettlement")),
  RealgoodsList: ofUser(() => import("./checkout/RealgoodsList")),
  // These two show the settlement that they are handed, and order the one that the service holds.
  VirtualGoodOrderConfirmPage: ofUser(inner(() => import("./virtual/VirtualGoodOrderConfirmPage"))),
  VirtialGoodsSettlement: ofUser(inner(() => import("./virtual/VirtialGoodsSettlement"))),
  VirtualGoodSkuPage: linked(() => import("./virtual/VirtualGoodSkuPage")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cartScenes> {}
}
