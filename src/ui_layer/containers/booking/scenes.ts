/*
 * Maps the name of each booking scene to a function that imports its module, so that a page's code
 * is loaded when that function is first called and not with this table. The wrappers around some
 * loaders are nested where a scene needs more than one of them. The parameter types are derived
 * from the same table, which keeps names and types together.
 */
import { developerTool, inner, linked, ofUser, type ParamsOf } from "@globals";

export const bookingScenes = {
  BuyItNowPage: linked(() => import("./carPage/BuyItNowPage")),
  BookOrder: ofUser(inner(() => import("./order/BookOrder"))),
  BookOrderForLoan: ofUser(linked(() => import("./loanOrder/BookOrderForLoan"))),
  LoanAttrPop: () => import("./loanOrder/LoanAttrScene"),
  ContractDetail: () => import("./contract/ContractDetail"),
  CarInfoCalcPop: () => import("./calculator/CalculatorScene"),
  BuyItNowChangeCar: linked(() => import("./models/BuyItNowChangeCar")),
  NormalSelectCity: () => import("./options/NormalSelectCity"),
  ShoppeList: linked(() => import("./stores/ShoppeList")),
  CarWashMap: () => import("./stores/CarWashMap"),
  NormalSelectCityForWeb: linked(() => import("./options/web/NormalSelectCityForWeb")),
  FixedPriceChannel: developerTool(() => import("./early/FixedPriceChannel")),
  FixedPriceCar: developerTool(() => import("./early/FixedPriceCar")),
  FixedPriceSubmit: ofUser(developerTool(() => import("./early/FixedPriceSubmit"))),
  CarInfoCalc: linked(() => import("./early/CarInfoCalc")),
  CommonProblem: linked(() => import("./early/CommonProblem")),
};

/**
 * Declaration merging adds these scenes to the app-wide `SceneParams`, so a new entry above is
 * typed without a second list.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof bookingScenes> {}
}
