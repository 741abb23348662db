import { type ApiEnvelope, isDone } from "@network/envelope";
import { clock } from "@platform/clock";

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/** Our services' texts name no zone: they, the stores and the sales live by China's clocks, wherever the phone is. */
const ZONE = "+08:00";
const ZONE_MS = 8 * HOUR_MS;

export const twoDigits = (figure: number | string): string => String(figure).padStart(2, "0");

const IN_CHINA = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?: +(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?$/;

/** A service's "2026-03-18 09:30:00", or its milliseconds; nothing where it is no time. */
export function dateOf(sent: unknown): Date | undefined {
  if (typeof sent !== "string" && typeof sent !== "number") return undefined;
  const [, year, ...rest] = IN_CHINA.exec(String(sent).trim()) ?? [];
  const [month, day, ...time] = rest.map((part = "0") => twoDigits(part));
  // Browsers agree on no other form.
  const date = new Date(year ? `${year}-${month}-${day}T${time.join(":")}${ZONE}` : sent);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** The milliseconds of a "20260318093000"; no number where it is no time. */
export const timeOfDigits = (digits: string): number =>
  Date.parse(digits.replace(/^(.{4})(..)(..)(..)(..)(..).*/, `$1-$2-$3T$4:$5:$6${ZONE}`));

/** What calendars and clocks in China show now, or at another moment. */
export function chinaTime(moment: Date | number = clock.trueNow()) {
  const shown = new Date(Number(moment) + ZONE_MS);
  return {
    year: shown.getUTCFullYear(),
    month: shown.getUTCMonth() + 1,
    day: shown.getUTCDate(),
    /** 0 is Sunday. */
    weekDay: shown.getUTCDay(),
    hours: shown.getUTCHours(),
    minutes: shown.getUTCMinutes(),
    seconds: shown.getUTCSeconds(),
  };
}

/** A day of the calendar, counted from 1970: the next one is one more. */
export type Day = number;

export const dayOf = (moment: Date | number): Day => Math.floor((Number(moment) + ZONE_MS) / DAY_MS);
export const today = (): Day => dayOf(clock.trueNow());

/** The day's place in the calendar. */
export const dateOn = (day: Day) => chinaTime(day * DAY_MS - ZONE_MS);
export const dayOn = (year: number, month: number, day: number): Day =>
  Date.UTC(year, month - 1, day) / DAY_MS;

/** For the answers that tell the service's time in a field of their own. */
export async function learnTimeFrom<T extends { dateTime?: unknown } | undefined>(
  asked: Promise<ApiEnvelope<T>>,
): Promise<ApiEnvelope<T>> {
  const askedAt = clock.now();
  const answer = await asked;
  if (isDone(answer)) clock.learn(dateOf(answer.data?.dateTime)?.getTime(), askedAt);
  return answer;
}
