import { dateOf, twoDigits } from "@app/services/times";
import { clock } from "@platform/clock";

const WEEK = "日一二三四五六";

/** Midnight, so many days later by the calendar: a day on which the clocks change counts as one. */
export const dayAfter = (start: Date, days: number): Date =>
  new Date(start.getFullYear(), start.getMonth(), start.getDate() + days);

export const daysFrom = (start: Date, count: number): Date[] =>
  Array.from({ length: count }, (_, days) => dayAfter(start, days));

export const deviceTime = (): Date => new Date(clock.now());

/** The time that a service has sent; the device's where it is none. */
export const serviceTime = (sent: unknown): Date => dateOf(sent) ?? deviceTime();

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
