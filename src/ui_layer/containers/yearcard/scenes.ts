/*
 * Maps the year-card scene names to dynamic imports, so a screen's module is loaded when its
 * loader is called and not at start. Two purchase pages are wrapped in ofUser as well, and two
 * pickers are given as bare loaders. The navigation types are derived from this same object.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** Year cards and their bookings. */
export const yearcardScenes = {
  MyCardDetail: linked(() => import("./cards/MyCardDetail")),
  MyCardList: linked(() => import("./cards/MyCardList")),
  HistoryCardList: linked(() => import("./cards/HistoryCardList")),
  MyCardOrderList: linked(() => import("./bookings/MyCardOrderList")),
  MyCardOrderDetail: linked(() => import("./bookings/MyCardOrderDetail")),
  MaintainCenter: linked(() => import("./centre/MaintainCenter")),
  JoinYearCarPage: ofUser(linked(() => import("./purchase/JoinYearCarPage"))),
  JoinSubCardPage: ofUser(linked(() => import("./purchase/JoinSubCardPage"))),
  JoinYearCarStore: linked(() => import("./purchase/JoinYearCarStore")),
  YearCardBrands: linked(() => import("./pickers/YearCardBrands")),
  YearCardSerialList: () => import("./pickers/YearCardSerialList"),
  SubCardBrands: linked(() => import("./pickers/SubCardBrands")),
  SubCardSelectCarModels: () => import("./pickers/SubCardSelectCarModels"),
};

/**
 * Merges with the navigation module's own SceneParams, so a scene added above is typed there
 * without a second entry.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof yearcardScenes> {}
}
