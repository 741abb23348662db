/*
 * Registers the car parameter screen, imported on demand, and declares its parameters for
 * navigation.
 */
import { linked, type ParamsOf } from "@globals";

export const carDetailScenes = {
  FixedPriceCarConfig: linked(() => import("./FixedPriceCarConfigPage")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carDetailScenes> {}
}
