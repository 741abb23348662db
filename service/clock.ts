export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
export const WEEK = 7 * DAY;

let source = () => Date.now();
let aheadMs = 0;

/** The service's time, in milliseconds since the epoch. Whatever runs out or falls due reads this. */
export const now = (): number => source() + aheadMs;

export const secondsUntil = (moment: number): number => Math.max(0, Math.ceil((moment - now()) / 1000));

/** Lets time pass at once. The phone's own clock stays as it is. */
export function moveAhead(ms: number): void {
  aheadMs += ms;
}

/** Takes the time from elsewhere than the machine. */
export function readTimeFrom(other: () => number): void {
  source = other;
}

export function resetClock(): void {
  aheadMs = 0;
}

/** The service lives by China's clocks, wherever it runs. */
const ZONE = 8 * HOUR;

export const midnightBefore = (ms: number): number => ms - ((ms + ZONE) % DAY);

/** The milliseconds since midnight. */
export const timeOfDay = (): number => now() - midnightBefore(now());

/** "2026-03-18 09:30:00". It names no zone. */
export const timeText = (ms: number): string =>
  new Date(ms + ZONE).toISOString().replace("T", " ").slice(0, 19);

/** "2026-03-18" */
export const dayText = (ms: number): string => timeText(ms).slice(0, 10);
