import type { ParamsOf } from "@globals";

/** Delivery addresses and invoices. */
export const addressScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof addressScenes> {}
}
