/*
 * Checks `parabolaPath` at its start, middle and end, for arcs to both sides and for the three
 * cases that fall back to a straight line.
 */
import { expect, it } from "vitest";
import { parabolaPath } from "./parabolaPath";

const start = { x: 100, y: 500 };

it.each([
  ["an arc to the right", { x: 300, y: 800 }, { rate: 1, top: 0 }, [100, 26.92], [200, 300]],
  ["a higher one", { x: 300, y: 800 }, { rate: 0.9, top: 0 }, [100, 3.21], [200, 300]],
  ["the same to the left", { x: -100, y: 800 }, { rate: 1, top: 0 }, [-100, 26.92], [-200, 300]],
  ["a straight fall", { x: 100, y: 800 }, { rate: 1, top: 0 }, [0, 150], [0, 300]],
  ["a line where the end is at the top", { x: 300, y: 800 }, { rate: 1, top: 800 }, [100, 150], [200, 300]],
  ["a line at one height", { x: 300, y: 500 }, { rate: 1, top: 0 }, [100, 0], [200, 0]],
])("flies %s", (_name, end, shape, half, whole) => {
  // Adding 0 turns -0 into 0, which `toEqual` tells apart. The path has 31 points, so index 15 is
  // halfway and 30 the end.
  const path = parabolaPath(start, end, shape).map(({ x, y }) => [x + 0, Number(y.toFixed(2)) + 0]);
  expect([path[0], path[15], path[30]]).toEqual([[0, 0], half, whole]);
});
