import type { ParamsOf } from "@globals";

/** The user's own place. */
export const userScenes = {
  NewUserCentre: () => import("./centre/NewUserCentre"),
  UserCenter: () => import("./olderCentre/UserCenter"),
  BrowserHistoryContainer: () => import("./history/BrowserHistoryContainer"),
  CollectionList: () => import("./favourites/CollectionList"),
  PersonalInfo: () => import("./profile/PersonalInfo"),
  ChangeName: () => import("./profile/ChangeName"),
  YJCoinManager: () => import("./coins/YJCoinManager"),
  Feedback: () => import("./feedback/Feedback"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof userScenes> {}
}
