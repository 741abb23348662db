import { expect, it } from "vitest";
import { dateOf } from "./times";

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
