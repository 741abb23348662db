import type { ParamsOf } from "@globals";

export const cityScenes = {
  SelectCityV2: () => import("./SelectCityV2"),
  SelectCity: () => import("./SelectCity"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof cityScenes> {}
}
