import type { ParamsOf } from "@globals";

export const searchScenes = {
  HomePageSearch: () => import("./HomePageSearch"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof searchScenes> {}
}
