import { HelperUtils, isAndroid } from "@globals";
import { events } from "@platform/events";
import { nativeModule } from "@platform/native/registry";
import type { Stop } from "@platform/stop";

let offline = false;
const hear = (status: string) => {
  offline = status === "OFFLINE";
};

/** What the phone's shell last said of the network. */
export const isOffline = (): boolean => offline;

/** Asks the shell, and hears of every change until stopped. */
export function followNetwork(): Stop {
  const module = isAndroid ? HelperUtils.getDeviceInfo() : nativeModule("NetInfoSelf");
  module?.getNetInfo?.().then(hear, () => {});
  return events.on("checkNetInfoStatus", hear);
}
