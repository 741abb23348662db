/*
 * Maps the scene keys of car wash and spray paint to functions that import their pages on demand,
 * so a page's code is loaded when its scene is first needed.
 */
import { inner, linked, ofUser, type ParamsOf } from "@globals";

/**
 * Both sides live in one module as named exports, so the wanted one is wrapped as default to look
 * like the other page modules.
 */
const side = (name: "SedanLeftSide" | "SedanRightSide") => () =>
  import("./diagrams/sideScenes").then((sides) => ({ default: sides[name] }));

/** Car wash and spray paint. */
export const carCareScenes = {
  CarWashDetail: linked(() => import("./wash/CarWashDetail")),
  WashCarOrder: ofUser(inner(() => import("./wash/WashCarOrder"))),
  PrintDetail: linked(() => import("./paint/PrintDetail")),
  PrintCarThereView: inner(() => import("./paint/PrintCarThereView")),
  SprayPayment: ofUser(inner(() => import("./paint/SprayPayment"))),
  ChangeParts: () => import("@components/serviceStore/ChangeParts"),
  // These keys don't say what they show, and links may rely on them.
  SanCarLeftSprayPrint: linked(side("SedanRightSide")),
  SanCarRightSprayPrint: linked(side("SedanLeftSide")),
  SuvCarLeftSprayPrint: linked(side("SedanLeftSide")),
  SuvCarRightSprayPrint: linked(side("SedanRightSide")),
};

/**
 * Adds these scenes to the app's parameter types. As the types are derived from the table, a new
 * entry above needs no second edit here.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carCareScenes> {}
}
