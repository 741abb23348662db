import { nextScenes } from "@containers/main/scenes";
import { prepareScenes } from "@globals";
import { clock } from "@platform/clock";
import { router } from "@platform/router/Router";
import type { Stop } from "@platform/stop";

/** The first screen has the line and the processor to itself for so long. */
const FIRST_SCREEN_MS = 1500;

/** Brings the table of scenes, and then the code of the likely ones. */
export function loadNextScenes(): Stop {
  let stop = clock.after(FIRST_SCREEN_MS, () => {
    // A failure shows when a scene is opened.
    router.complete().catch(() => {});
    stop = prepareScenes(...nextScenes);
  });
  return () => stop();
}
