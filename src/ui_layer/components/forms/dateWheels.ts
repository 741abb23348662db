import { chinaTime } from "@app/services/times";
import type { Wheel } from "./WheelPicker";

type Units = readonly [year: string, month: string, day: string];

const labels = (from: number, to: number, unit: string): string[] =>
  Array.from({ length: to - from + 1 }, (_, place) => `${from + place}${unit}`);

function daysIn(year: number, month: number): number {
  if (month === 2) return year % 4 === 0 ? 29 : 28;
  return [4, 6, 9, 11].includes(month) ? 30 : 31;
}

/** The wheels of a day up to this year. */
export const dateWheels = (
  firstYear = 1987,
  [year, month, day]: Units = ["年", "月", "日"],
): readonly [Wheel, Wheel, Wheel] => [
  () => labels(firstYear, chinaTime().year, year),
  () => labels(1, 12, month),
  ([inYear = "", inMonth = ""]) =>
    labels(1, daysIn(Number.parseInt(inYear, 10), Number.parseInt(inMonth, 10)), day),
];

const [years, months, days] = dateWheels();
const LEAP_YEAR = "2024年";

type DateWheels = Record<string, Record<string, readonly string[]>>;
type DateWheelList = Record<string, Record<string, readonly string[]>[]>[];

/** Days by month by year. February always offers its 29th day. */
export function createDateData(): DateWheels {
  const daysByMonth = () => Object.fromEntries(months([]).map((month) => [month, days([LEAP_YEAR, month])]));
  return Object.fromEntries(years([]).map((year) => [year, daysByMonth()]));
}

/** Days by month by year, as lists of records with one key each, with the February of each year. */
export const createDateData2 = (): DateWheelList =>
  years([]).map((year) => ({ [year]: months([]).map((month) => ({ [month]: days([year, month]) })) }));
