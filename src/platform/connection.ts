import { isConnected, onConnectivity } from "./device";
import { type Stop, stopAll } from "./stop";

/** Only some phones' browsers tell. */
interface ConnectionInfo extends EventTarget {
  type?: string;
  saveData?: boolean;
}
declare global {
  interface Navigator {
    connection?: ConnectionInfo;
  }
}

/** "none", "wifi", or another kind of network; "unknown" where the browser does not tell. */
export const connectionType = (): string =>
  isConnected() ? (navigator.connection?.type ?? "unknown").toLowerCase() : "none";

/** The user wants to spend as little data as possible. */
export const savesData = (): boolean => navigator.connection?.saveData === true;

export function onConnectionType(listener: (type: string) => void): Stop {
  const tell = () => listener(connectionType());
  const { connection } = navigator;
  connection?.addEventListener("change", tell);
  return stopAll(onConnectivity(tell), () => connection?.removeEventListener("change", tell));
}
