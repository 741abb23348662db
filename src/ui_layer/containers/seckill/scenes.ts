import type { ParamsOf } from "@globals";

/** New cars in a flash sale. */
export const seckillScenes = {
  SecKillNewCarChannel: () => import("@components/seckill/SecKillNewCarChannel"),
  SecKillNewCarDetail: () => import("./detail/SecKillNewCarDetail"),
  SecKillNewCarDetailSelectSKU: () => import("./options/SecKillNewCarDetailSelectSKU"),
  DoOrderFail: () => import("./DoOrderFail"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof seckillScenes> {}
}
