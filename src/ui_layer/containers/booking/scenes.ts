import { developerTool, inner, type ParamsOf } from "@globals";

export const bookingScenes = {
  BuyItNowPage: () => import("./carPage/BuyItNowPage"),
  BookOrder: inner(() => import("./order/BookOrder")),
  BookOrderForLoan: () => import("./loanOrder/BookOrderForLoan"),
  LoanAttrPop: () => import("./loanOrder/LoanAttrScene"),
  ContractDetail: () => import("./contract/ContractDetail"),
  CarInfoCalcPop: () => import("./calculator/CalculatorScene"),
  BuyItNowChangeCar: () => import("./models/BuyItNowChangeCar"),
  NormalSelectCity: () => import("./options/NormalSelectCity"),
  ShoppeList: () => import("./stores/ShoppeList"),
  CarWashMap: () => import("./stores/CarWashMap"),
  NormalSelectCityForWeb: () => import("./options/web/NormalSelectCityForWeb"),
  FixedPriceChannel: developerTool(() => import("./early/FixedPriceChannel")),
  FixedPriceCar: developerTool(() => import("./early/FixedPriceCar")),
  FixedPriceSubmit: developerTool(() => import("./early/FixedPriceSubmit")),
  CarInfoCalc: () => import("./early/CarInfoCalc"),
  CommonProblem: () => import("./early/CommonProblem"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof bookingScenes> {}
}
