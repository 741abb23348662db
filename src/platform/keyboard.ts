import type { Stop } from "./stop";

/** How much of the window is out of sight: below under the soft keyboard, above where the phone has pushed it out. */
export interface KeyboardSpace {
  top: number;
  bottom: number;
}

export const NO_KEYBOARD: KeyboardSpace = { top: 0, bottom: 0 };

function spaceOf({ width, height, offsetTop }: VisualViewport): KeyboardSpace {
  const page = document.documentElement;
  const hidden = Math.round(page.clientHeight - height);
  // A page that has been enlarged shows less of itself too.
  if (hidden <= 0 || width < page.clientWidth - 1) return NO_KEYBOARD;
  return { top: offsetTop, bottom: Math.max(0, hidden - offsetTop) };
}

/** Tells at once and on each change. A shell that shrinks the window for its keyboard leaves nothing hidden. */
export function onKeyboard(listener: (space: KeyboardSpace) => void): Stop {
  const seen = window.visualViewport;
  const tell = () => listener(seen ? spaceOf(seen) : NO_KEYBOARD);
  const changes = ["resize", "scroll"];
  for (const change of changes) seen?.addEventListener(change, tell);
  tell();
  return () => {
    for (const change of changes) seen?.removeEventListener(change, tell);
  };
}
