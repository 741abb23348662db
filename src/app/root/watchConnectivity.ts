import { setApp } from "@globals";
import { isConnected, onConnectivity } from "@platform/device";
import type { Stop } from "@platform/stop";
import { RemoteConfigLoader } from "./RemoteConfigLoader";

export function watchConnectivity(): Stop {
  setApp({ isConnected: isConnected() });
  return onConnectivity((connected) => {
    setApp({ isConnected: connected });
    // Switches that were set while the device was offline.
    if (connected) RemoteConfigLoader.run();
  });
}
