import { chinaTime, twoDigits } from "@app/services/times";
import { createDateData, createDateData2 } from "@components/forms/dateWheels";
import { type CountdownParts, countdownParts } from "@components/time/countdownParts";
import { HelperUtils } from "@globals";
import { clock } from "@platform/clock";

/** What the letters of a date pattern stand for, after "y". */
const DATE_FIELDS: readonly (readonly [run: RegExp, read: (date: Date) => number])[] = [
  [/M+/, (date) => chinaTime(date).month],
  [/d+/, (date) => chinaTime(date).day],
  [/h+/, (date) => chinaTime(date).hours],
  [/m+/, (date) => chinaTime(date).minutes],
  [/s+/, (date) => chinaTime(date).seconds],
  [/q+/, (date) => Math.ceil(chinaTime(date).month / 3)],
  [/S/, (date) => date.getMilliseconds()],
];

const secondOfDay = (hours = 0, minutes = 0, seconds = 0): number => (hours * 60 + minutes) * 60 + seconds;

/** Texts of numbers, amounts and times. */
export const StringUtil = {
  createDateData,
  createDateData2,

  uuid(): string {
    const digit = (values = 16, from = 0) => (from + Math.floor(Math.random() * values)).toString(16);
    return "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx"
      .replace(/[xy]/g, (place) => (place === "x" ? digit() : digit(4, 8)))
      .toUpperCase();
  },

  /** The pattern with the first run of each letter replaced: yyyy-MM-dd hh:mm:ss, q quarter, S milliseconds. */
  format(date: Date, pattern: string): string {
    const withYear = pattern.replace(/y{1,4}/, (run) => String(chinaTime(date).year).slice(-run.length));
    return DATE_FIELDS.reduce(
      (text, [letters, read]) =>
        text.replace(letters, (run) => String(read(date)).padStart(Math.min(run.length, 2), "0")),
      withYear,
    );
  },

  formatNowWithFormat: (): string => StringUtil.format(new Date(clock.trueNow()), "yyyy-MM-dd hh:mm:ss"),

  /** The whole part and the hundredths of a number, without a trailing zero: 12.3 has the decimal 3. */
  splitNum(value: number | string, keepZeros = false): { intnum: number; decimal: number | "00" } {
    const given = Number(value) || 0;
    const amount = given > 0 && given < 0.01 ? 0.01 : given;
    const hundredths = Math.sign(amount) * Math.round(Number((Math.abs(amount) * 100).toPrecision(15)));
    const intnum = Math.trunc(hundredths / 100);
    const rest = hundredths % 100;
    if (rest === 0) return { intnum, decimal: keepZeros ? "00" : 0 };
    return { intnum, decimal: rest % 10 === 0 ? rest / 10 : rest };
  },

  /** Whether a time of day, such as "14:00:00", has passed today. */
  compareWithNowTime(time: string): boolean {
    const now = chinaTime();
    return secondOfDay(now.hours, now.minutes, now.seconds) > secondOfDay(...time.split(":").map(Number));
  },

  formatSeconds: countdownParts,

  isCountDownOver: (parts?: CountdownParts | null): boolean =>
    !parts || [parts.days, parts.hours, parts.minutes, parts.seconds].every((part) => part <= 0),

  /** "¥1,234.50"; what is no number shows as zero. */
  formatPrice(value?: number | string | null, noSymbol = false): string {
    const given = Number(String(value).replace(/[$,]/g, ""));
    const amount = Number.isFinite(given) ? given : 0;
    // The surplus rounds up halves that binary fractions hold a little too small.
    const cents = Math.floor(Math.abs(amount) * 100 + 0.50000000001);
    const yuan = HelperUtils.formatNumber(Math.floor(cents / 100));
    const text = `${amount < 0 ? "-" : ""}${yuan}.${twoDigits(cents % 100)}`;
    return noSymbol ? text : `¥${text}`;
  },
};
