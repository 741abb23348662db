import { clock } from "./clock";
import type { Stop } from "./stop";

/** Answers whether the press was dealt with. */
export type BackHandler = () => boolean;

const catchers: BackHandler[] = [];

/** Asked before all earlier handlers, until stopped. A handler that answers false lets the press pass on. */
export function catchBack(handler: BackHandler): Stop {
  catchers.push(handler);
  return () => {
    const place = catchers.lastIndexOf(handler);
    if (place >= 0) catchers.splice(place, 1);
  };
}

/** The phone's back key and the browser's back button. */
export function pressBack(): boolean {
  return [...catchers].reverse().some((handler) => handler());
}

/**
 * The browser has no back key of its own, so one history entry stands above the page's own: going
 * back to that one is a press, and a press that was dealt with puts the entry up again.
 */
export function watchBackKey(): void {
  const arm = () => history.pushState("app", "");
  if (history.state !== "app") arm();
  window.addEventListener("popstate", () => {
    if (pressBack()) {
      arm();
      return;
    }
    window.close();
    history.back();
    // Where there was nothing to go back to, the app is still here and needs its back key.
    clock.after(500, arm);
  });
}
