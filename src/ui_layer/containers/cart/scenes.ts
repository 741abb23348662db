import type { ParamsOf } from "@globals";

/** The cart, and the checkouts of goods and services. */
export const cartScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cartScenes> {}
}
