import type { ParamsOf } from "@globals";

/** Year cards and their bookings. */
export const yearcardScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof yearcardScenes> {}
}
