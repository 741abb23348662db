import { developerTool, type ParamsOf } from "@globals";

/** What the user has bought. */
export const orderScenes = {
  MyCarOrderPage: () => import("./list/MyCarOrderPage"),
  NewCarOrderManage: developerTool(() => import("./samples/NewCarOrderManage")),
  NewCartEnquiryPage: developerTool(() => import("./samples/NewCartEnquiryPage")),
  OrderStateDetailPage: developerTool(() => import("./samples/OrderStateDetailPage")),
  Profile: developerTool(() => import("./samples/Profile")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof orderScenes> {}
}
