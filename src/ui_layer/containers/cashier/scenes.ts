import { developerTool, inner, ofUser, type ParamsOf } from "@globals";

/** Where every paid road ends. */
export const cashierScenes = {
  ConfirmPay: ofUser(() => import("./ConfirmPay")),
  PayResult: ofUser(inner(() => import("./PayResult"))),
  PayMent: developerTool(() => import("./PayMent")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cashierScenes> {}
}
