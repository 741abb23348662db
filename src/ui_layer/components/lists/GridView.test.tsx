/*
 * Draws grids of two columns and compares their text, in which a bar opens each row.
 */
import { draw } from "@test/draw";
import { expect, it } from "vitest";
import { GridView } from "./GridView";

it.each([
  [7, "10 21|30 41|50 61|70"],
  [4, "10 21|30 41"],
  [0, ""],
])("lays %i items out in rows of two, and tells each its place in the row", async (count, rows) => {
  const items = Array.from({ length: count }, (_, place) => place + 1);
  const { text } = await draw(
    <GridView
      items={items}
      itemsPerRow={2}
      renderItem={(item, place) => `${place ? " " : "|"}${item}${place}`}
    />,
  );
  // Cuts off the first row's bar; the last of seven items stands alone.
  expect(text().slice(1)).toBe(rows);
});
