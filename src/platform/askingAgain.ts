import { clock } from "./clock";
import { onAppState, onConnectivity } from "./device";
import { inTime, PATIENCE_MS } from "./patience";
import { router } from "./router/Router";
import type { Stop } from "./stop";

// What was lost is asked for again by the rules below, so that a service that fails has hardly more to answer than one
// that works, however many phones ask it.

/** So many answers make up for one second question. */
const PRICE = 10;
/** Enough for the few that may go out at the start, or after a long time without losses. */
const MOST = 30;
let answers = MOST;

export function countAnswer(): void {
  answers = Math.min(MOST, answers + 1);
}

/** Whether a question whose answer was lost may go out once more at once. */
export function maySendAgain(): boolean {
  if (answers < PRICE) return false;
  answers -= PRICE;
  return true;
}

const SHORTEST_MS = 1000;
export const LONGEST_MS = 60_000;

/** Grows with the losses in a row, with chance in it: phones that have lost something together don't ask together. */
export const pauseAfter = (losses: number): number =>
  Math.min(LONGEST_MS, SHORTEST_MS * 3 ** losses) * (0.5 + Math.random() / 2);

type Look = (isWanted: boolean) => void;
const lookers = new Set<Look>();

/** Runs whenever the user looks anew at what is open: he has come back to a scene, to a tab of it or to the app. */
export function onLook(run: Look): Stop {
  lookers.add(run);
  return () => lookers.delete(run);
}

/** What he wants at once, by pulling a page down, waits for no pause; nor does it when the phone is connected again. */
export function lookAgain(isWanted = false): void {
  for (const run of [...lookers]) run(isWanted);
}

/** Something that is missing until `ask` has had it. */
export interface LostThing {
  /** The user has it before him, or rather its absence, and nobody has asked for patience. */
  isDue: () => boolean;
  /** Its service has asked for patience until then. */
  restsUntil?: number;
  ask: () => Promise<unknown>;
}

/**
 * What one server has failed to send. Whenever the user looks at some of it anew, one thing is asked for, or a quarter
 * as many as have come at once since; each that comes makes way for two more, and when none does, the next look has to
 * wait.
 */
export class LostThings {
  private things: LostThing[] = [];
  private arrivals = 0;
  private losses = 0;
  /** Since something was lost, or is on its way. */
  restsUntil = 0;
  private stopWaiting: Stop | undefined;

  constructor() {
    onLook((isWanted) => this.look(isWanted));
  }

  /** Something has come at once: the server works. */
  countArrival(): void {
    this.arrivals += 1;
  }

  add(thing: LostThing): void {
    if (this.things.includes(thing)) return;
    this.things.unshift(thing);
    this.restsUntil = 0;
  }

  remove(thing: LostThing): void {
    this.things = this.things.filter((other) => other !== thing);
  }

  async look(isWanted = false): Promise<void> {
    this.stopWaiting?.();
    const restMs = this.restsUntil - clock.now();
    if (!isWanted && restMs > 0) {
      this.stopWaiting = clock.after(restMs, () => this.look());
      return;
    }
    let due = this.things;
    for (let many = 1 + Math.floor(this.arrivals / 4); many > 0; ) {
      // Meanwhile he may have reloaded some of it, or turned to another page.
      due = due.filter((thing) => thing.isDue());
      if (due.length === 0) {
        const restMs = Math.max(...this.things.map(({ restsUntil = 0 }) => restsUntil)) - clock.now();
        if (restMs > 0) this.stopWaiting = clock.after(restMs, () => this.look());
        break;
      }
      const asked = due.splice(0, many);
      this.arrivals = 0;
      this.restsUntil = clock.now() + PATIENCE_MS;
      await Promise.all(asked.map((thing) => inTime(thing.ask()).catch(() => {})));
      const lost = asked.filter((thing) => this.things.includes(thing));
      // What goes on failing keeps nothing else waiting.
      this.things = [...this.things.filter((thing) => !lost.includes(thing)), ...lost];
      many = 2 * (asked.length - lost.length);
      this.losses = many > 0 ? 0 : this.losses + 1;
      this.restsUntil = many > 0 ? 0 : clock.now() + pauseAfter(this.losses);
    }
  }
}

/** What the app's services have failed to send. */
export const lostData = new LostThings();

let shown = router.shown;
router.watch(() => {
  if (router.shown?.id === shown?.id) return;
  shown = router.shown;
  lookAgain();
});
onAppState(() => lookAgain());
onConnectivity((connected) => connected && lookAgain(true));
