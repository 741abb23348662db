import type { ParamsOf } from "@globals";

export const bookingScenes = {
  BuyItNowChangeCar: () => import("./BuyItNowChangeCar"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof bookingScenes> {}
}
