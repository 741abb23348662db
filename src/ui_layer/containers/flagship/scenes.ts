import type { ParamsOf } from "@globals";

/** Dealers. */
export const flagshipScenes = {
  SelectCarModels: () => import("./models/SelectCarModels"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof flagshipScenes> {}
}
