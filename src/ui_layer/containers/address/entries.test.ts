/*
 * Tries the limit from both sides: the four texts weigh 70, 71, 70 and 71.
 */
import { expect, it } from "vitest";
import { detailFits } from "./entries";

it("takes a detail address of 35 Chinese characters or 70 letters, and no more", () => {
  const details = ["路".repeat(35), `${"路".repeat(35)}1`, "é".repeat(70), "a".repeat(71)];
  expect(details.map(detailFits.test)).toEqual([true, false, true, false]);
});
