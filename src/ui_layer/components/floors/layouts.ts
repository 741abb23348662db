import { DESIGN_WIDTH, sc9, scale } from "@globals";

/** A cell's place below the title, in design pixels. */
export type Cell = readonly [left: number, top: number, width: number, height: number];

/** How a floor lays out its items' pictures. Sizes are design pixels. */
export interface FloorLayout {
  /** The title's band. */
  title: number;
  /** The cells for so many items, in their order. A cell without an item stays empty. */
  cells: (count: number) => readonly Cell[];
  /** Room below the last cell. */
  below: number;
  /** Pictures lie wholly inside their cells; else they fill them. */
  fitted?: boolean;
  /** The place that a tap reports, for the item at a place of the floor; the same unless given. */
  place?: (index: number) => number;
  /** What stays of the floor when it has no items. */
  empty?: number;
  /** Behind the cells. */
  ground?: string;
  /** Corners of the small cells, which follow the first. */
  radius?: number;
  /** Without the gap that the floor's record asks for. */
  gapless?: true;
}

const W = DESIGN_WIDTH;
const PAIR = 560;
const TRIPLE = 367;
const SMALL = 270;

interface Rows {
  at: readonly [left: number, top: number];
  size: readonly [width: number, height: number];
  perRow?: number;
  gaps?: readonly [across: number, down: number];
}

/** @public */
export const rows = (count: number, { at, size, perRow = 1, gaps = [0, 0] }: Rows): Cell[] =>
  Array.from({ length: Math.max(0, count) }, (_, index) => [
    at[0] + (index % perRow) * (size[0] + gaps[0]),
    at[1] + Math.floor(index / perRow) * (size[1] + gaps[1]),
    ...size,
  ]);

/** Fewer than four small cells share one row; what is left of its width lies between and beside them. */
function spread(count: number): Cell[] {
  const perRow = Math.min(4, count);
  const rest = W - SMALL * perRow;
  const between = perRow > 1 ? (rest * 82) / 162 / (perRow - 1) : 0;
  return rows(count, { at: [(rest * 40) / 162, 650], size: [SMALL, 250], perRow, gaps: [between, 30] });
}

const pairs = (top: number, height: number): FloorLayout => ({
  title: 100,
  cells: (count) =>
    count < 2 ? [] : rows(count, { at: [50, top], size: [PAIR, height], perRow: 2, gaps: [22, 22] }),
  below: 40,
  fitted: true,
  empty: 40,
});

const LINE = 2;

/** The floors that arrange pictures in fixed ways, by view and variant. */
export const layouts = {
  ActivityItemFloor: { title: 0, cells: () => [[0, 0, W, 280]], below: 0 },
  OneFourMinFloor: {
    title: 100,
    cells: (count) =>
      rows(count, { at: [50, 10], size: [SMALL, 320], perRow: 4, gaps: [(W - 4 * SMALL - 100) / 3, 20] }),
    below: 40,
    fitted: true,
    empty: 50,
  },
  OneListFloor1: {
    title: 100,
    cells: (count) => [
      [50, 10, W - 100, 380],
      ...rows(count > 1 ? 3 : 0, {
        at: [50, 420],
        size: [TRIPLE, 410],
        perRow: 3,
        gaps: [(W - 100 - 3 * TRIPLE) / 2, 0],
      }),
    ],
    below: 40,
  },
  NineOneEightFloor: {
    title: 100,
    cells: (count) => [[0, 0, W, 610], ...spread(count - 1)],
    below: 40,
    place: (index) => Math.max(0, index - 1),
  },
  MenuListFloor: {
    title: 0,
    cells(count) {
      const perRow = count > 8 ? 5 : 4;
      return rows(Math.min(count, 10), { at: [0, 20], size: [W / perRow, 240], perRow });
    },
    below: 20,
    empty: 40,
  },
  ThreeOneTwoFloor: {
    title: 100,
    cells: () => [
      [50, 10, PAIR, 480],
      [632, 10, PAIR, 230],
      [632, 260, PAIR, 230],
    ],
    below: 40,
    fitted: true,
    empty: 50,
  },
  FourTwoTwoFloor1: pairs(30, 380),
  FourTwoTwoFloor2: pairs(20, 230),
  FiveOneFourFloor: {
    title: 110,
    cells: (count) => [
      [0, 10, W, 620],
      ...rows(count - 1, { at: [40, 490], size: [570, 620], perRow: 2, gaps: [22, 20] }),
    ],
    below: 30,
    ground: `linear-gradient(#fff ${scale(10)}px, ${sc9} 0)`,
    radius: 20,
    gapless: true,
  },
  OneItemListFloor1: {
    title: 100,
    cells: (count) => rows(count, { at: [50, 10], size: [W - 100, 650], gaps: [0, 20] }),
    below: 40,
    fitted: true,
  },
  OneItemListFloor2: {
    title: 100,
    cells: (count) => rows(count, { at: [0, 0], size: [W, 730], gaps: [0, 20] }),
    below: 20,
    fitted: true,
    ground: "#eee",
  },
  EightOneThreeFourFloor: {
    title: 100,
    cells() {
      const half = (W - LINE) / 2;
      const quarter = (W - 3 * LINE) / 4;
      const second = 380 + LINE;
      return [
        [0, 0, W, 380],
        [0, second, half, 390],
        ...rows(2, { at: [half + LINE, second], size: [quarter, 390], perRow: 2, gaps: [LINE, 0] }),
        ...rows(4, { at: [0, second + 390 + LINE], size: [quarter, 390], perRow: 4, gaps: [LINE, 0] }),
      ];
    },
    below: 0,
    ground: "#e8e8e8",
  },
} satisfies Record<string, FloorLayout>;

/** A floor's height without its gap. */
export function layoutHeight({ title, cells, below, empty = 0 }: FloorLayout, count: number): number {
  if (count === 0) return empty;
  const bottom = Math.max(0, ...cells(count).map(([, top, , height]) => top + height));
  return title + (bottom > 0 ? bottom + below : 0);
}
