import type { ParamsOf } from "@globals";

/** Finding and comparing cars. */
export const carpkScenes = {
  CarPk: () => import("./list/CarPk"),
  CarPkMain: () => import("./page/CarPkMain"),
  CarPkRes: () => import("./matrix/CarPkRes"),
  CarContrastSelectModels: () => import("./finder/CarContrastSelectModels"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carpkScenes> {}
}
