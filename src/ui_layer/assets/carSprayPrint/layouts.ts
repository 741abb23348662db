import type { Stroke } from "@platform/view/Drawing";
import suvLeft from "./SuvLeft.json";
import suvRight from "./SuvRight.json";
import top from "./sanDing.json";
import sedanLeft from "./sanLeft.json";
import sedanRight from "./sanRight.json";

/** One piece of a car. Its paths count from the corner of its box. */
export interface Slot {
  /** Null: the body behind the panels. */
  code: string | null;
  left: number;
  top: number;
  /** The shape that takes the paint. */
  d?: string;
  /** Where a thin panel is touched. */
  hit?: string;
  /** Light, shade and lamps. */
  over?: Stroke[];
  /** A wheel: it may show as chosen, but isn't touched. */
  fixed?: boolean;
}

/** One view of a car with its front at the top; the slots in drawing order. */
export interface Layout {
  width: number;
  height: number;
  behind?: Stroke[];
  slots: Slot[];
}

export const layouts = { sedanLeft, sedanRight, top, suvLeft, suvRight } satisfies Record<string, Layout>;
