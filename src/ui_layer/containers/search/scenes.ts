/*
 * Declares the search page as a scene loaded on demand and adds its parameters to the app's typed
 * scene list.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

export const searchScenes = {
  HomePageSearch: ofUser(linked(() => import("./HomePageSearch"))),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof searchScenes> {}
}
