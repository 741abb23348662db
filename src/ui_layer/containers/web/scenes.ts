/*
 * Maps scene keys to loaders, each with its import inside a function, so a page's code is fetched
 * on demand. Four keys share one module and hand over a named export as `default`. The navigation
 * params are derived from the same map.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

const scheme = () => import("./SchemeWebView");

export const webScenes = {
  CommonWebView: linked(() => import("@components/web/CommonWebView")),
  CommonWebView2: ofUser(linked(() => import("@components/web/CommonWebView2"))),
  YJWebPage: ofUser(linked(() => import("./YJWebPage"))),
  GiftWebView: linked(async () => ({ default: (await scheme()).GiftWebView })),
  NormalWebView: linked(async () => ({ default: (await scheme()).NormalWebView })),
  YearCardWebView: linked(async () => ({ default: (await scheme()).YearCardWebView })),
  YearCardAppointment: linked(async () => ({ default: (await scheme()).YearCardAppointment })),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof webScenes> {}
}
