import type { ParamsOf } from "@globals";

/** The new-car mall, its channels and its search. */
export const mallScenes = {
  SearchReact: () => import("./keyword/SearchReact"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof mallScenes> {}
}
