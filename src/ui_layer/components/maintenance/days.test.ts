import { expect, test } from "vitest";
import { bespeakTimeOf, dayAfter, performDayOf, serviceTime } from "./days";
import { hasExpired, isTooSoonForCard } from "./slots";

test.each([
  ["09:00-10:00", "09:59", false],
  ["09:00-10:00", "10:00", true],
  ["09:00-09:30", "10:05", true],
  ["23:00-00:00", "23:59", false],
])("%s at %s is over: %s", (slot, time, over) => {
  expect(hasExpired(slot, serviceTime(`2018-03-12 ${time}:00`))).toBe(over);
});

test.each([
  ["13:00-14:00", "2018-03-12 17:05:00", true],
  ["14:00-15:00", "2018-03-12 17:05:00", false],
  ["08:00-09:00", "2018-03-12 17:00:59", false],
  ["08:00-09:00", undefined, false],
])("tomorrow's %s is too soon for a card at %s: %s", (slot, time, tooSoon) => {
  expect(isTooSoonForCard(slot, time)).toBe(tooSoon);
});

test("each road writes a Sunday of the next year in its own way", () => {
  const sunday = dayAfter(serviceTime("2018-12-31 23:59:00"), 6);
  expect(performDayOf(sunday)).toBe("2019-01-06(星期天)");
  expect(bespeakTimeOf(sunday, "08:00-09:00")).toBe("1月6日 (周日) 08:00-09:00");
});
