import type { ParamsOf } from "@globals";

/** Booking maintenance. */
export const maintenanceScenes = {
  SelectTime: () => import("./slots/SelectTime"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof maintenanceScenes> {}
}
