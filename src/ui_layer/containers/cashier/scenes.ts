import { developerTool, inner, type ParamsOf } from "@globals";

/** Where every paid road ends. */
export const cashierScenes = {
  ConfirmPay: () => import("./ConfirmPay"),
  PayResult: inner(() => import("./PayResult")),
  PayMent: developerTool(() => import("./PayMent")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cashierScenes> {}
}
