import { onTestFinished, vi } from "vitest";
import { settle } from "./draw";

/** From now to the end of the test, timers run only when `pass` lets time go by. */
export function stopTimers(): void {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
}

export const pass = (ms: number) => settle(() => vi.advanceTimersByTimeAsync(ms));
