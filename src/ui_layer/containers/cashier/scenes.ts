import { developerTool, inner, ofUser, type ParamsOf } from "@globals";

/** Where every paid road ends. */
export const cashierScenes = {
  /** Whoever pays must see what has come of it, so it opens only once the result's code is there too. */
  ConfirmPay: ofUser(async () => {
    const [cashier] = await Promise.all([import("./ConfirmPay"), import("./PayResult")]);
    return cashier;
  }),
  PayResult: ofUser(inner(() => import("./PayResult"))),
  PayMent: developerTool(() => import("./PayMent")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cashierScenes> {}
}
