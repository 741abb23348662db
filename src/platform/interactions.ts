import { throwLater } from "./faults";
import type { Stop } from "./stop";

/**
 * Work that can wait until nothing moves: one queue, first in, first out, served when no
 * transition runs and no finger is down.
 */
const waiting: (() => void)[] = [];
let running = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

export function beginInteraction(): Stop {
  running += 1;
  let ended = false;
  return () => {
    if (ended) return;
    ended = true;
    running -= 1;
    serveSoon();
  };
}

export const isInteracting = (): boolean => running > 0;

export function afterInteractions(run: () => void): Stop {
  waiting.push(run);
  serveSoon();
  return () => {
    const place = waiting.indexOf(run);
    if (place >= 0) waiting.splice(place, 1);
  };
}

/** For tests: serves the queue now, whatever moves. */
export function flushInteractions(): void {
  while (waiting.length > 0) serveNext();
}

function serveSoon(): void {
  if (running > 0 || waiting.length === 0 || timer !== undefined) return;
  timer = setTimeout(() => {
    timer = undefined;
    if (running > 0) return;
    serveNext();
    serveSoon();
  });
}

function serveNext(): void {
  try {
    waiting.shift()?.();
  } catch (error) {
    throwLater(error);
  }
}

/** A finger on the screen is an interaction of its own. */
export function watchTouches(): void {
  let lift: Stop | undefined;
  const down = () => {
    lift ??= beginInteraction();
  };
  const up = () => {
    lift?.();
    lift = undefined;
  };
  window.addEventListener("pointerdown", down, { capture: true, passive: true });
  for (const end of ["pointerup", "pointercancel", "blur"] as const) {
    window.addEventListener(end, up, { capture: true, passive: true });
  }
}
