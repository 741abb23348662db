import { developerTool, inner, linked, type ParamsOf } from "@globals";

/** Buying a car on a loan. */
export const loanScenes = {
  CommonLoanPage: linked(() => import("./plan/calculator/CommonLoanPage")),
  PorductDetailLoanPage: linked(() => import("./plan/company/PorductDetailLoanPage")),
  CommonLoanPageOld: inner(() => import("./plan/older/CommonLoanPageOld")),
  MagnetSlider: linked(() => import("./plan/widgets/SliderScene")),
  CommitLoanReq: inner(() => import("./apply/CommitLoanReq")),
  ApplySuccess: inner(() => import("./apply/ApplySuccess")),
  CommitLoanReqOld: inner(() => import("./apply/CommitLoanReqOld")),
  CommitSuccessPage: inner(() => import("./apply/CommitSuccessPage")),
  LoanMainScreen: linked(() => import("./home/LoanMainScreen")),
  TestLoan: developerTool(() => import("./home/TestLoan")),
  VariedSelectForLoan: linked(() => import("./finder/VariedSelectForLoan")),
  BrandSelectForLoan: linked(() => import("./finder/BrandSelectForLoan")),
  BrandSelectForLoanSelectModel: linked(() => import("./finder/BrandSelectForLoanSelectModel")),
  MyLoanList: linked(() => import("./mine/MyLoanList")),
  MyLoanDetailPage: linked(() => import("./mine/MyLoanDetailPage")),
  MyLoanDetailPageOld: linked(() => import("./mine/MyLoanDetailPageOld")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof loanScenes> {}
}
