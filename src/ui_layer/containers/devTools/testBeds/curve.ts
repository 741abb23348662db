type Point = readonly [x: number, y: number];
/** From left to right. */
export type Curve = readonly [Point, Point, ...Point[]];

/** Straight between the points; beyond the first and the last, the nearest stretch runs on. */
export function valueAt([from, to, next, ...rest]: Curve, x: number): number {
  if (next && x > to[0]) return valueAt([to, next, ...rest], x);
  return from[1] + ((to[1] - from[1]) * (x - from[0])) / (to[0] - from[0]);
}
