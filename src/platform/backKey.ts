import { clock } from "./clock";
import type { Stop } from "./stop";

/** Deals with a press, or answers false and lets it pass on. */
export type BackHandler = () => unknown;

const catchers: BackHandler[] = [];

/** Asked before all earlier handlers, until stopped. */
export function catchBack(handler: BackHandler): Stop {
  catchers.push(handler);
  return () => {
    const place = catchers.lastIndexOf(handler);
    if (place >= 0) catchers.splice(place, 1);
  };
}

/** The phone's back key and the browser's back button. */
export function pressBack(): boolean {
  return [...catchers].reverse().some((handler) => handler() !== false);
}

/** So many presses in a row reach the app; the next tap fills them up again. */
const PRESSES = 10;

const pressesAt = (state: { presses?: number } | null): number => state?.presses ?? 0;

/** Web pages share the history: only the entries that stand for a press are counted. */
let left = pressesAt(history.state);

export const countPresses = (): number => left;

/** How long the history was when somebody looked last. */
let knownLength = history.length;

/** Whether a web page has added entries of its own since somebody looked last. */
export function lookForPageEntries(): boolean {
  const before = knownLength;
  knownLength = history.length;
  return knownLength !== before;
}

function fill(most = PRESSES): void {
  for (; left < most; left += 1) history.pushState({ presses: left + 1 }, "");
  knownLength = history.length;
}

/** Lays further presses above all that stands in the history, and answers how many there were. */
export function addPresses(): number {
  const former = left;
  fill(former + PRESSES);
  return former;
}

/** By then the browser has gone where the app has sent it. */
const GONE_MS = 100;

/** Until then nobody has pressed the key, also where a web page's entries were fewer than it has told. */
let goesByItself = false;

/** Takes off all presses but so many, with a web page's own entries among them. */
export function takeOffPresses(rest = left, pageEntries = 0): void {
  const steps = left - rest + pageEntries;
  if (steps <= 0) return;
  left = rest;
  goesByItself = true;
  clock.after(GONE_MS, () => {
    goesByItself = false;
  });
  history.go(-steps);
}

declare global {
  interface Navigator {
    /** Newer browsers tell whether the user has just touched the page, or one in its frames. */
    readonly userActivation?: { readonly isActive: boolean };
  }
}

/** By then a tap has shown what it opens, which added entries would delay. Nobody presses the key sooner. */
const DRAWN_MS = 150;

/** At each tap. A web page tells of the taps by which it asks for something. */
export function fillPresses(): void {
  // A page that has led on keeps its way back in the same history: nothing may come to stand above that.
  if (document.querySelector("section:not([inert]) iframe[src]:not([data-first-page])")) return;
  const before = left;
  const { length } = history;
  clock.after(DRAWN_MS, () => {
    // Unless a press or a web page has come first.
    if (left === before && history.length === length) fill(2 * PRESSES);
  });
}

/**
 * The browser has no back key of its own, so history entries stand above the page's own, and going back
 * one of them is a press. A press must not put its entry up again: a browser takes a page that adds
 * entries untouched for a trap, and its next press would leave the app from any depth.
 *
 * So the start's entries count only once the user has touched the app, by its keys too. Safari passes over
 * them for ever: there, those that the taps add above them count.
 */
export function watchBackKey(): void {
  let leaving = false;
  fill();
  window.addEventListener("click", fillPresses, { capture: true });
  window.addEventListener("popstate", ({ state }) => {
    const before = left;
    left = pressesAt(state);
    if (leaving) {
      leaving = false;
      history.back();
      return;
    }
    // However far it leads, it is one press: entries may have come above it while it was on its way.
    if (left < before && !goesByItself && !pressBack()) {
      window.close();
      leaving = left > 0;
      history.go(leaving ? -left : -1);
    } else if (left === 0) fill();
  });
}
