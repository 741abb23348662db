import { HelperUtils, isAndroid, LogErr, settings } from "@globals";
import { clock } from "@platform/clock";
import { type EventName, type EventPayloads, events } from "@platform/events";
import { standInAlipay } from "@platform/native/MyALiLogin";
import { nativeModule } from "@platform/native/registry";
import type { Stop } from "@platform/stop";
import { readFields } from "./readFields";
import { SocialAuthApi } from "./SocialAuthApi";

/** The outside services that a user can sign in with, as the statistics know them. */
export type Vendor = "wechat" | "alipay" | "morvi";

/** Who WeChat or Alipay say that the user is. */
export interface SocialAuthResult {
  /** Alipay: a code instead of a token. */
  accessToken: string;
  openID: string;
  unionid: string;
  authType: "1" | "4";
}

type OnResult = (result: SocialAuthResult) => void;
type OnFail = (reason: unknown) => void;

const WECHAT_PACKAGE = "com.tencent.mm";
/** Time for the screen to show that something begins, before WeChat covers it. */
const START_MS = 300;

standInAlipay();

/** The sign-ins that run in other apps. */
export const SocialLogin = {
  /** Where the shell can't tell, or can't sign in by it, it isn't. */
  isWeChatInstalled(): Promise<boolean> {
    if (!nativeModule("MyWXLogin")) return Promise.resolve(false);
    const pay = nativeModule("Pay");
    const device = HelperUtils.getDeviceInfo();
    if (!isAndroid && pay?.isWXInstall) {
      return pay.isWXInstall("").then(
        () => true,
        () => false,
      );
    }
    return new Promise((answer) => {
      if (device.getAppIsInstall) device.getAppIsInstall(WECHAT_PACKAGE, answer);
      else answer(false);
    });
  },

  wxlogin(onResult: OnResult, onFail: OnFail, onStart?: () => void): void {
    const start = () => {
      hearOnce("myWeChatLogin", ({ code, errCode }) => {
        if (String(errCode) !== "0") return onFail(errCode);
        SocialAuthApi.success(code).then((identity) => onResult({ ...identity, authType: "1" }), onFail);
      });
      const { appId, state } = settings.wechat;
      nativeModule("MyWXLogin")?.registerApp(appId);
      nativeModule("MyWXLogin")?.login("snsapi_userinfo", state);
    };
    SocialLogin.isWeChatInstalled().then((installed) => {
      if (!installed) return HelperUtils.alert("未安装微信");
      onStart?.();
      clock.after(START_MS, start);
    });
  },

  alipayLogin(onResult: OnResult, onFail: OnFail, signed: string): void {
    hearOnce("myAliLogin", ({ code, result = "" }) => {
      if (Number(code) !== 9000) {
        LogErr("支付宝登录", code);
        return onFail(result);
      }
      const { auth_code = "", user_id = "", alipay_open_id = "" } = readFields(result);
      onResult({ accessToken: auth_code, openID: user_id, unionid: alipay_open_id, authType: "4" });
    });
    nativeModule("MyALiLogin")?.loginWithPlatformInfo(signed);
  },
};

const waiting = new Map<EventName, Stop>();

/** Hears one answer. An earlier attempt of the same kind hears nothing any more. */
function hearOnce<N extends EventName>(name: N, listener: (answer: EventPayloads[N]) => void): void {
  waiting.get(name)?.();
  const stop = events.on(name, (answer) => {
    stop();
    listener(answer);
  });
  waiting.set(name, stop);
}
