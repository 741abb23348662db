import { appState, onAppState, onConnectivity } from "./device";
import { events } from "./events";
import { onReturn } from "./router/onReturn";
import type { SceneHandle } from "./router/SceneContext";
import { type Stop, stopAll } from "./stop";

declare module "./events" {
  interface EventPayloads {
    /** The user looks anew at what is open: he has turned to another tab of a page, or pulled it down. */
    looksAgain: undefined;
  }
}

/** Whether the user has a scene before him; what stands in none is always there. */
export const isSeen = (scene: SceneHandle | null | undefined): boolean =>
  scene?.isShown() !== false && appState() === "active";

/**
 * Runs when something that was lost may be asked for again: the user sees its scene or the app again or looks anew
 * at it, or the phone is connected again.
 */
export function whenSeenAgain(scene: () => SceneHandle | null | undefined, run: () => void): Stop {
  const look = () => isSeen(scene()) && run();
  return stopAll(
    onReturn(scene, look),
    onAppState(look),
    events.on("looksAgain", look),
    onConnectivity((connected) => connected && look()),
  );
}
