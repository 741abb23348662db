import { dayAfter } from "@components/maintenance/days";

/** So many days from the service's today on can be booked. */
export const BOOKABLE_DAYS = 90;

/** The month counts from 1, but in a `timeSourceDate` from 0. */
export interface DayRecord {
  year: number;
  month: number;
  day: number;
}

/** A cell of the calendar. The numbers of a blank one are -1. */
export interface CalendarDay extends DayRecord {
  dateDesc: string;
  /** 0 is Sunday. */
  dayWeek: number;
  isEffectivity: boolean;
  isSelected: boolean;
}

export const recordOfDay = (date: Date): DayRecord => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

export function isDay(date: Date, record: DayRecord | undefined): boolean {
  const { year, month, day } = recordOfDay(date);
  return year === record?.year && month === record.month && day === record.day;
}

const NEAR_DAYS = ["今天", "明天", "后天"];
const FESTIVALS: Readonly<Record<string, string>> = {
  "1-1": "元旦",
  "2-14": "情人",
  "3-8": "妇女",
  "3-12": "植树",
  "5-1": "劳动",
  "5-4": "青年",
  "6-1": "儿童",
  "7-1": "建党",
  "8-1": "建军",
  "9-10": "教师",
  "10-1": "国庆",
  "12-25": "圣诞",
};
const BLANK: CalendarDay = {
  year: -1,
  month: -1,
  day: -1,
  dayWeek: -1,
  dateDesc: "",
  isEffectivity: false,
  isSelected: false,
};

function cellOf(date: Date, today: Date, selected: DayRecord | undefined): CalendarDay {
  const record = recordOfDay(date);
  const near = NEAR_DAYS.find((_, days) => isDay(dayAfter(today, days), record));
  return {
    ...record,
    dateDesc: near ?? FESTIVALS[`${record.month}-${record.day}`] ?? String(record.day),
    dayWeek: date.getDay(),
    isEffectivity: date >= today && date < dayAfter(today, BOOKABLE_DAYS),
    isSelected: isDay(date, selected),
  };
}

/** So many months from today's on, each in weeks that start on Sunday. */
export const monthsFrom = (today: Date, count: number, selected?: DayRecord) =>
  Array.from({ length: count }, (_, later) => {
    const first = new Date(today.getFullYear(), today.getMonth() + later, 1);
    const { year, month } = recordOfDay(first);
    const length = first.getDay() + new Date(year, month, 0).getDate();
    const cells = Array.from({ length }, (_, place) =>
      place < first.getDay() ? BLANK : cellOf(dayAfter(first, place - first.getDay()), today, selected),
    );
    return { title: `${year}年${month}月`, cells };
  });
