import type { Stop } from "../stop";
import { router } from "./Router";
import type { SceneHandle } from "./SceneContext";

/** Runs whenever a scene that others have covered is shown again. A view in the making doesn't know its scene yet. */
export function onReturn(scene: () => SceneHandle | null | undefined, run: () => void): Stop {
  let wasCovered = false;
  return router.watch(() => {
    const isCovered = scene()?.isShown() === false;
    const isBack = wasCovered && !isCovered;
    wasCovered = isCovered;
    if (isBack) run();
  });
}
