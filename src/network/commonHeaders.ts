import { appVer, globalstyles, HelperUtils, UserLocation } from "@globals";
import { os } from "@platform/device";
import { encodeText } from "./encoding";

type Headers = Record<string, unknown>;

/** What the services expect where a phone can't tell. */
const FILLER = "12345678";

const device = HelperUtils.getDeviceInfo();
const channel = os === "ios" ? "ios" : device.channel || "android";

/** What every signed request tells of the phone. */
export const commonHeaders: Headers = {
  token: "",
  sign: "",
  devid: device.devid || FILLER,
  tsno: FILLER,
  channel,
  extChannel: channel,
  osVer: device.osVer || "9.3",
  brand: device.brand || "iphone6",
  model: device.model,
  ver: appVer,
  vernm: "",
  width: device.width,
  height: device.height,
  dpi: device.dpi,
  iccid: device.iccid || FILLER,
  network: "wifi",
};

/** What any request tells of the moment it is sent in. */
export const momentHeaders = (): Headers => ({
  longitude: UserLocation.longitude,
  latitude: UserLocation.latitude,
  os,
  apparray: "",
  ...(os === "android" && { width: globalstyles.deviceWidth, height: globalstyles.deviceHeight }),
});

/** Header values as text. Only plain characters can be sent; a phone's model may hold others. */
export const headerTexts = (headers: Headers): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [
      name,
      String(value ?? "").replace(/[^ -~]+/g, encodeText),
    ]),
  );
