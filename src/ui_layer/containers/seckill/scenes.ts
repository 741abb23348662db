/*
 * Ties the scene names of the flash sale to imports that load each scene when it is asked for, and
 * adds their parameters to the app's navigation types.
 */
import { linked, type ParamsOf } from "@globals";

/** New cars in a flash sale. */
export const seckillScenes = {
  SecKillNewCarChannel: linked(() => import("@components/seckill/SecKillNewCarChannel")),
  SecKillNewCarDetail: linked(() => import("./detail/SecKillNewCarDetail")),
  SecKillNewCarDetailSelectSKU: () => import("./options/SecKillNewCarDetailSelectSKU"),
  DoOrderFail: () => import("./DoOrderFail"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof seckillScenes> {}
}
