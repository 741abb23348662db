/*
 * Checks how the services' times are read and how an answer's time sets the clock that chinaTime
 * shows.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { chinaTime, dateOf, learnTimeFrom } from "./times";

// A text without a zone means +08:00 on any machine, and short figures are padded: "2026/3/8 9:05"
// becomes 2026-03-08T09:05:00+08:00. The text ending in Z misses the pattern and goes to Date
// unchanged.
it.each([
  ["2026-03-18 09:30:00", new Date("2026-03-18T09:30+08:00")],
  ["2026-03-18 09:30:00.0", new Date("2026-03-18T09:30+08:00")],
  ["2026/3/8 9:05", new Date("2026-03-08T09:05+08:00")],
  ["2026-03-18", new Date("2026-03-18T00:00+08:00")],
  ["2026-03-18T01:30:00Z", new Date(Date.UTC(2026, 2, 18, 1, 30))],
  [Date.UTC(2026, 2, 18), new Date(Date.UTC(2026, 2, 18))],
  ["0000-00-00 00:00:00", undefined],
  ["soon", undefined],
  ["", undefined],
  [null, undefined],
])("reads %s", (sent, date) => {
  expect(dateOf(sent)).toEqual(date);
});

it("follows the time that an answer tells, and no answer without one", async () => {
  vi.useFakeTimers({ now: new Date("2026-12-31T23:50+08:00") });
  // Registered before the first expectation, so the real timers return even if one fails.
  onTestFinished(() => void vi.useRealTimers());
  // The first answer moves the clock from 23:50 to midnight. Of the others, 0 reads as the epoch
  // and the rest as no date; none of them may move it again.
  for (const dateTime of ["2027-01-01 00:00:00", null, "", 0, undefined]) {
    await learnTimeFrom(Promise.resolve({ code: "0000", data: { dateTime } }));
    expect(chinaTime()).toMatchObject({ year: 2027, month: 1, day: 1, hours: 0, minutes: 0, weekDay: 5 });
  }
});
