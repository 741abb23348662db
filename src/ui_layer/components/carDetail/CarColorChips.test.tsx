/*
 * Draws the chips for several counts and reads the names column by column, top before bottom.
 */
import { draw } from "@test/draw";
import { expect, it } from "vitest";
import { CarColorChips } from "./CarColorChips";

it.each([
  [2, "1 2"],
  [3, "1 2 3"],
  [4, "1 4 2 3"],
  [6, "1 4 2 5 3 6"],
  [9, "1 4 2 5 3 6 7 8 9"],
])("sets %i colours in columns of one or two", async (count, columns) => {
  // The trailing space parts the names in the joined text.
  const colors = Array.from({ length: count }, (_, place) => ({ name: `${place + 1} ` }));
  const { text } = await draw(<CarColorChips carColorArray={colors} />);
  expect(text().trim()).toBe(columns);
});
