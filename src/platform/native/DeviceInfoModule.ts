/*
 * Answers for "NetInfoSelf" and "DeviceInfoModule" out of what the browser knows. The connection
 * goes out two ways, on request through `getNetInfo` and as "checkNetInfoStatus" when it changes,
 * both worded by `networkStatus`. The device record is read once at registration and serves the
 * constants as well as `getAllDeviceInfo`.
 */
import { connectionType, onConnectionType } from "../connection";
import { os, pixelRatio } from "../device";
import { events } from "../events";
import { siteTexts } from "../storage/siteTexts";
import { standIn } from "./registry";
import type { DeviceRecord } from "./shell";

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
    // `runtimeEnv` was read at registration, so a mode set here shows only after the next one.
    setRuntimeEnv: (mode) => siteTexts.set(MODE_KEY, mode),
    channel: os,
    brand: os === "ios" ? "Apple" : "",
    width: screen.width,
    height: screen.height,
    dpi: Math.round(pixelRatio() * 160),
    getVersion: (answer) => answer(appVersion),
    // Answers by callback and by promise, as callers may rely on either.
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
  // Eight random bytes make 16 hex digits; the padding keeps a byte of 5 as "05".
  const made = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) =>
    byte.toString(16).padStart(2, "0"),
  );
  siteTexts.set(ID_KEY, made.join(""));
  return made.join("");
}

/**
 * "iPhone OS 16_3_1" gives "16.3.1"; "Mac OS X" has no digit after "OS " and gives undefined.
 */
function systemVersion(): string | undefined {
  return /(?:Android|OS) ([\d._]+)/.exec(navigator.userAgent)?.[1]?.replaceAll("_", ".");
}
