import { type Day, dateOn, twoDigits } from "@app/services/times";

const WEEK = "日一二三四五六";

export const daysFrom = (start: Day, count: number): Day[] =>
  Array.from({ length: count }, (_, days) => start + days);

/** "周日" */
export const getWeekDay = (day: Day): string => `周${WEEK[dateOn(day).weekDay]}`;

/** "6月5日" */
export function dateLabelOf(on: Day): string {
  const { month, day } = dateOn(on);
  return `${month}月${day}日`;
}

/** "6月5日 (周三) 08:00-09:00": the booked time of carts and cards. */
export const bespeakTimeOf = (day: Day, slot: string): string =>
  `${dateLabelOf(day)} (${getWeekDay(day)}) ${slot}`;

/** "2018-03-12(星期一)": with the slot behind it, the booked time of a self-service maintenance. */
export function performDayOf(on: Day): string {
  const { year, month, day, weekDay } = dateOn(on);
  return `${[year, month, day].map(twoDigits).join("-")}(星期${weekDay === 0 ? "天" : WEEK[weekDay]})`;
}
