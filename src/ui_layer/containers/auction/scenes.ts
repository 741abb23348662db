import type { ParamsOf } from "@globals";

/** Auctions. */
export const auctionScenes = {};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof auctionScenes> {}
}
