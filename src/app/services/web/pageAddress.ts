import { appVer, deviceHeight, deviceWidth, HelperUtils, isAndroid, User } from "@globals";
import { addressOf } from "@network/address";
import { os } from "@platform/device";
import { isTrustedPage } from "./isTrustedPage";

const STATUS_BAR_HEIGHT = 24;

/** The channel that the older pages know the app by, whatever its build. */
export const OLD_CHANNEL = "rezaz";

const buildChannel = (): string => (os === "ios" ? "ios" : HelperUtils.getDeviceInfo().channel || "android");

const values = {
  device: () => "RN",
  /** Only our pages learn the device and the user. */
  devId: (trusted: boolean) => (trusted && HelperUtils.getDeviceInfo().devid) || "",
  token: (trusted: boolean) => (trusted && User.token) || "",
  ver: () => appVer,
  rnHeight: () => (isAndroid ? deviceHeight - STATUS_BAR_HEIGHT : deviceHeight),
  rnWidth: () => deviceWidth,
  os: () => os,
  channelId: buildChannel,
};
export type AppField = keyof typeof values;

/** What the app tells a page of itself, in the order of the names. */
export function appFields(page: string, names: readonly AppField[]): Record<string, string | number> {
  const trusted = isTrustedPage(page);
  return Object.fromEntries(names.map((name) => [name, values[name](trusted)]));
}

/** An address with more fields in its query. Fields without a value are left out, records go as JSON. */
export function pageAddress(url: string, fields: object): string {
  const texts = Object.entries(fields).flatMap(([name, value]) =>
    value === undefined || value === null ? [] : [[name, textOf(value)]],
  );
  const [page = "", ...fragment] = withoutFields(String(url), fields).split(/(?=#)/);
  return addressOf(page, Object.fromEntries(texts)) + fragment.join("");
}

/** Our pages believe the first field of a name. Whose account they act in is for the app alone to say. */
function withoutFields(url: string, fields: object): string {
  if (!isTrustedPage(url)) return url;
  const page = new URL(url);
  const given = Object.keys({ token: "", ...fields }).filter((name) => page.searchParams.has(name));
  for (const name of given) page.searchParams.delete(name);
  return given.length > 0 ? page.href : url;
}

/** A page's address as friends get it. Nobody's page but our own is handed on. */
export const sharedAddress = (page: string, fields: object = {}): string | undefined =>
  isTrustedPage(page) ? pageAddress(page, fields) : undefined;

const textOf = (value: unknown): string =>
  typeof value === "object" ? JSON.stringify(value) : String(value);
