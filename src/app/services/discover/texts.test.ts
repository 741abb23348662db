/*
 * Checks the wording of ages and the shortening of texts. Fake timers set the present to a fixed
 * time plus an age, so each row is exact to the millisecond.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { cutText, longTimeText, shortName, shortTimeText } from "./texts";

const TIME = "2026-01-05 08:00:00";
const DAY = 86_400_000;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// Months count as 30 days: 119 days give 3 months, while 120 reach the limit of four, where the
// long form shows the time itself.
it.each([
  [-30_000, "刚刚", "刚刚"],
  [59_999, "刚刚", "刚刚"],
  [60_000, "1分钟前", "1分钟之前"],
  [DAY - 1, "23小时前", "23小时之前"],
  [7 * DAY, "7天前", "1周之前"],
  [29 * DAY, "29天前", "4周之前"],
  [119 * DAY, "3个月前", "3月之前"],
  [120 * DAY, "4个月前", TIME],
  [359 * DAY, "11个月前", TIME],
  [400 * DAY, "1年前", TIME],
])("tells an age of %i ms as %s and %s", (age, short, long) => {
  vi.setSystemTime(Date.parse("2026-01-05T08:00+08:00") + age);
  expect([shortTimeText(TIME), longTimeText(TIME)]).toEqual([short, long]);
});

it("tells nothing of a time that can't be read, and that a comment has none", () => {
  expect([shortTimeText("不久"), longTimeText("不久"), shortTimeText(undefined)]).toEqual(["", "", ""]);
  expect(longTimeText("")).toBe("未知");
});

it.each([
  ["周末出城", "周末出城"],
  ["选车研究所", "选车研究..."],
  ["vu旅行社", "vu旅行社"],
  ["abcdefghi", "abcdefgh..."],
])("shortens the name %s to %s", (name, short) => expect(shortName(name, "...")).toBe(short));

// `𠮷` takes two UTF-16 units but counts as one character.
it("cuts a text only when it is longer, and never within a character", () => {
  expect([cutText("一二三", 3), cutText("一二𠮷四", 3)]).toEqual(["一二三", "一二𠮷..."]);
});
