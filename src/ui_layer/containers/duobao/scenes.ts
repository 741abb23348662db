/*
 * Names the lottery's scenes and wraps each one's import in a function, so that a page's code is
 * loaded only when that function is called.
 */
import { developerTool, inner, linked, ofUser, type ParamsOf } from "@globals";

/** The lottery with coins. */
export const duobaoScenes = {
  MyDuoBaoDetails: linked(() => import("./stage/MyDuoBaoDetails")),
  MyDuoBaoNumber: ofUser(() => import("./pages/MyDuoBaoNumber")),
  PhotoDetail: linked(() => import("./pages/PhotoDetail")),
  ToAnnounce: linked(() => import("./pages/ToAnnounce")),
  MyRecharge: ofUser(linked(() => import("./buying/MyRecharge"))),
  DuobaoPayResult: ofUser(inner(() => import("./buying/DuobaoPayResult"))),
  MyDuoBaoRecord: linked(() => import("./records/MyDuoBaoRecord")),
  TreasuresHistory: developerTool(() => import("./records/TreasuresHistory")),
};

/**
 * Merges these scenes' params into the app's own list; a scene added above is typed without an
 * entry here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof duobaoScenes> {}
}
