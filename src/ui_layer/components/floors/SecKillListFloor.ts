/*
 * Gives the flash sale's height at once and leaves its view to `later`.
 */
import { later } from "@platform/view/later";
import type { FloorEntry } from "./CmsPage";

export const HEIGHT = 524;

export const SecKillListFloor: FloorEntry = {
  height: ({ data }) => (data.length > 0 ? HEIGHT : 0),
  view: later(() => import("./FlashSale")),
};
