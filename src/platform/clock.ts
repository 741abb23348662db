import type { Stop } from "./stop";

/** The one source of time. It reads the timers at each call, so a test's fake timers rule it. */
export const clock = {
  now: (): number => Date.now(),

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
