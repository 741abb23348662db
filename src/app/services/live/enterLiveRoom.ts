import type { startLive } from "./LiveRoomLauncher";

/** Loads the live room's code when the first link or jump leads there. */
export async function enterLiveRoom(...room: Parameters<typeof startLive>): Promise<void> {
  const { startLive } = await import("./LiveRoomLauncher");
  return startLive(...room);
}
