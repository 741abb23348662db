import { inner, type ParamsOf } from "@globals";

export const myCarScenes = {
  MyCarList: () => import("./carList/MyCarList"),
  CarInfo: () => import("./carInfo/CarInfo"),
  SelectBrands: () => import("./SelectBrands"),
  // The steps that follow go on with what the first one has picked.
  SearchBrands: inner(() => import("./SearchBrands")),
  SelectCars: inner(() => import("@components/myCar/SelectCars")),
  Provinces: inner(() => import("@components/myCar/Provinces")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof myCarScenes> {}
}
