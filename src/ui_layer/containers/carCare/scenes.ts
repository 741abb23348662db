import { inner, type ParamsOf } from "@globals";

const side = (name: "SedanLeftSide" | "SedanRightSide") => () =>
  import("./diagrams/sideScenes").then((sides) => ({ default: sides[name] }));

/** Car wash and spray paint. */
export const carCareScenes = {
  CarWashDetail: () => import("./wash/CarWashDetail"),
  WashCarOrder: inner(() => import("./wash/WashCarOrder")),
  PrintDetail: () => import("./paint/PrintDetail"),
  PrintCarThereView: inner(() => import("./paint/PrintCarThereView")),
  SprayPayment: inner(() => import("./paint/SprayPayment")),
  ChangeParts: () => import("@components/serviceStore/ChangeParts"),
  // These keys don't say what they show, and links may rely on them.
  SanCarLeftSprayPrint: side("SedanRightSide"),
  SanCarRightSprayPrint: side("SedanLeftSide"),
  SuvCarLeftSprayPrint: side("SedanLeftSide"),
  SuvCarRightSprayPrint: side("SedanRightSide"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof carCareScenes> {}
}
