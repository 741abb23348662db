/*
 * Maps scene names to their pages. Each page stands behind a dynamic import, so its module is
 * requested only when its loader runs, and listing a page here doesn't load it.
 */
import { developerTool, inner, linked, ofUser, type ParamsOf } from "@globals";

/** Asking dealers for their lowest price. */
export const floorPriceScenes = {
  FloorPriceDetailPage: linked(() => import("./product/FloorPriceDetailPage")),
  FloorPriceSubmit: ofUser(inner(() => import("./forms/FloorPriceSubmit"))),
  FloorPricePaySuccess: inner(() => import("./forms/FloorPricePaySuccess")),
  MyInquiryListReact: linked(() => import("./list/MyInquiryListReact")),
  FloorPriceOrderDetail: linked(() => import("./detail/FloorPriceOrderDetail")),
  SuitablePrice: ofUser(inner(() => import("./forms/SuitablePrice"))),
  SureBuyNewCar: ofUser(linked(() => import("./forms/SureBuyNewCar"))),
  FloorDetailSelectCity: inner(() => import("./older/FloorDetailSelectCity")),
  WaitingFloorPage: developerTool(() => import("./older/WaitingFloorPage")),
  FloorPriceDetail: developerTool(() => import("./older/FloorPriceDetail")),
};

/**
 * Declaration merging derives the parameter types from the map above, so a new entry needs no
 * second listing here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof floorPriceScenes> {}
}
