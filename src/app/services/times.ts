export const twoDigits = (figure: number | string): string => String(figure).padStart(2, "0");

const LOCAL = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?: +(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?$/;

/** A service's "2026-03-18 09:30:00" as its own clocks read, or its milliseconds; nothing where it is no time. */
export function dateOf(sent: unknown): Date | undefined {
  if (typeof sent !== "string" && typeof sent !== "number") return undefined;
  const [, year, ...rest] = LOCAL.exec(String(sent).trim()) ?? [];
  const [month, day, ...time] = rest.map((part = "0") => twoDigits(part));
  // Browsers agree on no other form.
  const date = new Date(year ? `${year}-${month}-${day}T${time.join(":")}` : sent);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** The milliseconds of a local "20260318093000"; no number where it is no time. */
export const timeOfDigits = (digits: string): number =>
  Date.parse(digits.replace(/^(.{4})(..)(..)(..)(..)(..).*/, "$1-$2-$3T$4:$5:$6"));
