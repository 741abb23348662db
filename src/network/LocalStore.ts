import { deviceStore } from "@platform/storage/deviceStore";
import { TextStore } from "./TextStore";

export const LocalKey = {
  /** The server block that a developer chose on this device, as JSON; "" when it was cleared. */
  DEV_SETTING_HTTP: "dev_setting_http",
} as const;

export const LocalStore = new TextStore(() => deviceStore);
