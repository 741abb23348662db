import { Cnf, isRecord, LogErr, type ServerConfig } from "@globals";
import { LocalKey, LocalStore } from "@network/LocalStore";

export const logOverrideError = (error: unknown): void => LogErr("LocalKey.DEV_SETTING_HTTP error:", error);

const store = (text: string): void =>
  void LocalStore.set(LocalKey.DEV_SETTING_HTTP, text).catch(logOverrideError);

/** These servers hold from now on at every start, whatever the run mode's own are. */
export const storeOverride = (servers: ServerConfig): void => store(JSON.stringify(servers));
export const clearOverride = (): void => store("");

/** A copy of the stored override, or else of the block in force. Reading stores nothing. */
export async function readServers(): Promise<ServerConfig> {
  const text = await LocalStore.get(LocalKey.DEV_SETTING_HTTP);
  const servers: ServerConfig = text ? JSON.parse(text) : { ...Cnf };
  if (!isRecord(servers) || Object.keys(servers).length === 0) throw new Error("not a block of servers");
  return servers;
}
