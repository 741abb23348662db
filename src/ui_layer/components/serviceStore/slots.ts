// The days and slots in which a store is booked. A slot is a text such as "08:00-09:00".
import { clock } from "@platform/clock";

export interface BookingDay {
  /** "6月5日". */
  date: string;
  /** "周三". */
  weekDay: string;
  /** "今天", "明天", else the week day. */
  name: string;
}

const WEEK_DAYS = ["周日", "周一", "周二", "周三", "周四", "周五", "周六"];

/** So many days from today on, by the phone's calendar. */
export const daysFromToday = (count: number): BookingDay[] =>
  Array.from({ length: count }, (_, ahead) => {
    const day = new Date(clock.now());
    day.setDate(day.getDate() + ahead);
    const weekDay = WEEK_DAYS[day.getDay()] ?? "";
    return {
      date: `${day.getMonth() + 1}月${day.getDate()}日`,
      weekDay,
      name: ["今天", "明天"][ahead] ?? weekDay,
    };
  });

/** "09:30" is 930. */
export const timeNumberOf = (time: string): number => Number(time.slice(0, 5).replace(":", ""));

/** Whether a slot of today has ended. One that ends at midnight never has. */
export function hasExpired(slot: string): boolean {
  const now = new Date(clock.now());
  const end = timeNumberOf(slot.slice(6));
  return end !== 0 && now.getHours() * 100 + now.getMinutes() >= end;
}

export const isDayOver = (slots: readonly string[]): boolean => slots.slice(-1).some(hasExpired);
