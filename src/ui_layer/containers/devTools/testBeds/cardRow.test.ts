/*
 * Checks the window of labels and the widths of the five cards at several drag distances.
 */
import { expect, it } from "vitest";
import { CENTRE, getSerialItem, poseOf, SIDE, SLOT, START } from "./cardRow";

// In the second row the index runs past both ends of a two-letter list and wraps round.
it.each([
  ["abcdefg", 1, "g a <b> c d"],
  ["ab", 1, "b a <b> a b"],
  ["a", 0, "a a <a> a a"],
])("the window of %s at %i", (labels, index, shown) => {
  expect(getSerialItem([...labels], index).join(" ")).toBe(shown);
});

const GROWN = CENTRE.width / SIDE.width;

// Half a slot to the left puts both changing cards halfway between their two widths.
it.each([
  [0, [1, 1, 1, 1, 1]],
  [1, [1, GROWN, 1 / GROWN, 1, 1]],
  [-0.5, [1, 1, (1 + 1 / GROWN) / 2, (1 + GROWN) / 2, 1]],
  // Past its last point a curve runs on.
  [-3, [1, 1, 1 / GROWN, 2 - GROWN, 1]],
])("the cards' widths after a drag of %f slots", (slots, widths) => {
  const found = widths.map((_, slot) => poseOf(slot, START + slots * SLOT).width);
  expect(found).toEqual(widths.map((width) => expect.closeTo(width)));
});
