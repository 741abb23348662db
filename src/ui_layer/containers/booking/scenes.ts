import type { ParamsOf } from "@globals";

export const bookingScenes = {
  ContractDetail: () => import("./contract/ContractDetail"),
  CarInfoCalcPop: () => import("./calculator/CalculatorScene"),
  BuyItNowChangeCar: () => import("./models/BuyItNowChangeCar"),
  NormalSelectCity: () => import("./options/NormalSelectCity"),
  ShoppeList: () => import("./stores/ShoppeList"),
  CarWashMap: () => import("./stores/CarWashMap"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof bookingScenes> {}
}
