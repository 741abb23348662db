import { twoDigits } from "@app/services/times";
import type { Wheel } from "@components/forms/WheelPicker";
import { clock } from "@platform/clock";

/** Year, month and day. */
export type Birthday = readonly string[];

const FIRST_YEAR = 1950;
const UNSET: Birthday = ["2016", "8", "8"];
const SHORT_MONTHS = [4, 6, 9, 11];

const numbers = (from: number, to: number): string[] =>
  Array.from({ length: to - from + 1 }, (_, place) => String(from + place));

function daysIn(year: number, month: number): number {
  if (month === 2) return year % 4 === 0 ? 29 : 28;
  return SHORT_MONTHS.includes(month) ? 30 : 31;
}

export const birthdayWheels: readonly Wheel[] = [
  () => numbers(FIRST_YEAR, new Date(clock.now()).getUTCFullYear()),
  () => numbers(1, 12),
  ([year, month]) => numbers(1, daysIn(Number(year), Number(month))),
];

export const readBirthday = (text?: string | null): Birthday => (text ? text.split("-") : UNSET);
export const writeBirthday = (birthday: Birthday): string => birthday.map(twoDigits).join("-");
/** As the wheels write it. */
export const withoutZeros = (birthday: Birthday): string[] => birthday.map((part) => String(Number(part)));
