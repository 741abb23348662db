import { expect, it } from "vitest";
import { detailFits, replaceEmojiCharater } from "./entries";

it.each([
  ["陈伟😀", "陈伟"],
  ["陈👍🏽", "陈"],
  ["陈😀ab", "陈"],
  ["😀a", ""],
  ["陈😀a", "陈"],
  ["楼❤️", "楼"],
  ["©", ""],
  ["陈©", "陈©"],
  ["𠮷田", "𠮷田"],
])("leaves of %s: %j", (typed, left) => expect(replaceEmojiCharater(typed)).toBe(left));

it("takes a detail address of 35 Chinese characters or 70 letters, and no more", () => {
  const details = ["路".repeat(35), `${"路".repeat(35)}1`, "é".repeat(70), "a".repeat(71)];
  expect(details.map(detailFits.test)).toEqual([true, false, true, false]);
});
