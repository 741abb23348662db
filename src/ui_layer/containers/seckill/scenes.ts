import type { ParamsOf } from "@globals";

/** New cars in a flash sale. */
export const seckillScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof seckillScenes> {}
}
