import { linked, type ParamsOf } from "@globals";

export const searchScenes = {
  HomePageSearch: linked(() => import("./HomePageSearch")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof searchScenes> {}
}
