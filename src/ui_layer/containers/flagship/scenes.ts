/*
 * Maps the keys of the dealer scenes to functions that import their screens, so that a screen's
 * code is fetched when it is asked for. The types of their params are derived from the same table.
 */
import { developerTool, linked, ofUser, type ParamsOf } from "@globals";

/** Dealers. */
export const flagshipScenes = {
  AgencyListContainer: linked(() => import("./agency/list/AgencyListContainer")),
  AgencySelectCity: linked(() => import("./agency/list/AgencySelectCity")),
  AgencyDetailContainer: () => import("./agency/home/AgencyDetailContainer"),
  AgencyMoreNewsList: linked(() => import("./agency/news/AgencyMoreNewsList")),
  AgencyOnlineBuyMoreCarList: () => import("./agency/onlineBuy/AgencyOnlineBuyMoreCarList"),
  AgencyCarListContainer: () => import("./agency/cars/AgencyCarListContainer"),
  AgencyEnquiryContainer: ofUser(() => import("./agency/enquiry/AgencyEnquiryContainer")),
  CarModelEnquiryContainer: ofUser(() => import("./agency/enquiry/CarModelEnquiryContainer")),
  AgencyLauncherContainer: developerTool(() => import("./agency/AgencyLauncherContainer")),
  SelectCarModels: linked(() => import("./models/SelectCarModels")),
};

/**
 * Merges these scenes into the shared SceneParams. A scene added to the table above brings its
 * params along, with no change here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof flagshipScenes> {}
}
