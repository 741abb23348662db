import type { Stop } from "./stop";

/** Only phones turn their screen, and not all of them. */
type Orientation = ScreenOrientation & { lock?: (orientation: "landscape") => Promise<void> };

const ignore = () => {};

/**
 * Gives an element the whole screen, lying on its side, as far as the browser allows either. `onLeft` hears
 * that the user has ended it by the browser's own means.
 */
export function showFullScreen(element: Element, onLeft: () => void): Stop {
  const orientation: Orientation | undefined = screen.orientation;
  let wanted = true;
  const changed = () => {
    if (document.fullscreenElement !== element) onLeft();
  };
  const leave = () => {
    wanted = false;
    element.removeEventListener("fullscreenchange", changed);
    // That frees the orientation as well.
    if (document.fullscreenElement === element) document.exitFullscreen().catch(ignore);
  };
  element.addEventListener("fullscreenchange", changed);
  element
    .requestFullscreen?.()
    .then(() => (wanted ? orientation?.lock?.("landscape") : leave()))
    .catch(ignore);
  return leave;
}
