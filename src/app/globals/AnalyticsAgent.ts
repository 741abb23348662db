import { nativeModule } from "@platform/native/registry";
import { LogInfo } from "./logging";

export interface UmengAgnet {
  setMobClickAgent(code: string): void;
  onProfileSignIn(userId: string): void;
  onProfileSignInForChannel(userId: string, channel: string): void;
  onNewUserRegister(userId: string): void;
}

declare module "@platform/native/registry" {
  interface NativeModules {
    UmengAgnet: UmengAgnet;
  }
}

/** Click and sign-in statistics of the phone's shell; without that module nothing is counted. */
export const AnalyticsAgent = {
  uploadAction(code: number | string): void {
    LogInfo("点击事件编号====", code);
    nativeModule("UmengAgnet")?.setMobClickAgent(String(code));
  },
  onProfileSignIn: (userId: string) => nativeModule("UmengAgnet")?.onProfileSignIn(userId),
  onProfileSignInForChannel: (userId: string, channel: string) =>
    nativeModule("UmengAgnet")?.onProfileSignInForChannel(userId, channel),
  onNewUserRegister: (userId: string) => nativeModule("UmengAgnet")?.onNewUserRegister(userId),
};
