import { setApp } from "@globals";
import { isConnected, onConnectivity } from "@platform/device";
import type { Stop } from "@platform/stop";
import { RemoteConfigLoader } from "./RemoteConfigLoader";

export function watchConnectivity(): Stop {
  handleConnectivity(isConnected());
  return onConnectivity(handleConnectivity);
}

/** Switches that were set while the device was offline are fetched when it is back. */
function handleConnectivity(connected: boolean): void {
  setApp({ isConnected: connected });
  if (connected) RemoteConfigLoader.run();
}
