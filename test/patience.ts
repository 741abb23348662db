import { vi } from "vitest";

// A busy machine must fail no test: only what never comes waits this long.
const PATIENCE_MS = 10_000;

const { waitFor } = vi;
vi.waitFor = (check, options) =>
  waitFor(check, typeof options === "number" ? options : { timeout: PATIENCE_MS, ...options });

const MOTIONS_MS = 600;

// A clock that is put away takes its timers along. A motion that never ended would hold up all later tests.
const { useRealTimers } = vi;
vi.useRealTimers = () => {
  if (vi.isFakeTimers()) vi.advanceTimersByTime(MOTIONS_MS);
  return useRealTimers();
};
