import type { ParamsOf } from "@globals";

/** The user's own place. */
export const userScenes = {
  NewUserCentre: () => import("./centre/NewUserCentre"),
  BrowserHistoryContainer: () => import("./history/BrowserHistoryContainer"),
  CollectionList: () => import("./favourites/CollectionList"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof userScenes> {}
}
