import type { ParamsOf } from "@globals";

export const bookingScenes = {
  ContractDetail: () => import("./contract/ContractDetail"),
  CarInfoCalcPop: () => import("./calculator/CalculatorScene"),
  BuyItNowChangeCar: () => import("./BuyItNowChangeCar"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof bookingScenes> {}
}
