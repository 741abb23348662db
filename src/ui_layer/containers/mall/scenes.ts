/*
 * Lists the mall's scenes by the name that openScene takes, each with a function that imports its
 * page on demand. The wrappers around the imports set a scene's kind.
 */
import { developerTool, linked, ofUser, type ParamsOf } from "@globals";

/** The new-car mall, its channels and its search. */
export const mallScenes = {
  SearchCarList: ofUser(linked(() => import("./search/SearchCarList"))),
  FloorPriceChannelPage: linked(() => import("./hub/FloorPriceChannelPage")),
  NewCarChannel: linked(() => import("./channels/NewCarChannel")),
  FixPriceChannelPage: linked(() => import("./channels/fixedPrice/FixPriceChannelPage")),
  InquiryBasePriceChannel: linked(() => import("./channels/floorPrice/InquiryBasePriceChannel")),
  GroupChannelPage: linked(() => import("./channels/groupBuy/GroupChannelPage")),
  DuobaoChannelPage: linked(() => import("./channels/lottery/DuobaoChannelPage")),
  BuyChannelPage: linked(() => import("./older/BuyChannelPage")),
  SecKillChannel: linked(() => import("./older/SecKillChannel")),
  FixedPriceBuyChannel: developerTool(() => import("./older/FixedPriceBuyChannel")),
  SearchReact: ofUser(linked(() => import("./keyword/SearchReact"))),
};

/**
 * Declaration merging adds the params of these scenes to the interface shared by the app, so a
 * scene entered in the table above needs no second entry here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof mallScenes> {}
}
