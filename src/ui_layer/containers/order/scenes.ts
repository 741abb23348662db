import { developerTool, type ParamsOf } from "@globals";

/** What the user has bought. */
export const orderScenes = {
  MyCarOrderPage: () => import("./list/MyCarOrderPage"),
  CarLifeGoodsOrderDetail: () => import("./detail/CarLifeGoodsOrderDetail"),
  CarLifeGoodsOrderDetailRemark: () => import("./detail/CarLifeGoodsOrderDetailRemark"),
  OrderDetailServer: () => import("./detail/OrderDetailServer"),
  CarLifeVitualGoodsOrderDetail: () => import("./detail/CarLifeVitualGoodsOrderDetail"),
  CarLifeVitualCouponOrderDetail: () => import("./detail/CarLifeVitualCouponOrderDetail"),
  OrderDetailNewCar: () => import("./detail/OrderDetailNewCar"),
  CarOrderDetail: () => import("./detail/olderCar/CarOrderDetail"),
  OrderDetailBreakRules: () => import("./detail/OrderDetailBreakRules"),
  BreakRuleDetail: () => import("./detail/BreakRuleDetail"),
  OrderFallow: () => import("./tracking/OrderFallow"),
  ExpressInfo: () => import("./tracking/ExpressInfo"),
  NewCarOrderManage: developerTool(() => import("./samples/NewCarOrderManage")),
  NewCartEnquiryPage: developerTool(() => import("./samples/NewCartEnquiryPage")),
  OrderStateDetailPage: developerTool(() => import("./samples/OrderStateDetailPage")),
  Profile: developerTool(() => import("./samples/Profile")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof orderScenes> {}
}
