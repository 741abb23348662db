import type { ParamsOf } from "@globals";

/** The car catalogue: brands, series and models. */
export const qijiandianScenes = {
  BrandAreaPage: () => import("./brand/BrandAreaPage"),
  BrandDetailsList: () => import("./brand/BrandDetailsList"),
  CarModelList: () => import("./brand/CarModelList"),
  CarSeriesMain: () => import("./series/CarSeriesMain"),
  CarModelDetailPage: () => import("./chexingxiangqing/CarModelDetailPage"),
  AssemCarParams: () => import("./chexingxiangqing/AssemCarParams"),
  CarModelNews: () => import("./lists/CarModelNews"),
  MerchantList: () => import("./lists/MerchantList"),
  AssemPicsView: () => import("./pictures/AssemPicsView"),
  ImageZoomViewer: () => import("./pictures/ImageZoomViewer"),
  CarSeriesInquiry: () => import("./leads/CarSeriesInquiry"),
  TestDrive: () => import("./leads/TestDrive"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof qijiandianScenes> {}
}
