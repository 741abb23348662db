import { deviceWidth, scale } from "@globals";
import { type Curve, valueAt } from "./curve";

export const CENTRE = { width: scale(560), height: scale(650) };
export const SIDE = { width: scale(482), height: scale(560) };
export const GAP = scale(30);
export const SLOT = SIDE.width + GAP;
/** How far the middle card's neighbours reach past the screen's edges at the start. */
export const OVERHANG = SIDE.width - (deviceWidth - CENTRE.width - 2 * GAP) / 2;
/** The row's position that puts the middle card in the middle of the screen. */
export const START = -(OVERHANG + SIDE.width + 2 * GAP);
export const MIDDLE = 2;

/** The five labels around one, which is marked. The list's ends join. */
export const getSerialItem = (labels: readonly string[], index: number): string[] =>
  [-2, -1, 0, 1, 2].map((step) => {
    const label = labels.at((index + step) % labels.length) ?? "";
    return step === 0 ? `<${label}>` : label;
  });

interface Pose {
  height: number;
  width: number;
  shift: number;
}
/** A card's pose when the row has moved so far from its start. */
type Frame = readonly [moved: number, pose: Pose];

const WIDER_BY = CENTRE.width - SIDE.width;
const AS_IS: Pose = { height: 1, width: 1, shift: 0 };
const grown = (shift: number): Pose => ({
  height: CENTRE.height / SIDE.height,
  width: CENTRE.width / SIDE.width,
  shift,
});
const shrunk = (shift: number): Pose => ({
  height: SIDE.height / CENTRE.height,
  width: SIDE.width / CENTRE.width,
  shift,
});

/** By slot. The outer two cards never change. */
const FRAMES: Readonly<Record<number, readonly [Frame, Frame, ...Frame[]]>> = {
  1: [
    [-SLOT, AS_IS],
    [0, AS_IS],
    [SLOT, grown((WIDER_BY - GAP / 2) / 2)],
    [SLOT + CENTRE.width + GAP, AS_IS],
  ],
  2: [
    [-10 * SLOT, shrunk(-WIDER_BY / 2)],
    [-SLOT, shrunk(-WIDER_BY / 2)],
    [0, AS_IS],
    [SLOT, shrunk((WIDER_BY + GAP / 2) / 2)],
    [10 * SLOT, shrunk((WIDER_BY + GAP / 2) / 2)],
  ],
  3: [
    [-2 * SLOT, AS_IS],
    [-SLOT, grown(-(WIDER_BY - GAP / 2) / 2)],
    [0, AS_IS],
    [SLOT, AS_IS],
  ],
};

export function poseOf(slot: number, position: number): Pose {
  const frames = FRAMES[slot];
  if (!frames) return AS_IS;
  const [first, second, ...rest] = frames;
  const along = (part: keyof Pose) => {
    const point = ([moved, pose]: Frame) => [moved, pose[part]] as const;
    const curve: Curve = [point(first), point(second), ...rest.map(point)];
    return valueAt(curve, position - START);
  };
  return { height: along("height"), width: along("width"), shift: along("shift") };
}
