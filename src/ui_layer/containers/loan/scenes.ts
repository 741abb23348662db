/*
 * Maps the name of each loan scene to a loader for its page. The pages are named in dynamic
 * imports, so listing one here does not load its code. The wrapper around a loader (linked, ofUser
 * with inner, or developerTool) sets what kind of scene it is, and the key is the name it is
 * opened by.
 */
import { developerTool, inner, linked, ofUser, type ParamsOf } from "@globals";

/** Buying a car on a loan. */
export const loanScenes = {
  CommonLoanPage: linked(() => import("./plan/calculator/CommonLoanPage")),
  PorductDetailLoanPage: linked(() => import("./plan/company/PorductDetailLoanPage")),
  CommonLoanPageOld: ofUser(inner(() => import("./plan/older/CommonLoanPageOld"))),
  MagnetSlider: linked(() => import("./plan/widgets/SliderScene")),
  CommitLoanReq: ofUser(inner(() => import("./apply/CommitLoanReq"))),
  ApplySuccess: ofUser(inner(() => import("./apply/ApplySuccess"))),
  CommitLoanReqOld: ofUser(inner(() => import("./apply/CommitLoanReqOld"))),
  CommitSuccessPage: ofUser(inner(() => import("./apply/CommitSuccessPage"))),
  LoanMainScreen: linked(() => import("./home/LoanMainScreen")),
  TestLoan: developerTool(() => import("./home/TestLoan")),
  VariedSelectForLoan: linked(() => import("./finder/VariedSelectForLoan")),
  BrandSelectForLoan: linked(() => import("./finder/BrandSelectForLoan")),
  BrandSelectForLoanSelectModel: linked(() => import("./finder/BrandSelectForLoanSelectModel")),
  MyLoanList: linked(() => import("./mine/MyLoanList")),
  MyLoanDetailPage: linked(() => import("./mine/MyLoanDetailPage")),
  MyLoanDetailPageOld: linked(() => import("./mine/MyLoanDetailPageOld")),
};

/**
 * Merged into the app-wide SceneParams and derived from the table, so a new entry above needs no
 * second listing here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof loanScenes> {}
}
