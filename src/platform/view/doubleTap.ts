import { clock } from "../clock";

/** Whatever answers taps. */
export const AREAS = ".touch, .field, .text[role=link]";

/** From the lift of one finger to the next touch: a double tap is quicker, two taps that are both meant slower. */
const DOUBLE_TAP_MS = 400;
/** Its two taps come down no further from each other, in pixels. */
const APART = 44;

export type Point = Pick<MouseEvent, "clientX" | "clientY">;
export type Tap = Point & Pick<MouseEvent, "target">;

interface Answered {
  at: number;
  x: number;
  y: number;
  thing?: Element | undefined;
  /** What lay around it, before it was answered, with the mark of each thing. */
  lay: ReadonlyMap<Element, string>;
}

let last: Answered | undefined;
let answersSecond = false;

/** When a finger last came down and lifted, by the touches' own clock, however late they are heard. */
let downAt = Number.NaN;
let upAt = Number.NaN;

/** Called once, before the first tap. */
export function timeTouches(): void {
  const options = { capture: true, passive: true };
  const down = ({ timeStamp }: PointerEvent) => {
    downAt = timeStamp;
  };
  const up = ({ timeStamp }: PointerEvent) => {
    upAt = timeStamp;
    // Some areas answer while the finger is still down.
    if (last?.at === downAt) last.at = upAt;
  };
  addEventListener("pointerdown", down, options);
  addEventListener("pointerup", up, options);
}

const isSecondAt = ({ clientX: x, clientY: y }: Tap): boolean =>
  last !== undefined && downAt - last.at < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < APART;

/** Whether a tap in an area that deals with touches itself is the second of a double one that has brought the area. */
export const isStrayIn = (area: Element, tap: Tap): boolean =>
  isSecondAt(tap) && ![...(last?.lay.keys() ?? [])].some((thing) => area.contains(thing));

/** Whether the second tap of a double one is being answered. */
export const isSecondTap = (): boolean => answersSecond;

/**
 * Answers a tap. The second of a double one counts only on what lay there before the first: anything that has
 * come, moved or got other words since was not meant.
 */
export function answerUnlessStray(tap: Tap, answer: () => void): void {
  const { clientX: x, clientY: y, target } = tap;
  const thing = thingOf(target);
  const isSecond = isSecondAt(tap);
  if (isSecond && !(thing && last?.lay.get(thing) === markOf(thing, last?.thing))) return;
  note({ at: Math.max(downAt, upAt), x, y, thing, lay: thingsAround(x, y, thing) });
  answersSecond = isSecond;
  try {
    answer();
  } finally {
    answersSecond = false;
  }
}

/** A page in a frame hears its taps alone, and tells of the last one with what it asks for. */
export function noteTapIn(frame: Element, tap: unknown): void {
  if (!isFramedTap(tap)) return;
  const at = tap.at - performance.timeOrigin;
  if (last && last.at > at) return;
  const { left, top } = frame.getBoundingClientRect();
  note({ at, x: left + tap.x, y: top + tap.y, thing: frame, lay: new Map() });
}

const isFramedTap = (tap: unknown): tap is Record<"at" | "x" | "y", number> =>
  typeof tap === "object" && tap !== null && "at" in tap && "x" in tap && "y" in tap;

function note(tap: Answered): void {
  last = tap;
  restFrames(tap);
}

const thingOf = (target: EventTarget | null): Element | undefined =>
  target instanceof Element ? (target.closest(AREAS) ?? target) : undefined;

/** Its words and its place. The tapped thing itself may move, as a plus sign beside a number that gets longer. */
function markOf(thing: Element, tapped: Element | undefined): string {
  const { left, top } = thing.getBoundingClientRect();
  const words = `${thing.ariaLabel}${thing.matches(AREAS) && thing.textContent}`;
  return thing === tapped ? words : `${words} ${Math.round(left)} ${Math.round(top)}`;
}

/** All that the second tap may be meant for, such as the next key of a keypad. */
function thingsAround(x: number, y: number, tapped?: Element): ReadonlyMap<Element, string> {
  const things = new Map<Element, string>();
  for (let across = -APART; across <= APART; across += APART / 2) {
    for (let down = -APART; down <= APART; down += APART / 2) {
      const thing = thingOf(document.elementFromPoint(x + across, y + down));
      if (thing && !things.has(thing)) things.set(thing, markOf(thing, tapped));
    }
  }
  return things;
}

let wakeFrames = () => {};

/** While the second tap may come, frames that the first one brings, uncovers or moves under the finger get none. */
function restFrames(tap: Answered): void {
  wakeFrames();
  for (const frame of document.querySelectorAll("iframe")) {
    // A tapped page knows its second taps itself.
    const isBeside = distance(frame, { clientX: tap.x, clientY: tap.y }) > 0 && isInSight(frame);
    frame.toggleAttribute("data-awake", frame === tap.thing || isBeside);
  }
  const { classList } = document.documentElement;
  classList.add("tapped");
  const stop = clock.after(tap.at + DOUBLE_TAP_MS - performance.now(), () => wakeFrames());
  wakeFrames = () => {
    stop();
    classList.remove("tapped");
  };
}

/** Whether the middle of what the window shows of it is uncovered. */
function isInSight(frame: Element): boolean {
  const { left, top, right, bottom } = frame.getBoundingClientRect();
  const x = (Math.max(left, 0) + Math.min(right, innerWidth)) / 2;
  const y = (Math.max(top, 0) + Math.min(bottom, innerHeight)) / 2;
  return document.elementFromPoint(x, y) === frame;
}

export function distance(area: Element, { clientX, clientY }: Point): number {
  const { left, top, right, bottom } = area.getBoundingClientRect();
  return Math.hypot(
    Math.max(left - clientX, 0, clientX - right),
    Math.max(top - clientY, 0, clientY - bottom),
  );
}
