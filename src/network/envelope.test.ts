/*
 * Checks where the two tests of success part ways: "200" with `success: true` is done by its flag
 * but not by its code, and the client's own -1 is neither.
 */
import { expect, it } from "vitest";
import { type ApiEnvelope, isDone, isSuccess } from "./envelope";

const answers: [ApiEnvelope, { byFlag: boolean; byCode: boolean }][] = [
  [
    { code: "0000", success: false, msg: "已售完" },
    { byFlag: false, byCode: false },
  ],
  [
    { code: "200", success: true, data: 1 },
    { byFlag: true, byCode: false },
  ],
  [
    { code: "0000", data: 1 },
    { byFlag: true, byCode: true },
  ],
  [
    { code: -1, errmsg: "" },
    { byFlag: false, byCode: false },
  ],
];

it.each(answers)("%j", (answer, expected) => {
  expect({ byFlag: isDone(answer), byCode: isSuccess(answer) }).toEqual(expected);
});
