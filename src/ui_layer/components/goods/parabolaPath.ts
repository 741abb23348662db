import type { Point } from "@platform/view/Flight";

export interface ParabolaShape {
  /** Shapes the arc: the higher, the nearer to the start it turns. */
  rate: number;
  /** The height that the arc is measured from. */
  top: number;
}

const STEPS = 30;

/**
 * The way from start to end, counted from the start: even steps across, on an arc that rises
 * before it falls. Where no such arc joins the two, the way is straight.
 */
export function parabolaPath(start: Point, end: Point, { rate, top }: ParabolaShape): Point[] {
  const across = end.x - start.x;
  const drop = end.y - start.y;
  const distance = Math.abs(across);
  const slope = drop / (end.y - top);
  const turn = (distance / 2) * (rate * (1 - slope) ** 2 + (1 - rate) * (1 + slope));
  const bend = drop / distance / (2 * turn - distance);
  const climb = -2 * bend * turn;
  const isArc = Number.isFinite(climb);
  return Array.from({ length: STEPS + 1 }, (_, step) => {
    const part = step / STEPS;
    const way = part * distance;
    return { x: part * across, y: isArc ? -(bend * way ** 2 + climb * way) : part * drop };
  });
}
