/*
 * Checks names around the limit: a weight of 17 stays whole, 18 is cut.
 */
import { expect, test } from "vitest";
import { limitNickNameNum } from "./limitNickNameNum";

test.each([
  ["", ""],
  ["a".repeat(17), "a".repeat(17)],
  ["a".repeat(18), `${"a".repeat(17)}...`],
  ["一二三四五六七八九", "一二三四五六七八..."],
  ["一二三四五六七八a", "一二三四五六七八a"],
])("%s", (name, shown) => expect(limitNickNameNum(name)).toBe(shown));
