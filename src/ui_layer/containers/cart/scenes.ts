import type { ParamsOf } from "@globals";

/** The cart, and the checkouts of goods and services. */
export const cartScenes = {
  BuyCar: () => import("./cart/BuyCar"),
  RealgoodsSettlement: () => import("./checkout/RealgoodsSettlement"),
  RealgoodsList: () => import("./checkout/RealgoodsList"),
  VirtualGoodOrderConfirmPage: () => import("./virtual/VirtualGoodOrderConfirmPage"),
  VirtialGoodsSettlement: () => import("./virtual/VirtialGoodsSettlement"),
  VirtualGoodSkuPage: () => import("./virtual/VirtualGoodSkuPage"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cartScenes> {}
}
