/*
 * Builds the calendar's months as plain data, ready to be drawn. Days are whole numbers that can
 * be subtracted and compared; dateOn and dayOn translate between them and year, month and day.
 */
import { type Day, dateOn, dayOn, today } from "@app/services/times";
import { daysFrom } from "@components/maintenance/days";

/** So many days from today on can be booked. */
export const BOOKABLE_DAYS = 90;

export interface DayRecord {
  year: number;
  /** From 1. */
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

const NEAR_DAYS = ["今天", "明天", "后天"];
/**
 * Keyed by month and day without leading zeros, the form in which cellOf looks them up.
 */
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
/**
 * One object serves all blanks, so it must not be changed.
 */
const BLANK: CalendarDay = {
  year: -1,
  month: -1,
  day: -1,
  dayWeek: -1,
  dateDesc: "",
  isEffectivity: false,
  isSelected: false,
};

export const dayOfRecord = ({ year, month, day }: DayRecord): Day => dayOn(year, month, day);

function cellOf(on: Day, selected: Day | undefined): CalendarDay {
  const { year, month, day, weekDay } = dateOn(on);
  // 0 for today and negative for past days, which find no near name. Bookable are 0 to 89.
  const ahead = on - today();
  return {
    year,
    month,
    day,
    dateDesc: NEAR_DAYS[ahead] ?? FESTIVALS[`${month}-${day}`] ?? String(day),
    dayWeek: weekDay,
    isEffectivity: ahead >= 0 && ahead < BOOKABLE_DAYS,
    isSelected: on === selected,
  };
}

/** So many months from today's on, each in weeks that start on Sunday. */
export function monthsToCome(count: number, selected?: Day) {
  const { year, month } = dateOn(today());
  return Array.from({ length: count }, (_, later) => {
    // The month may run past 12: December plus one gives January of the next year, so the title is
    // read back from the day. The distance between two firsts is the month's length.
    const [first, next] = [dayOn(year, month + later, 1), dayOn(year, month + later + 1, 1)];
    const title = `${dateOn(first).year}年${dateOn(first).month}月`;
    const blanks = Array.from({ length: dateOn(first).weekDay }, () => BLANK);
    return {
      title,
      cells: [...blanks, ...daysFrom(first, next - first).map((day) => cellOf(day, selected))],
    };
  });
}
