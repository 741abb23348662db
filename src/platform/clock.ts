import type { Stop } from "./stop";

/** How far the phone's time is behind the true one, as far as anybody has told. */
let behindMs = 0;
const A_SECOND = 1000;
const isPlausible = (time: number): boolean => time > Date.UTC(2017) && time < Date.UTC(2100);

/** The one source of time. It reads the timers at each call, so a test's fake timers rule it. */
export const clock = {
  /** The phone's own time, for what it measures itself. It may be minutes off. */
  now: (): number => Date.now(),

  /** The true time, for whatever has a date or an hour. */
  trueNow: (): number => clock.now() + behindMs,

  /**
   * Takes the time, in whole seconds, from somebody who was asked at `askedAt` by the phone's own. He has told it at
   * some moment since then.
   */
  learn(told = 0, askedAt: number): void {
    if (!isPlausible(told)) return;
    behindMs = Math.min(Math.max(behindMs, told - clock.now()), told + A_SECOND - askedAt);
  },

  /** For tests: nobody has told the time yet. */
  forget(): void {
    behindMs = 0;
  },

  after(ms: number, run: () => void): Stop {
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  },

  every(ms: number, run: () => void): Stop {
    const timer = setInterval(run, ms);
    return () => clearInterval(timer);
  },

  /** On the next display frame. */
  frame(run: () => void): Stop {
    const frame = requestAnimationFrame(run);
    return () => cancelAnimationFrame(frame);
  },

  wait: (ms: number): Promise<void> => new Promise((done) => setTimeout(done, ms)),
};
