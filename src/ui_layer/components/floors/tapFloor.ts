import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { AdsenseStatistics } from "@app/services/statistics/AdsenseStatistics";
import { newCarChannel } from "@app/services/statistics/PageFlowTracker";
import { HelperUtils } from "@globals";
import type { CmsFloorItem, FloorProps } from "./CmsPage";

/** An item of a floor; what fills an empty place has none of its fields. */
export type Tapped = Partial<CmsFloorItem>;

/** Opens a tapped item and counts the tap. `place` is the item's, counted from 0. */
export function tapFloor(
  { pageId, id, name }: FloorProps,
  item: Tapped,
  place: number,
  open: () => void = () => jumpTo(item.link),
): void {
  open();
  AdsenseStatistics.action({
    url: String(pageId),
    adsenseCode: joined(pageId, id, item.id),
    flowType: 3,
    adsenseName: joined(pageId, name),
    adsenseId: item.id,
    channel: newCarChannel,
  });
  HelperUtils.uploadAction(joined(pageId, item.floor, place + 1));
}

const joined = (...parts: (string | number | undefined)[]): string => parts.join("_");
