import { developerTool, type ParamsOf } from "@globals";

/** Buying a car on a loan. */
export const loanScenes = {
  LoanMainScreen: () => import("./home/LoanMainScreen"),
  TestLoan: developerTool(() => import("./home/TestLoan")),
  VariedSelectForLoan: () => import("./finder/VariedSelectForLoan"),
  BrandSelectForLoan: () => import("./finder/BrandSelectForLoan"),
  BrandSelectForLoanSelectModel: () => import("./finder/BrandSelectForLoanSelectModel"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof loanScenes> {}
}
