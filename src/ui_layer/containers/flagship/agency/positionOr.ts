import { showToast } from "@platform/overlay/toast";
import { inTime } from "@platform/patience";
import { type Coordinates, currentPosition } from "@platform/position";

const PATIENCE_MS = 8000;

/** For a page that waits for it. The browser's question may stay unanswered, and no limit of its own counts then. */
export const findBuyer = (): Promise<Coordinates> => inTime(currentPosition(), PATIENCE_MS);

/** Where the buyer was found. When he couldn't be he is told, and the position held stands. */
export const positionOr = (held: Coordinates, found: Promise<Coordinates>): Promise<Coordinates> =>
  found.catch(() => {
    showToast("定位失败");
    return held;
  });
