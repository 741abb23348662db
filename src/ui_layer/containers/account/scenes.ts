/*
 * Maps the key of each account scene to a function that imports its screen, so a module loads when
 * its scene is first needed. The keys are the names that `openScene` and `backTo` go by, so
 * renaming one means changing its callers too.
 */
import { inner, linked, type ParamsOf } from "@globals";

/** The door of the app, in the order in which a user meets it. */
export const accountScenes = {
  UserLogin: linked(() => import("./signIn/UserLogin")),
  MobileBind: inner(() => import("./signIn/MobileBind")),
  LoginFail: () => import("./LoginFail"),

  UserRegisterPhone: linked(() => import("./register/UserRegisterPhone")),
  UserRegisterCode: inner(() => import("./register/UserRegisterCode")),
  UserRegisterPassword: inner(() => import("./register/UserRegisterPassword")),
  UserRegister: linked(() => import("./register/UserRegister")),

  ForgetPassword: linked(() => import("./password/ForgetPassword")),
  ForgetPasswordStep2: inner(() => import("./password/ForgetPasswordStep2")),
  ForgetPasswordStep3: inner(() => import("./password/ForgetPasswordStep3")),

  UserSetting: linked(() => import("./settings/UserSetting")),
  AboutInfo: linked(() => import("./settings/AboutInfo")),
};

/**
 * Merges the params of these screens into the app-wide `SceneParams`, so a scene added above is
 * typed without a second list.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof accountScenes> {}
}
