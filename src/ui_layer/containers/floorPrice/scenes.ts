import type { ParamsOf } from "@globals";

/** Asking dealers for their lowest price. */
export const floorPriceScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof floorPriceScenes> {}
}
