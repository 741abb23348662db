import { clock } from "./clock";

/** Long enough for an ordinary answer. Requests have no time limit: after it the app goes on without. */
export const PATIENCE_MS = 4000;

/** The same outcome, but a failure where it takes longer than this. */
export function inTime<T>(work: Promise<T>, ms = PATIENCE_MS): Promise<T> {
  return new Promise((done, fail) => {
    const stop = clock.after(ms, () => fail(new Error("nothing has answered in time")));
    work.then(done, fail).finally(stop);
  });
}

const GIVEN_UP_MS = 600_000;

/** For work in the background: calls meanwhile do nothing, but one that never ends doesn't block the next for good. */
export function oneAtATime<A extends unknown[]>(work: (...args: A) => Promise<void>) {
  let busyUntil = 0;
  return async (...args: A): Promise<void> => {
    if (clock.now() < busyUntil) return;
    const until = clock.now() + GIVEN_UP_MS;
    busyUntil = until;
    await work(...args).finally(() => {
      if (busyUntil === until) busyUntil = 0;
    });
  };
}
