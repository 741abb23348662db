import type { ParamsOf } from "@globals";

/** Year cards and their bookings. */
export const yearcardScenes = {
  MyCardDetail: () => import("./cards/MyCardDetail"),
  MyCardList: () => import("./cards/MyCardList"),
  HistoryCardList: () => import("./cards/HistoryCardList"),
  MyCardOrderList: () => import("./bookings/MyCardOrderList"),
  MyCardOrderDetail: () => import("./bookings/MyCardOrderDetail"),
  MaintainCenter: () => import("./centre/MaintainCenter"),
  JoinYearCarPage: () => import("./purchase/JoinYearCarPage"),
  JoinSubCardPage: () => import("./purchase/JoinSubCardPage"),
  JoinYearCarStore: () => import("./purchase/JoinYearCarStore"),
  YearCardBrands: () => import("./pickers/YearCardBrands"),
  YearCardSerialList: () => import("./pickers/YearCardSerialList"),
  SubCardBrands: () => import("./pickers/SubCardBrands"),
  SubCardSelectCarModels: () => import("./pickers/SubCardSelectCarModels"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof yearcardScenes> {}
}
