/*
 * Lists the scenes around a user's cars. Each module is imported only when its loader runs, and
 * the wrapper around the loader sets how the scene may be reached.
 */
import { inner, linked, ofUser, type ParamsOf } from "@globals";

export const myCarScenes = {
  MyCarList: linked(() => import("./carList/MyCarList")),
  CarInfo: ofUser(() => import("./carInfo/CarInfo")),
  SelectBrands: linked(() => import("./picker/SelectBrands")),
  // These go on with what their callers have begun, and are of no use without it.
  SearchBrands: ofUser(inner(() => import("./picker/SearchBrands"))),
  SelectCars: inner(() => import("@components/myCar/SelectCars")),
  SelectEngines: inner(() => import("./steps/SelectEngines")),
  SelectDates: inner(() => import("./steps/SelectDates")),
  SelectProduceYear: inner(() => import("./steps/SelectProduceYear")),
  SelecteMissions: inner(() => import("./steps/SelecteMissions")),
  Provinces: inner(() => import("@components/myCar/Provinces")),
};

/**
 * Merges the parameters of these scenes into the app-wide type, so a scene added above is typed
 * without a change here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof myCarScenes> {}
}
