import { showToast } from "@platform/overlay/toast";
import { type Coordinates, currentPosition } from "@platform/position";

/** Where the buyer is now. When that can't be had he is told, and the position held stands. */
export const locate = (held: Coordinates): Promise<Coordinates> =>
  currentPosition().catch(() => {
    showToast("定位失败");
    return held;
  });
