import { developerTool, type ParamsOf } from "@globals";

/** The message centre. */
export const messageScenes = {
  MsgList: () => import("./centre/MsgList"),
  PromotionalInformation: () => import("./lists/PromotionalInformation"),
  SystemInformation: () => import("./lists/SystemInformation"),
  PlatformInformation: () => import("./lists/PlatformInformation"),
  TransactionLogistics: () => import("./lists/TransactionLogistics"),
  CommentListInfo: () => import("./comments/CommentListInfo"),
  PlatformInfoDetail: () => import("./details/PlatformInfoDetail"),
  PromoInfoDetail: () => import("./details/PromoInfoDetail"),
  MsgSearchReact: () => import("./search/MsgSearchReact"),
  LogisticsInformation: developerTool(() => import("./samples/LogisticsInformation")),
  Coupon: developerTool(() => import("./samples/Coupon")),
  BusinessInformation: developerTool(() => import("./samples/BusinessInformation")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof messageScenes> {}
}
