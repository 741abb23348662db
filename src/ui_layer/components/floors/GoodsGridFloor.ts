import { later } from "@platform/view/later";
import type { FloorEntry } from "./CmsPage";
import { TITLE_HEIGHT } from "./FloorFrame";

export const CARD_HEIGHT = 760;
export const GAP = 30;

export const GoodsGridFloor: FloorEntry = {
  // Three goods fill two rows: 100 + 2 × (760 + 30) = 1680. The height is known before the view
  // loads.
  height: ({ data }) =>
    data.length > 0 ? TITLE_HEIGHT + Math.ceil(data.length / 2) * (CARD_HEIGHT + GAP) : 0,
  view: later(() => import("./GoodsGrid")),
};
