import { developerTool, inner, type ParamsOf } from "@globals";

/** Asking dealers for their lowest price. */
export const floorPriceScenes = {
  FloorPriceDetailPage: () => import("./product/FloorPriceDetailPage"),
  FloorPriceSubmit: inner(() => import("./forms/FloorPriceSubmit")),
  FloorPricePaySuccess: () => import("./forms/FloorPricePaySuccess"),
  MyInquiryListReact: () => import("./list/MyInquiryListReact"),
  FloorPriceOrderDetail: () => import("./detail/FloorPriceOrderDetail"),
  SuitablePrice: inner(() => import("./forms/SuitablePrice")),
  SureBuyNewCar: () => import("./forms/SureBuyNewCar"),
  FloorDetailSelectCity: inner(() => import("./older/FloorDetailSelectCity")),
  WaitingFloorPage: developerTool(() => import("./older/WaitingFloorPage")),
  FloorPriceDetail: developerTool(() => import("./older/FloorPriceDetail")),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof floorPriceScenes> {}
}
