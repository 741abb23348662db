import { clock } from "@platform/clock";
import { openOutside } from "@platform/links";
import { nativeModule } from "@platform/native/registry";
import type { DeviceInfoModule } from "@platform/native/shell";
import { type AlertButton, showAlert } from "@platform/overlay/alert";
import { AnalyticsAgent } from "./AnalyticsAgent";
import { setOnBackForAndroid } from "./backHandler";
import { callGiven } from "./given";
import { globalstyles } from "./globalstyles";
import { LogErr } from "./logging";
import { isProd } from "./RunEnvironment";
import { User } from "./session";

const TAP_GAP_MS = 800;
const EXIT_GAP_MS = 2000;
const EMOJI = /[\u{1F300}-\u{1F64F}\u{1F680}-\u{1F6FF}\u{1F900}-\u{1FBFF}\u{2600}-\u{27FF}]/gu;
const PHONE = /^1\d{10}$/;

/** Picture sizes the services keep, for narrow and for wide windows. */
const THUMBNAILS = {
  i720: [720, 560],
  i800: [600, 400],
  i600: [600, 400],
  i400: [400, 200],
  i240: [240, 160],
  i200: [200, 100],
  i160: [160, 100],
} as const;
export type ThumbnailType = keyof typeof THUMBNAILS;

const isThumbnailType = (type: string): type is ThumbnailType => Object.hasOwn(THUMBNAILS, type);

interface LeaveOptions {
  title?: string;
  message?: string;
  cancleText?: string;
  sureText?: string;
  cancleAction?: () => void;
  sureAction?: () => void;
}

/** Last taps by guard key; callers without a key share one. */
const lastTaps = new Map<string | undefined, number>();
let lastExitPress: number | undefined;

export const HelperUtils = {
  getDeviceInfo: (): DeviceInfoModule => nativeModule("DeviceInfoModule") ?? {},

  /**
   * Whether a tap may go ahead: not soon after the last one. A refused tap starts the gap anew. New screens need no
   * call of it: `Screen.once` and `view/doubleTap` see to hasty fingers.
   */
  checkQuick(key?: string, gap?: number): boolean {
    const now = clock.now();
    const last = lastTaps.get(key || undefined);
    lastTaps.set(key || undefined, now);
    return last === undefined || now - last >= (gap || TAP_GAP_MS);
  },

  emojiFilter: (text: string): string => text.replace(EMOJI, " "),
  emojiCheck: (text: string): boolean => text.search(EMOJI) >= 0,

  /** Closed by a tap beside it, it answers as "取消" does, or as its only button: whoever awaits it always goes on. */
  alert(message: string, onSure?: () => void, onCancel?: () => void): void {
    const buttons: AlertButton[] = [{ text: "确定", onPress: () => callGiven(onSure) }];
    if (onCancel) buttons.push({ text: "取消", onPress: () => callGiven(onCancel) });
    showAlert({ message, buttons, onDismiss: buttons.at(-1)?.onPress });
  },

  /** Counts a click by its code, in production only. */
  uploadAction(code: number | string): void {
    if (isProd) AnalyticsAgent.uploadAction(code);
  },

  confirmToLeave({ cancleText = "取消", sureText = "确定", ...options }: LeaveOptions = {}): void {
    HelperUtils.confirmToLeaveFreeButton({ ...options, cancleText, sureText });
  },

  /** Asks whether to leave, with only the buttons whose texts are given. Closed without one, it answers as the first. */
  confirmToLeaveFreeButton(options: LeaveOptions = {}): void {
    const { title = "", message = "确定离开", cancleText, sureText, cancleAction, sureAction } = options;
    const buttons: AlertButton[] = [];
    if (cancleText) buttons.push({ text: cancleText, onPress: () => callGiven(cancleAction) });
    if (sureText) buttons.push({ text: sureText, onPress: () => callGiven(sureAction) });
    showAlert({ title, message, buttons, ofScene: true, onDismiss: buttons[0]?.onPress });
  },

  resetAndroidBackAction(): void {},
  revertAndroidBackAction(): void {},

  /** Makes the back key go back one scene, and leave the app when pressed twice at the first. */
  handleAndroidBackAction(router: { pop: () => boolean }, toast: (text: string) => void): void {
    setOnBackForAndroid(() => {
      if (wentBack(router)) return true;
      const now = clock.now();
      if (lastExitPress !== undefined && now - lastExitPress <= EXIT_GAP_MS) {
        HelperUtils.getDeviceInfo().exitApp?.();
        return false;
      }
      lastExitPress = now;
      toast("再按一次退出应用");
      return true;
    });
  },

  isLogin: (): boolean => Boolean(User.token),

  /** Codes whose message callers don't show: the HTTP client has already reacted to them. */
  ignoreErrorCode: (code: unknown): boolean => code === "APBAE3004" || code === "APBAE3003",

  /** The pieces of a text around each match of a pattern, with a view in place of the matches. */
  replaceSpecialTextView<V>(text: unknown, pattern: string, replacement: V): (string | V)[] {
    return String(text)
      .split(new RegExp(pattern))
      .flatMap((piece, place) => (place === 0 ? [piece] : [replacement, piece]));
  },

  convertHttpsToHttp: (address: string): string => address.replace("https", "http"),

  formatNumber: (value: number | string): string =>
    String(Math.trunc(Number(value))).replace(/\B(?=(\d{3})+$)/g, ","),

  /** The address under which the services keep a smaller copy of a picture. */
  ThumbnailsUri<S extends { uri?: string | null } | null | undefined>(source: S, type?: string): S {
    if (typeof source?.uri !== "string" || !source.uri || !type || !isThumbnailType(type)) return source;
    const size = THUMBNAILS[type][globalstyles.deviceWidth >= 640 ? 1 : 0];
    const dot = Math.max(source.uri.lastIndexOf("."), 0);
    return { ...source, uri: `${source.uri.slice(0, dot)}_${size}_${size}${source.uri.slice(dot)}` };
  },

  isPhoneValidate(text: string, pattern: RegExp = PHONE, showAlert = false): boolean {
    const valid = text.search(pattern) >= 0;
    if (!valid && showAlert) HelperUtils.alert("请输入正确的手机号码");
    return valid;
  },

  /** Opens an address outside the app; addresses that would run as code are refused. */
  openUrl(address?: string): void {
    if (address && !openOutside(address)) LogErr("openUrl", address);
  },
};

function wentBack(router: { pop: () => boolean }): boolean {
  try {
    return router.pop();
  } catch {
    return false;
  }
}
