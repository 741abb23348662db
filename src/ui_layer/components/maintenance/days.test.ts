/*
 * Checks the time rules for slots and the written forms of a day against a faked clock, which at()
 * sets to a time on 12 March 2018.
 */
import { dateOf, dayOn } from "@app/services/times";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { bespeakTimeOf, performDayOf } from "./days";
import { hasExpired, isTooSoonForCard } from "./slots";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
const at = (time: string) => vi.setSystemTime(dateOf(`2018-03-12 ${time}`) ?? 0);

// The end itself counts as over: 09:59 is still inside 09:00-10:00, 10:00 is not. An end of 00:00
// means the midnight to come.
test.each([
  ["09:00-10:00", "09:59", false],
  ["09:00-10:00", "10:00", true],
  ["09:00-09:30", "10:05", true],
  ["23:00-00:00", "23:59", false],
])("%s at %s is over: %s", (slot, time, over) => {
  at(time);
  expect(hasExpired(slot)).toBe(over);
});

// At 17:00:59 the next morning is still open; at 17:05 the next day's 13:00 is too soon and 14:00
// is not.
test.each([
  [13, "13:00-14:00", "17:05:00", true],
  [13, "14:00-15:00", "17:05:00", false],
  [13, "08:00-09:00", "17:00:59", false],
  [12, "20:00-21:00", "08:00:00", true],
  [14, "08:00-09:00", "23:00:00", false],
])("on the %ith %s is too soon for a card at %s: %s", (day, slot, time, tooSoon) => {
  at(time);
  expect(isTooSoonForCard(dayOn(2018, 3, day), slot)).toBe(tooSoon);
});

test("each road writes a Sunday of the next year in its own way", () => {
  // Days are plain numbers, so adding 6 to 31 December crosses the year to 6 January.
  const sunday = dayOn(2018, 12, 31) + 6;
  expect(performDayOf(sunday)).toBe("2019-01-06(星期天)");
  expect(bespeakTimeOf(sunday, "08:00-09:00")).toBe("1月6日 (周日) 08:00-09:00");
});
