import { clock } from "./clock";

/** Long enough for an ordinary answer. After it the app goes on without what it can do without. */
export const PATIENCE_MS = 4000;
/** Whatever has not answered by then is lost. */
export const LOST_AFTER_MS = 15_000;

/** The outcome of the work, but a failure where it takes longer than this. */
export function inTime<T>(work: Promise<T>, ms = PATIENCE_MS): Promise<T> {
  return new Promise((done, fail) => {
    const stop = clock.after(ms, () => fail(new Error("nothing has answered in time")));
    work.then(done, fail).finally(stop);
  });
}

/** For work in the background: calls meanwhile do nothing. */
export function oneAtATime<A extends unknown[]>(work: (...args: A) => Promise<void>) {
  let running: Promise<void> | undefined;
  return async (...args: A): Promise<void> => {
    if (running) return;
    running = work(...args).finally(() => {
      running = undefined;
    });
    await running;
  };
}
