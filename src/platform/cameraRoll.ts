// No browser reads the phone's own roll. This one holds what the user has picked since the start, newest first.
import { events } from "./events";
import type { Photo } from "./photos";

const roll: Photo[] = [];
events.on("userChanged", ({ formerLeft }) => {
  if (formerLeft) roll.splice(0);
});

export const addToCameraRoll = (photos: readonly Photo[]): void => void roll.unshift(...photos);

/** So many photos, from the one that follows `after`. */
export function readCameraRoll(count: number, after?: Photo): Photo[] {
  const from = after ? roll.indexOf(after) + 1 : 0;
  return roll.slice(from, from + count);
}
