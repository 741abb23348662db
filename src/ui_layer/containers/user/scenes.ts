/*
 * Lists the user scenes by name, each behind a dynamic import, and adds their params to the app's
 * navigation types.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** The user's own place. */
export const userScenes = {
  NewUserCentre: linked(() => import("./centre/NewUserCentre")),
  UserCenter: linked(() => import("./olderCentre/UserCenter")),
  BrowserHistoryContainer: linked(() => import("./history/BrowserHistoryContainer")),
  CollectionList: linked(() => import("./favourites/CollectionList")),
  PersonalInfo: linked(() => import("./profile/PersonalInfo")),
  ChangeName: ofUser(linked(() => import("./profile/ChangeName"))),
  YJCoinManager: linked(() => import("./coins/YJCoinManager")),
  Feedback: ofUser(linked(() => import("./feedback/Feedback"))),
};

/**
 * Merges with the app's own interface, so a scene added to the list above gets its params typed
 * without further work.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof userScenes> {}
}
