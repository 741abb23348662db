import { connectionType, onConnectionType } from "../connection";
import { os, pixelRatio } from "../device";
import { events } from "../events";
import { siteTexts } from "../storage/siteTexts";
import { standIn } from "./registry";

export interface DeviceRecord {
  devid: string;
  osVer?: string;
  deviceToken?: string;
}

/** What the phone tells of itself. A shell may leave out what it can't tell. */
export interface DeviceInfoModule extends Partial<DeviceRecord> {
  /** The run mode chosen on this device, from the start after the choice. */
  runtimeEnv?: string;
  setRuntimeEnv?(mode: string): void;
  appVersion?: string;
  channel?: string;
  brand?: string;
  model?: string;
  width?: number | string;
  height?: number | string;
  dpi?: number | string;
  iccid?: string;
  getVersion?(answer: (version: string) => void): void;
  getAllDeviceInfo?(answer?: (record: DeviceRecord) => void): Promise<DeviceRecord> | undefined;
  /** The connection's kind; "OFFLINE" without one. iOS answers by `NetInfoSelf`. */
  getNetInfo?(): Promise<string>;
  getAppIsInstall?(packageName: string, answer: (installed: boolean) => void): void;
  /** The JSON text of the push message that launched the app. */
  getJPushMsg?(answer: (message?: string) => void): void;
  /** The first picture stands: the native launch picture may go. */
  appLoadComplete?(): void;
  exitApp?(): void;
  /** Fetches the installer at this address and hands it to the system. */
  InstallApk?(address: string): void;
}

declare module "./registry" {
  interface NativeModules {
    DeviceInfoModule: DeviceInfoModule;
  }
}
declare module "../events" {
  interface EventPayloads {
    /** The connection has changed to this kind. */
    checkNetInfoStatus: string;
  }
}

const MODE_KEY = "device.runtimeEnv";
const ID_KEY = "device.id";

/** The browser's own answers, for a page that no phone shell holds. */
export function standInDevice(appVersion: string): void {
  const getNetInfo = async () => networkStatus(connectionType());
  onConnectionType((type) => events.emit("checkNetInfoStatus", networkStatus(type)));
  standIn("NetInfoSelf", { getNetInfo });
  const record: DeviceRecord = { devid: ownId(), osVer: systemVersion() };
  standIn("DeviceInfoModule", {
    ...record,
    appVersion,
    runtimeEnv: siteTexts.get(MODE_KEY) ?? "",
    setRuntimeEnv: (mode) => siteTexts.set(MODE_KEY, mode),
    channel: os,
    brand: os === "ios" ? "Apple" : "",
    width: screen.width,
    height: screen.height,
    dpi: Math.round(pixelRatio() * 160),
    getVersion: (answer) => answer(appVersion),
    getAllDeviceInfo(answer) {
      answer?.(record);
      return Promise.resolve(record);
    },
    getNetInfo,
    getAppIsInstall: (_name, answer) => answer(false),
    getJPushMsg: (answer) => answer(),
  });
}

const networkStatus = (type: string): string => (type === "none" ? "OFFLINE" : type.toUpperCase());

function ownId(): string {
  const held = siteTexts.get(ID_KEY);
  if (held) return held;
  const made = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) =>
    byte.toString(16).padStart(2, "0"),
  );
  siteTexts.set(ID_KEY, made.join(""));
  return made.join("");
}

function systemVersion(): string | undefined {
  return /(?:Android|OS) ([\d._]+)/.exec(navigator.userAgent)?.[1]?.replaceAll("_", ".");
}
