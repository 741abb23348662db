import { developerTool, type ParamsOf } from "@globals";

/** The new-car mall, its channels and its search. */
export const mallScenes = {
  SearchCarList: () => import("./search/SearchCarList"),
  FloorPriceChannelPage: () => import("./hub/FloorPriceChannelPage"),
  NewCarChannel: () => import("./channels/NewCarChannel"),
  FixPriceChannelPage: () => import("./channels/fixedPrice/FixPriceChannelPage"),
  InquiryBasePriceChannel: () => import("./channels/floorPrice/InquiryBasePriceChannel"),
  GroupChannelPage: () => import("./channels/groupBuy/GroupChannelPage"),
  DuobaoChannelPage: () => import("./channels/lottery/DuobaoChannelPage"),
  BuyChannelPage: () => import("./older/BuyChannelPage"),
  SecKillChannel: () => import("./older/SecKillChannel"),
  FixedPriceBuyChannel: developerTool(() => import("./older/FixedPriceBuyChannel")),
  SearchReact: () => import("./keyword/SearchReact"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof mallScenes> {}
}
