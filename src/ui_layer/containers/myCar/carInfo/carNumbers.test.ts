/*
 * Checks the plate patterns, the complaints and the hints against tables of cases. The expected
 * values rely on the order of carNumbers: the engine number first, the frame number second.
 */
import { expect, it } from "vitest";
import { carNumbers, complaintAbout, hintFor, isPlate } from "./carNumbers";

// Of seven characters, D or F stands second or last: aD12345 and A12345D pass. AF1234D fails, as
// digits must end a plate with F in second place.
it.each([
  ["A12345", true],
  ["A1234学", true],
  ["aD12345", true],
  ["AF1234D", false],
  ["A12345D", true],
  ["AB12345", false],
  ["AO12345", false],
  ["ADI2345", false],
  ["A1234", false],
  ["A", false],
  ["112345", false],
])("takes the plate %s: %s", (plate, taken) => {
  // Twice, as a test that remembers its last one would fail on the second.
  expect([isPlate(plate), isPlate(plate)]).toEqual([taken, taken]);
});

const WRONG = "请输入正确的";
// At 17 the engine number needs just 6 characters, so sixteen will do for it but not for the frame
// number.
it.each<[length: number | undefined, text: string, engine: string | undefined, frame: string | undefined]>([
  [6, "12345", "请输入发动机号后6位", "请输入车架号后6位"],
  [6, "A23456", undefined, undefined],
  [17, "12345", "请输入完整的发动机号", "请输入17位车架号"],
  [17, "1234567890123456", undefined, "请输入17位车架号"],
  [17, "12345678901234567", undefined, undefined],
  [undefined, "1", undefined, undefined],
  [undefined, "12-3", `${WRONG}发动机号`, `${WRONG}车架号`],
  [undefined, "", `${WRONG}发动机号`, `${WRONG}车架号`],
])("asked for %s characters, tests %j", (length, text, ...complaints) => {
  expect(carNumbers.map((number) => complaintAbout(number, text, length))).toEqual(complaints);
});

// Only lengths from 1 to 16 ask for the last characters.
it.each([
  [6, "请输入车架号后6位"],
  [17, "请输入完整的车架号"],
  [-1, "请输入完整的车架号"],
  [undefined, "请输入完整的车架号"],
])("hints at %s characters", (length, hint) => {
  expect(carNumbers.map((number) => hintFor(number, length))[1]).toBe(hint);
});
