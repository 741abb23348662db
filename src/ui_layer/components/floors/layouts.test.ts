/*
 * Checks the layouts as plain numbers, without drawing: how many cells fall in each row, how spare
 * width is shared out, and that no cell passes the screen's right edge.
 */
import { expect, it } from "vitest";
import { type FloorLayout, layoutHeight, layouts } from "./layouts";

/** How many cells each row has. */
const rowsOf = (layout: FloorLayout, count: number): number[] => {
  // Cells with the same top make a row; the set keeps the rows in the order of their first cell.
  const tops = layout.cells(count).map(([, top]) => top);
  return [...new Set(tops)].map((top) => tops.filter((one) => one === top).length);
};

// Rows needn't match the items: a menu stops at 10 of 12, and two items in `OneListFloor1` still
// give three small cells.
it.each<[keyof typeof layouts, number, number[]]>([
  ["MenuListFloor", 8, [4, 4]],
  ["MenuListFloor", 9, [5, 4]],
  ["MenuListFloor", 12, [5, 5]],
  ["OneListFloor1", 1, [1]],
  ["OneListFloor1", 2, [1, 3]],
  ["NineOneEightFloor", 3, [1, 2]],
  ["NineOneEightFloor", 7, [1, 4, 2]],
  ["FourTwoTwoFloor1", 1, []],
  ["EightOneThreeFourFloor", 2, [1, 3, 4]],
])("%s lays %i items out in rows", (name, count, rows) => {
  expect(rowsOf(layouts[name], count)).toEqual(rows);
});

it("spreads what a row of small cells leaves, and holds a floor's height", () => {
  const [, first, second] = layouts.NineOneEightFloor.cells(3);
  // 1242 - 540 = 702 is left: about 173 on either side and 355 between the two cells.
  const rest = 1242 - 2 * 270;
  expect(first?.[0]).toBeCloseTo((rest * 40) / 162);
  expect((second?.[0] ?? 0) - (first?.[0] ?? 0) - 270).toBeCloseTo((rest * 82) / 162);
  expect(layoutHeight(layouts.NineOneEightFloor, 3)).toBe(100 + 610 + 40 + 250 + 40);
  expect(layoutHeight(layouts.ActivityItemFloor, 0)).toBe(0);
});

it("keeps every cell on the screen", () => {
  for (const [name, layout] of Object.entries<FloorLayout>(layouts)) {
    // The hundredth allows for rounding in widths that are fractions.
    for (const [left, , width] of layout.cells(10)) expect(left + width, name).toBeLessThanOrEqual(1242.01);
  }
});
