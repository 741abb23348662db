/** The main screen's views that come later. The table names all their scripts, so it comes later too. */
export const laterViews = {
  newcar: () => import("./NewCarTabPage"),
  discover: () => import("@containers/discover/tab/DiscoverPage"),
  carlife: () => import("./CarLifeTabPage"),
  usercenter: () => import("@containers/user/centre/NewUserCentre"),
  overlays: () => import("./MainOverlays"),
};
