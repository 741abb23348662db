import { clock } from "../clock";
import { router } from "../router/Router";
import type { SceneHandle } from "../router/SceneContext";
import type { Stop } from "../stop";
import { fieldTypedIn } from "../view/tap";

/** What the user of a scene with a web page turns to: the page, a field of the app above or beside it, or another scene. */
export type Attention = "page" | "field" | "elsewhere";

function attentionIn(scene: SceneHandle | null): Attention {
  if (scene?.isShown() === false) return "elsewhere";
  return fieldTypedIn() ? "field" : "page";
}

/** In this time no finger has left a field for a page. */
const QUICK_MS = 400;

/** Whether a field of the app, or a frame that has taken the focus, gets the keys. */
export const isKeyTaken = (): boolean =>
  fieldTypedIn() !== undefined || document.activeElement instanceof HTMLIFrameElement;

/** Tells whenever it may have changed, or the focus has. */
export function watchAttention(scene: SceneHandle | null, listener: (attention: Attention) => void): Stop {
  let entered: { field: HTMLElement; at: number } | undefined;
  let isRobbed = false;
  const look = () => listener(attentionIn(scene));
  const enter = () => {
    const field = fieldTypedIn();
    if (field) entered = { field, at: clock.now() };
    look();
  };
  // While it is emptied, a frame may take the focus from the field that has just got it.
  const noteRobbery = () => {
    const isFramed = document.activeElement instanceof HTMLIFrameElement;
    isRobbed = isFramed && entered !== undefined && clock.now() - entered.at < QUICK_MS;
    look();
  };
  // The next field may take over, and one that has gone with its sheet is not left in every browser.
  const lookSoon = () =>
    clock.after(0, () => {
      if (isRobbed) entered?.field.focus();
      isRobbed = false;
      look();
    });
  const stopWatching = router.watch(look);
  document.addEventListener("focusin", enter);
  window.addEventListener("blur", noteRobbery);
  for (const event of ["focusout", "click"]) document.addEventListener(event, lookSoon, true);
  look();
  return () => {
    stopWatching();
    document.removeEventListener("focusin", enter);
    window.removeEventListener("blur", noteRobbery);
    for (const event of ["focusout", "click"]) document.removeEventListener(event, lookSoon, true);
  };
}
