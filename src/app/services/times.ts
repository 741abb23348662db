export const twoDigits = (figure: number | string): string => String(figure).padStart(2, "0");

/** A service's "2026-03-18 09:30:00" as its own clocks read, or its milliseconds; nothing where it is no time. */
export function dateOf(sent: unknown): Date | undefined {
  if (typeof sent !== "string" && typeof sent !== "number") return undefined;
  // Some phones read no date with dashes, and the others would take it for the world's time.
  const date = new Date(typeof sent === "string" && !sent.includes("T") ? sent.replaceAll("-", "/") : sent);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** The milliseconds of a local "20260318093000"; no number where it is no time. */
export const timeOfDigits = (digits: string): number =>
  Date.parse(digits.replace(/^(.{4})(..)(..)(..)(..)(..).*/, "$1-$2-$3T$4:$5:$6"));
