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
