import {
  AREAS,
  answerUnlessStray,
  distance,
  type Point,
  type Tap as Touching,
  timeTouches,
} from "./doubleTap";

/** A finger needs this many pixels each way, however small the thing it aims at is drawn. */
const FINGER = 44;

type Tap = Touching & Pick<MouseEvent, "detail">;

/**
 * Answers a tap, or hands it to the area that it was meant for, where that is not the one it hit.
 * Worked out for each tap, this costs no drawing and takes nothing from a neighbour.
 */
export function takeTap(tap: Tap, answer = () => {}): void {
  // Keys and screen readers click without a place, and so does what is handed on.
  if (tap.detail === 0) answer();
  else answerUnlessStray(tap, () => passToMeant(tap) || answer());
}

/** Says whether there was such an area. */
function passToMeant(tap: Tap): boolean {
  if (!(tap.target instanceof Element)) return false;
  const hit = tap.target.closest<HTMLElement>(AREAS);
  if (!hit && takesTouches(tap.target)) return false;
  const meant = (hit && neighbourUnderSlop(hit, tap)) ?? nearestSmall(hit ?? document, tap);
  if (meant?.matches(".field")) meant.focus();
  else meant?.click();
  return meant !== undefined;
}

/** Touch areas keep their taps to themselves, so the document hears those that hit none. */
export function hearNearMisses(): void {
  timeTouches();
  document.addEventListener("click", (tap) => takeTap(tap));
}

/** Strips, wheels, grips and maps tell the browser to leave touches to them; these need not. */
const OWN_TOUCHES = "input, video, .drawing";

/** Whether a tap beside all areas was for something that deals with touches itself, or ends a selection of text. */
function takesTouches(target: Element): boolean {
  if (target.closest(OWN_TOUCHES) || getSelection()?.type === "Range") return true;
  for (let one: Element | null = target; one; one = one.parentElement) {
    if (getComputedStyle(one).touchAction === "none") return true;
  }
  return false;
}

function neighbourUnderSlop(hit: HTMLElement, tap: Tap): HTMLElement | undefined {
  if (!hit.matches(".slop") || distance(hit, tap) === 0) return undefined;
  const under = document.elementsFromPoint(tap.clientX, tap.clientY).find((one) => distance(one, tap) === 0);
  const area = under?.closest<HTMLElement>(AREAS);
  return area && distance(area, centreOf(hit)) > 0 ? area : undefined;
}

function nearestSmall(within: ParentNode, tap: Tap): HTMLElement | undefined {
  return [...within.querySelectorAll<HTMLElement>(AREAS)]
    .filter((area) => isInReach(area, tap) && isUncovered(area))
    .sort((one, other) => distance(one, tap) - distance(other, tap))[0];
}

function isInReach(area: Element, tap: Tap): boolean {
  const { width, height } = area.getBoundingClientRect();
  const centre = centreOf(area);
  return (
    Math.min(width, height) < FINGER &&
    Math.abs(tap.clientX - centre.clientX) <= Math.max(width, FINGER) / 2 &&
    Math.abs(tap.clientY - centre.clientY) <= Math.max(height, FINGER) / 2
  );
}

function isUncovered(area: Element): boolean {
  const { clientX, clientY } = centreOf(area);
  return area.contains(document.elementFromPoint(clientX, clientY));
}

function centreOf(area: Element): Point {
  const { left, top, width, height } = area.getBoundingClientRect();
  return { clientX: left + width / 2, clientY: top + height / 2 };
}
