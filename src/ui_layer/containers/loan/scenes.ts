import type { ParamsOf } from "@globals";

/** Buying a car on a loan. */
export const loanScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof loanScenes> {}
}
