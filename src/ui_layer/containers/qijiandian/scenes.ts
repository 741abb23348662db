/*
 * Maps each scene's name to a function that imports its module on demand, so a page's code is
 * loaded only when asked for. The declaration below derives the parameters from this same table,
 * so a scene entered here is known to SceneParams without a second entry.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** The car catalogue: brands, series and models. */
export const qijiandianScenes = {
  BrandAreaPage: linked(() => import("./brand/BrandAreaPage")),
  BrandDetailsList: linked(() => import("./brand/BrandDetailsList")),
  CarModelList: linked(() => import("./brand/CarModelList")),
  CarSeriesMain: linked(() => import("./series/CarSeriesMain")),
  CarModelDetailPage: linked(() => import("./chexingxiangqing/CarModelDetailPage")),
  AssemCarParams: () => import("./chexingxiangqing/AssemCarParams"),
  CarModelNews: linked(() => import("./lists/CarModelNews")),
  MerchantList: linked(() => import("./lists/MerchantList")),
  AssemPicsView: linked(() => import("./pictures/AssemPicsView")),
  // Takes whole picture groups as its parameter, not the id of a series.
  ImageZoomViewer: () => import("./pictures/ImageZoomViewer"),
  CarSeriesInquiry: ofUser(() => import("./leads/CarSeriesInquiry")),
  TestDrive: ofUser(linked(() => import("./leads/TestDrive"))),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof qijiandianScenes> {}
}
