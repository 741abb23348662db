/*
 * Maps the names of the car scenes to their screens. Each screen is named by an import inside a
 * function, so its code is asked for when that function runs and not along with this map.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** Finding and comparing cars. */
export const carpkScenes = {
  CarPk: linked(() => import("./list/CarPk")),
  CarPkMain: linked(() => import("./page/CarPkMain")),
  CarPkRes: linked(() => import("./matrix/CarPkRes")),
  SelectCarCore: linked(() => import("./finder/SelectCarCore")),
  SelectCarCenter: linked(() => import("./finder/SelectCarCenter")),
  ScreenCarBrand: linked(() => import("./finder/ScreenCarBrand")),
  SelectCarSearchPage: ofUser(linked(() => import("./search/SelectCarSearchPage"))),
  SearchCarBrandResult: ofUser(linked(() => import("./search/SearchCarBrandResult"))),
  CarContrastSelectModels: linked(() => import("./finder/CarContrastSelectModels")),
};

/**
 * Adds these scenes and their parameters to the shared navigation types, taken from the map
 * itself, so a new entry above needs no second declaration.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carpkScenes> {}
}
