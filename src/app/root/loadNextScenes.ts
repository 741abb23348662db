import { nextScenes } from "@containers/main/scenes";
import { clock } from "@platform/clock";
import { savesData } from "@platform/connection";
import { afterInteractions } from "@platform/interactions";
import { router } from "@platform/router/Router";
import type { Stop } from "@platform/stop";

/** The first screen has the line and the processor to itself for so long. */
const FIRST_SCREEN_MS = 1500;

/** Brings the code of the likely scenes, one after the other, while nothing moves. */
export function loadNextScenes(): Stop {
  const waiting: string[] = savesData() ? [] : [...nextScenes];
  const loadOne = () => {
    const key = waiting.shift();
    if (key) stop = afterInteractions(() => router.prepare(key).then(loadOne, () => {}));
  };
  let stop = clock.after(FIRST_SCREEN_MS, loadOne);
  return () => {
    waiting.length = 0;
    stop();
  };
}
