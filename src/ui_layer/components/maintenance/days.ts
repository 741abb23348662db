import { clock } from "@platform/clock";

const WEEK = "日一二三四五六";

/** Midnight, so many days later by the calendar: a day on which the clocks change counts as one. */
export const dayAfter = (start: Date, days: number): Date =>
  new Date(start.getFullYear(), start.getMonth(), start.getDate() + days);

export const daysFrom = (start: Date, count: number): Date[] =>
  Array.from({ length: count }, (_, days) => dayAfter(start, days));

export const deviceTime = (): Date => new Date(clock.now());

/** A service's "2026-03-18 09:30:00" as its own clocks read; the device's time where it is none. */
export function serviceTime(sent: unknown): Date {
  // Some phones read no date with dashes, and the others would take it for the world's time.
  const readable = typeof sent === "string" && !sent.includes("T") ? sent.replaceAll("-", "/") : sent;
  const time = typeof readable === "string" || typeof readable === "number" ? new Date(readable) : undefined;
  return time && !Number.isNaN(time.getTime()) ? time : deviceTime();
}

export const twoDigits = (number: number): string => String(number).padStart(2, "0");

/** "周日" */
export const getWeekDay = (day: Date): string => `周${WEEK[day.getDay()]}`;

/** "6月5日" */
export const dateLabelOf = (day: Date): string => `${day.getMonth() + 1}月${day.getDate()}日`;

/** "6月5日 (周三) 08:00-09:00": the booked time of carts and cards. */
export const bespeakTimeOf = (day: Date, slot: string): string =>
  `${dateLabelOf(day)} (${getWeekDay(day)}) ${slot}`;

/** "2018-03-12(星期一)": with the slot behind it, the booked time of a self-service maintenance. */
export function performDayOf(day: Date): string {
  const date = [day.getFullYear(), day.getMonth() + 1, day.getDate()].map(twoDigits).join("-");
  return `${date}(星期${day.getDay() === 0 ? "天" : WEEK[day.getDay()]})`;
}
