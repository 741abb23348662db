import type { ParamsOf } from "@globals";

/** Car wash and spray paint. */
export const carCareScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carCareScenes> {}
}
