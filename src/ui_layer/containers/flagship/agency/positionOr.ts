import { showToast } from "@platform/overlay/toast";
import type { Coordinates } from "@platform/position";

/** Where the buyer was found. When he couldn't be he is told, and the position held stands. */
export const positionOr = (held: Coordinates, found: Promise<Coordinates>): Promise<Coordinates> =>
  found.catch(() => {
    showToast("定位失败");
    return held;
  });
