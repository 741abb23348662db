import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { givenList } from "@globals";
import { clock } from "@platform/clock";
import type { ComponentType } from "react";

/** One page of a content page, as the service answers it. */
export interface CmsPage {
  /** How many pages there are. */
  pageSize?: number;
  /** This one's number, from 1. */
  currPage?: number;
  floors?: SentFloors;
}

/** Floors and items as they come: any of them, and any field, may be missing. */
export type SentFloors = readonly (SentFloor | undefined)[] | undefined;
type SentFloor = Partial<Omit<CmsFloor, "data" | "arrived">> & {
  data?: readonly (SentItem | undefined)[];
};
type SentItem = Partial<Omit<CmsFloorItem, "renderData">> & { renderData?: RenderData | undefined };

export interface CmsFloor {
  /** The floor's type: a key of `FloorRegistry`. */
  name?: string;
  id?: number | string;
  /** Address of the title's picture. */
  titleIcon?: string;
  /** Height of the gap below the floor, in design pixels. */
  bottomLineHeight?: number;
  data: readonly CmsFloorItem[];
  /** Milliseconds that the running flash sale still lasts, when the floor arrives. */
  timeSource?: number | string;
  /** In milliseconds since the epoch. A far floor is drawn much later. */
  arrived: number;
  /** What the search box of a header floor says. */
  keySearchWord?: string;
}

export interface CmsFloorItem {
  id?: number | string;
  img?: string;
  /** Banners have their picture and target here when the usual fields are empty. */
  imgUrl?: string;
  jump?: JumpRecord;
  /** What a tap opens. On goods it also names them for the cart. */
  link?: JumpRecord;
  renderData: RenderData;
  /** The number of the item's floor on the page, from 1; floors without items are not counted. */
  floor: number;
}

/** Texts and numbers of an item; each floor type shows its own. */
interface RenderData {
  text?: string;
  articleId?: number | string;
  name?: string;
  price?: number | string;
  ecPrice?: number | string;
  discountPrice?: number | string;
  inventory?: number | string;
}

/** What every floor view gets: its floor's own fields, and where it stands. */
export interface FloorProps extends CmsFloor {
  pageId: number | string;
  /** The floors come from the device's stored copy. */
  isCache?: boolean | undefined;
}

/** How a type of floor is drawn. */
export interface FloorEntry {
  view: ComponentType<FloorProps>;
  /** In design pixels, without the gap below: the place that is held until the floor is drawn. */
  height: (floor: CmsFloor) => number;
  /** No gap lies below the floor, whatever its record asks for. */
  gapless?: boolean | undefined;
}

/** The floors of an answer or of the stored copy, numbered on from those before. */
export function readFloors(floors: SentFloors, before: readonly CmsFloor[] = []): CmsFloor[] {
  let number = before.filter(({ data }) => data.length > 0).length;
  const arrived = clock.now();
  return givenList(floors).map((floor) => {
    const items = givenList(floor.data);
    if (items.length > 0) number += 1;
    const data = items.map((item) => ({ ...item, renderData: item.renderData ?? {}, floor: number }));
    return { ...floor, data, arrived };
  });
}
