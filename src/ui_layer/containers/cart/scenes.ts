import type { ParamsOf } from "@globals";

/** The cart, and the checkouts of goods and services. */
export const cartScenes = {
  BuyCar: () => import("./cart/BuyCar"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cartScenes> {}
}
