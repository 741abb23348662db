import { globalstyles, scale } from "@globals";
import type { StyleRecord } from "@platform/view/styles";

export const PLACE_SHEET_HEIGHT = globalstyles.deviceHeight - scale(440);

/** The tall window from below in which a province, a city or a store is picked. */
export const placeSheet: StyleRecord = {
  height: PLACE_SHEET_HEIGHT,
  borderRadius: "12px 12px 0 0",
  overflow: "hidden",
};
