import { ground, scale } from "@globals";
import type { StyleRecord } from "@platform/view/styles";

export const PLACE_SHEET_HEIGHT = `calc(100vh - ${scale(440)}px)`;

/** The tall window from below in which a province, a city or a store is picked. */
export const placeSheet: StyleRecord = {
  height: PLACE_SHEET_HEIGHT,
  borderRadius: "12px 12px 0 0",
  overflow: "hidden",
  // Its ground goes on below the phone's own bar, also where a button floats over the sheet.
  boxShadow: `0 40px ${ground.card}`,
};
