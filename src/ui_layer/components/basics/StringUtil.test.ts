/*
 * Pins down the edge cases of `StringUtil`: patterns, rounding, countdowns, times of day, date
 * wheels and identifiers. Most tests run a table of inputs and expected results through one
 * method. Dates are given with the +08:00 offset or in UTC, so the machine's own time zone doesn't
 * matter.
 */
import { afterEach, expect, it, vi } from "vitest";
import { StringUtil } from "./StringUtil";

// Two tests fake the clock; this restores it even when one of them fails.
afterEach(() => vi.useRealTimers());

it("writes dates in patterns", () => {
  const date = new Date("2026-03-05T13:08:09.045+08:00");
  // In the last row only the first run of M is replaced, and S is not padded: 45, not 045.
  const written: [pattern: string, text: string][] = [
    ["yyyy-MM-dd hh:mm:ss", "2026-03-05 13:08:09"],
    ["yy/M/d h:m", "26/3/5 13:8"],
    ["yyyy年MM月dd日", "2026年03月05日"],
    ["q S MM/MM", "1 45 03/MM"],
  ];
  for (const [pattern, text] of written) expect(StringUtil.format(date, pattern)).toBe(text);
});

it("splits numbers into whole part and decimals", () => {
  // 0.004 is lifted to 0.01 rather than shown as nothing. 1.005 * 100 falls just below 100.5, and
  // cutting it to 15 digits first makes it round to 101. A negative number carries its sign in
  // both parts.
  const split: [value: number | string, keepZeros: boolean, intnum: number, decimal: number | string][] = [
    [12, true, 12, "00"],
    [12, false, 12, 0],
    ["12.5", false, 12, 5],
    [12.05, false, 12, 5],
    [0.004, false, 0, 1],
    [0.29, false, 0, 29],
    [1.005, false, 1, 1],
    [-12.34, false, -12, -34],
  ];
  for (const [value, keepZeros, intnum, decimal] of split) {
    expect(StringUtil.splitNum(value, keepZeros)).toEqual({ intnum, decimal });
  }
});

it("writes prices to the cent, whatever it is given", () => {
  // The sign comes from the amount before rounding, hence "-0.00" for -0.001.
  const prices: [value: number | string | undefined, text: string][] = [
    [1000, "¥1,000.00"],
    [1234567.895, "¥1,234,567.90"],
    [0.125, "¥0.13"],
    [1.005, "¥1.01"],
    [-5, "¥-5.00"],
    [-0.001, "¥-0.00"],
    ["$1,000", "¥1,000.00"],
    [undefined, "¥0.00"],
    ["面议", "¥0.00"],
  ];
  for (const [value, text] of prices) expect(StringUtil.formatPrice(value)).toBe(text);
  expect(StringUtil.formatPrice("1,000", true)).toBe("1,000.00");
});

it("splits the time left and tells when it is over", () => {
  // `Object.values` follows the order of the keys, so the arrays below also fix that order, from
  // days to seconds.
  const parts = (seconds: number) => Object.values(StringUtil.formatSeconds(seconds));
  expect(parts(59.9)).toEqual([0, 0, 0, 59]);
  expect(parts(86400 + 3600 + 60 + 1)).toEqual([1, 1, 1, 1]);
  expect(parts(-5)).toEqual([0, 0, 0, -5]);
  // The fraction is dropped first, so 0.9 seconds left already counts as over.
  expect(StringUtil.isCountDownOver(StringUtil.formatSeconds(0.9))).toBe(true);
  expect(StringUtil.isCountDownOver(StringUtil.formatSeconds(60))).toBe(false);
  expect(StringUtil.isCountDownOver()).toBe(true);
});

it("tells that a time of day has passed only after its second", () => {
  // Still within the second 14:00:00, and the comparison is strict in whole seconds.
  vi.useFakeTimers({ now: new Date("2026-03-05T14:00:00.900+08:00") });
  expect(StringUtil.compareWithNowTime("14:00:00")).toBe(false);
  vi.setSystemTime(new Date("2026-03-05T14:00:01+08:00"));
  expect(StringUtil.compareWithNowTime("14:00:00")).toBe(true);
});

it("offers the days of every month since 1987", () => {
  // Months count from 0 here: this is 1 June 2024.
  vi.useFakeTimers({ now: Date.UTC(2024, 5, 1) });
  const wheels = StringUtil.createDateData();
  expect(Object.keys(wheels)).toHaveLength(2024 - 1987 + 1);
  expect(wheels["2023年"]?.["2月"]).toHaveLength(29);
  expect(wheels["2023年"]?.["11月"]?.at(-1)).toBe("30日");

  const list = StringUtil.createDateData2();
  // The list starts at 1987, so 2000 is entry 13; within a year, index 1 is February.
  const february = (year: number) => list[year - 1987]?.[`${year}年`]?.[1]?.["2月"]?.length;
  expect([february(2000), february(2023), february(2024)]).toEqual([29, 28, 29]);
});

it("makes identifiers of the usual form", () => {
  // The 4 is fixed, and the digit after the next hyphen is drawn from 8 to B.
  expect(StringUtil.uuid()).toMatch(/^[\dA-F]{8}-[\dA-F]{4}-4[\dA-F]{3}-[89AB][\dA-F]{3}-[\dA-F]{12}$/);
});
