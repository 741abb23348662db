import { inner, type ParamsOf } from "@globals";

/** The door of the app, in the order in which a user meets it. */
export const accountScenes = {
  UserLogin: () => import("./signIn/UserLogin"),
  MobileBind: () => import("./signIn/MobileBind"),
  LoginFail: () => import("./LoginFail"),

  UserRegisterPhone: () => import("./register/UserRegisterPhone"),
  UserRegisterCode: inner(() => import("./register/UserRegisterCode")),
  UserRegisterPassword: inner(() => import("./register/UserRegisterPassword")),
  UserRegister: () => import("./register/UserRegister"),

  ForgetPassword: () => import("./password/ForgetPassword"),
  ForgetPasswordStep2: inner(() => import("./password/ForgetPasswordStep2")),
  ForgetPasswordStep3: inner(() => import("./password/ForgetPasswordStep3")),

  UserSetting: () => import("./settings/UserSetting"),
  AboutInfo: () => import("./settings/AboutInfo"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof accountScenes> {}
}
