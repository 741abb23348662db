import type { ParamsOf } from "@globals";

/** Finding and comparing cars. */
export const carpkScenes = {
  CarPk: () => import("./list/CarPk"),
  CarPkMain: () => import("./page/CarPkMain"),
  CarPkRes: () => import("./matrix/CarPkRes"),
  SelectCarCore: () => import("./finder/SelectCarCore"),
  SelectCarCenter: () => import("./finder/SelectCarCenter"),
  ScreenCarBrand: () => import("./finder/ScreenCarBrand"),
  SelectCarSearchPage: () => import("./search/SelectCarSearchPage"),
  SearchCarBrandResult: () => import("./search/SearchCarBrandResult"),
  CarContrastSelectModels: () => import("./finder/CarContrastSelectModels"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carpkScenes> {}
}
