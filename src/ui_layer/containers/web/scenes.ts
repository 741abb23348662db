import type { ParamsOf } from "@globals";

const scheme = () => import("./SchemeWebView");

export const webScenes = {
  CommonWebView: () => import("@components/web/CommonWebView"),
  CommonWebView2: () => import("@components/web/CommonWebView2"),
  YJWebPage: () => import("./YJWebPage"),
  GiftWebView: async () => ({ default: (await scheme()).GiftWebView }),
  NormalWebView: async () => ({ default: (await scheme()).NormalWebView }),
  YearCardWebView: async () => ({ default: (await scheme()).YearCardWebView }),
  YearCardAppointment: async () => ({ default: (await scheme()).YearCardAppointment }),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof webScenes> {}
}
