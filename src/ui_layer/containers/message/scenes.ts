/*
 * Registers the message scenes under the keys by which `openScene` and the router find them. Each
 * one is given as a function that imports its module, so the code is not loaded along with this
 * table. The wrapper sets the sort of scene: `ofUser` goes around the search, and `developerTool`
 * takes the three sample pages.
 */
import { developerTool, linked, ofUser, type ParamsOf } from "@globals";

/** The message centre. */
export const messageScenes = {
  MsgList: linked(() => import("./centre/MsgList")),
  PromotionalInformation: linked(() => import("./lists/PromotionalInformation")),
  SystemInformation: linked(() => import("./lists/SystemInformation")),
  PlatformInformation: linked(() => import("./lists/PlatformInformation")),
  TransactionLogistics: linked(() => import("./lists/TransactionLogistics")),
  CommentListInfo: linked(() => import("./comments/CommentListInfo")),
  PlatformInfoDetail: linked(() => import("./details/PlatformInfoDetail")),
  PromoInfoDetail: linked(() => import("./details/PromoInfoDetail")),
  MsgSearchReact: ofUser(linked(() => import("./search/MsgSearchReact"))),
  LogisticsInformation: developerTool(() => import("./samples/LogisticsInformation")),
  Coupon: developerTool(() => import("./samples/Coupon")),
  BusinessInformation: developerTool(() => import("./samples/BusinessInformation")),
};

/**
 * Derives the parameter types from the table, so that a scene added above is known here without a
 * second list.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof messageScenes> {}
}
