import { developerTool, inner, type ParamsOf } from "@globals";

/** Buying a car on a loan. */
export const loanScenes = {
  CommonLoanPage: () => import("./plan/calculator/CommonLoanPage"),
  PorductDetailLoanPage: () => import("./plan/company/PorductDetailLoanPage"),
  CommonLoanPageOld: inner(() => import("./plan/older/CommonLoanPageOld")),
  MagnetSlider: () => import("./plan/widgets/SliderScene"),
  CommitLoanReq: inner(() => import("./apply/CommitLoanReq")),
  ApplySuccess: inner(() => import("./apply/ApplySuccess")),
  CommitLoanReqOld: inner(() => import("./apply/CommitLoanReqOld")),
  CommitSuccessPage: inner(() => import("./apply/CommitSuccessPage")),
  LoanMainScreen: () => import("./home/LoanMainScreen"),
  TestLoan: developerTool(() => import("./home/TestLoan")),
  VariedSelectForLoan: () => import("./finder/VariedSelectForLoan"),
  BrandSelectForLoan: () => import("./finder/BrandSelectForLoan"),
  BrandSelectForLoanSelectModel: () => import("./finder/BrandSelectForLoanSelectModel"),
  MyLoanList: () => import("./mine/MyLoanList"),
  MyLoanDetailPage: () => import("./mine/MyLoanDetailPage"),
  MyLoanDetailPageOld: () => import("./mine/MyLoanDetailPageOld"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof loanScenes> {}
}
