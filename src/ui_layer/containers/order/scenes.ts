/*
 * Maps each scene name of the order area to a loader for its page, so a page's module is imported
 * only when its loader is called. The wrapper around the loader sorts the scenes, with the
 * mock-ups under `developerTool`. The keys are the names given to `openScene`, as Profile does
 * with MyCarOrderPage, so a renamed key has to be changed there too.
 */
import { developerTool, linked, ofUser, type ParamsOf } from "@globals";

/** What the user has bought. */
export const orderScenes = {
  MyCarOrderPage: linked(() => import("./list/MyCarOrderPage")),
  CarLifeGoodsOrderDetail: linked(() => import("./detail/CarLifeGoodsOrderDetail")),
  CarLifeGoodsOrderDetailRemark: ofUser(() => import("./detail/CarLifeGoodsOrderDetailRemark")),
  OrderDetailServer: linked(() => import("./detail/OrderDetailServer")),
  CarLifeVitualGoodsOrderDetail: linked(() => import("./detail/CarLifeVitualGoodsOrderDetail")),
  CarLifeVitualCouponOrderDetail: linked(() => import("./detail/CarLifeVitualCouponOrderDetail")),
  OrderDetailNewCar: linked(() => import("./detail/OrderDetailNewCar")),
  CarOrderDetail: linked(() => import("./detail/olderCar/CarOrderDetail")),
  OrderDetailBreakRules: linked(() => import("./detail/OrderDetailBreakRules")),
  BreakRuleDetail: linked(() => import("./detail/BreakRuleDetail")),
  OrderFallow: linked(() => import("./tracking/OrderFallow")),
  ExpressInfo: linked(() => import("./tracking/ExpressInfo")),
  NewCarOrderManage: developerTool(() => import("./samples/NewCarOrderManage")),
  NewCartEnquiryPage: developerTool(() => import("./samples/NewCartEnquiryPage")),
  OrderStateDetailPage: developerTool(() => import("./samples/OrderStateDetailPage")),
  Profile: developerTool(() => import("./samples/Profile")),
};

/**
 * Merges these scenes into the app's SceneParams. The parameters are derived from the map, so a
 * new entry above needs no change here.
 */
declare module "@app/globals/navigation" {
  // Has to be an interface, since a type alias cannot be merged.
  interface SceneParams extends ParamsOf<typeof orderScenes> {}
}
