import { clock } from "@platform/clock";

const FIRST_YEAR = 1987;
const MONTH_DAYS = [31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31] as const;

const labels = (from: number, to: number, unit: string): string[] =>
  Array.from({ length: to - from + 1 }, (_, place) => `${from + place}${unit}`);
const years = (): string[] => labels(FIRST_YEAR, new Date(clock.now()).getUTCFullYear(), "年");

type DateWheels = Record<string, Record<string, string[]>>;
type DateWheelList = Record<string, Record<string, string[]>[]>[];

/** Days by month by year. February always offers its 29th day. */
export function createDateData(): DateWheels {
  const months = () =>
    Object.fromEntries(MONTH_DAYS.map((days, month) => [`${month + 1}月`, labels(1, days, "日")]));
  return Object.fromEntries(years().map((year) => [year, months()]));
}

/** The same as lists of records with one key each, with the February of each year. */
export function createDateData2(): DateWheelList {
  return years().map((year) => ({
    [year]: MONTH_DAYS.map((days, month) => {
      const shortFebruary = month === 1 && Number.parseInt(year, 10) % 4 !== 0;
      return { [`${month + 1}月`]: labels(1, shortFebruary ? 28 : days, "日") };
    }),
  }));
}
