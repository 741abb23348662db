import { developerTool, inner, type ParamsOf } from "@globals";

/** The lottery with coins. */
export const duobaoScenes = {
  MyDuoBaoDetails: () => import("./stage/MyDuoBaoDetails"),
  MyDuoBaoNumber: () => import("./pages/MyDuoBaoNumber"),
  PhotoDetail: () => import("./pages/PhotoDetail"),
  ToAnnounce: () => import("./pages/ToAnnounce"),
  MyRecharge: () => import("./buying/MyRecharge"),
  DuobaoPayResult: inner(() => import("./buying/DuobaoPayResult")),
  MyDuoBaoRecord: () => import("./records/MyDuoBaoRecord"),
  TreasuresHistory: developerTool(() => import("./records/TreasuresHistory")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof duobaoScenes> {}
}
