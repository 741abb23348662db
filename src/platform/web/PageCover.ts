import { catchBack } from "../backKey";
import { clock } from "../clock";

/** So many presses of the back key in a row reach the app. */
const PRESSES = 10;

const pressesLeft = (): number => history.state?.presses ?? 0;

/** The back key counts from here on, without a press. */
function countFrom(presses: number): void {
  const stop = catchBack(() => true);
  window.dispatchEvent(new PopStateEvent("popstate", { state: { presses } }));
  stop();
}

function takeOff(floor = pressesLeft(), pages = 0): void {
  const steps = pressesLeft() - floor + pages;
  if (steps <= 0) return;
  countFrom(floor);
  history.go(-steps);
}

/**
 * A web page has entries of its own in the browser's history, through which the back key would lead it unseen. So
 * the app's entries lie on them while a scene covers the page.
 */
export class PageCover {
  /** How many presses lay below the first cover, and below the one that lies there. */
  private floor: number | undefined;
  private last: { floor: number; depth: number } | undefined;

  /** A page that has gone on since, with more pages before it, is covered anew. */
  put(depth: number): void {
    if (this.last && this.last.depth >= depth) return;
    const floor = pressesLeft();
    this.floor ??= floor;
    this.last = { floor, depth };
    for (let press = 1; press <= PRESSES; press += 1) history.pushState({ presses: floor + press }, "");
    countFrom(floor + PRESSES);
  }

  takeOff(): void {
    if (this.last) takeOff(this.last.floor);
    this.last = undefined;
  }

  /** What a closed frame leaves in the history would swallow presses. */
  close(pages: number): void {
    const { floor } = this;
    this.floor = this.last = undefined;
    // The browser gives up a way back that it has begun in a frame that goes.
    clock.after(0, () => takeOff(floor, pages));
  }
}
