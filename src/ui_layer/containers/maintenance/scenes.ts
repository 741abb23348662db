/*
 * Maps the names of the maintenance scenes to functions that import their screens on demand, so
 * registering a scene doesn't load its module. The type declaration at the end derives the scenes'
 * params from this same table, which keeps the two in step.
 */
import { inner, linked, ofUser, type ParamsOf } from "@globals";

/** Booking maintenance. */
export const maintenanceScenes = {
  BeforeMainterance: linked(() => import("./entry/BeforeMainterance")),
  NSelfMainTainPage: linked(() => import("@components/maintenance/items/NSelfMainTainPage")),
  NSelfMainTainManual: linked(() => import("./manual/NSelfMainTainManual")),
  // `AssemNMainSelectTimeHead` opens this one with the chosen date and a callback that takes the
  // picked day.
  NSelfMainSelectCalendar: () => import("./stores/NSelfMainSelectCalendar"),
  NYearMaintainPage: linked(() => import("@components/maintenance/card/NYearMaintainPage")),
  SelfSeverWash: linked(() => import("./cart/SelfSeverWash")),
  SelectTime: ofUser(() => import("./slots/SelectTime")),
  // These go on with what their callers have begun, and are of no use without it.
  NSelfMainSelectTimePage: ofUser(inner(() => import("./stores/NSelfMainSelectTimePage"))),
  NSelfMaintainPayment: ofUser(inner(() => import("./order/NSelfMaintainPayment"))),
  MaintainPayment: ofUser(inner(() => import("./order/MaintainPayment"))),
  PaymentUserInfoEdit: ofUser(inner(() => import("./order/PaymentUserInfoEdit"))),
  YearCarMaintainPayment: ofUser(inner(() => import("./card/YearCarMaintainPayment"))),
  PriceOrderStatus: ofUser(inner(() => import("./card/PriceOrderStatus"))),
};

/**
 * Merges into the app-wide interface, so an entry added above gets its params typed without being
 * listed again here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof maintenanceScenes> {}
}
