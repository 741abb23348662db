let aheadMs = 0;

/** The service's time, in milliseconds since the epoch. Whatever runs out or falls due reads this. */
export const now = (): number => Date.now() + aheadMs;

/** Lets time pass at once. The phone's own clock stays as it is. */
export function moveAhead(ms: number): void {
  aheadMs += ms;
}

export function resetClock(): void {
  aheadMs = 0;
}

/** "2026-03-18 09:30:00". It names no zone, and the app reads it as local time: so it is written as that. */
export const timeText = (ms: number): string =>
  new Date(ms - new Date(ms).getTimezoneOffset() * 60_000).toISOString().replace("T", " ").slice(0, 19);
