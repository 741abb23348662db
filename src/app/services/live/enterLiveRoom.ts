import { clock } from "@platform/clock";
import type { startLive } from "./LiveRoomLauncher";

/** The phone's room takes this long to cover what was tapped. */
const COMES_UP_MS = 1000;
const entering = new Set<string>();

/** Opens a room once for hasty taps. Its code is loaded when the first link or jump leads there. */
export async function enterLiveRoom(...room: Parameters<typeof startLive>): Promise<void> {
  const entry = JSON.stringify(room);
  if (entering.has(entry)) return;
  entering.add(entry);
  try {
    const { startLive } = await import("./LiveRoomLauncher");
    await startLive(...room);
  } finally {
    clock.after(COMES_UP_MS, () => entering.delete(entry));
  }
}
