import type { ComponentType } from "react";
import type { CmsFloor, FloorProps } from "./CmsPage";

export interface FloorEntry {
  view: ComponentType<FloorProps>;
  /** The variant, for a view that has several. */
  type?: number;
  /** Height in design pixels without the gap below: held for the floor until it is drawn. */
  height: number | ((floor: CmsFloor) => number);
}

/** The view of every floor type. Floors of other types are not drawn. */
export const FloorRegistry: Readonly<Record<string, FloorEntry>> = {};
