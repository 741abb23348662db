/*
 * Maps the type name in a floor's record to the view that draws it and the function that tells its
 * height. `FloorRow` looks entries up by own key, draws nothing for an unknown name and counts its
 * height as 0. `FloorList` adds these heights up to decide which floors to draw, so a height must
 * agree with what its view really takes up. Keys must match the sent names to the underscore:
 * `C_SCROLL_1` and `C_SCROLL__1` are two keys for one entry.
 */
import { globalstyles, naviBarHeight, scale } from "@globals";
import { later } from "@platform/view/later";
import { BANNER_HEIGHT, BannerListFloor } from "./BannerListFloor";
import type { FloorEntry } from "./CmsPage";
import { carBar, menuLabel } from "./captions";
import { GoodsGridFloor } from "./GoodsGridFloor";
import { HeadlineTickerFloor } from "./HeadlineTickerFloor";
import { layouts } from "./layouts";
import { pictureFloor } from "./pictureFloor";
import { ScrollOneFloor, ScrollTwoFloor } from "./ScrollFloors";
import { SecKillListFloor } from "./SecKillListFloor";
import { stripFloor } from "./stripFloor";

const { XPaddingTopHeight } = globalstyles;

/** Every floor type by name. Floors of other types are not drawn. */
export const FloorRegistry: Readonly<Record<string, FloorEntry>> = {
  C_ACTIVITY_ITEM: pictureFloor(layouts.ActivityItemFloor),
  C_SECKILL_LIST: SecKillListFloor,
  C_1_LIST__1: pictureFloor(layouts.OneListFloor1),
  C_1_LIST__2: stripFloor("OneListFloor2"),
  C_1_LIST__3: stripFloor("OneListFloor3"),
  C_SCROLL__2: ScrollTwoFloor,
  C_9_1_8: pictureFloor(layouts.NineOneEightFloor),
  C_3_1_2: pictureFloor(layouts.ThreeOneTwoFloor),
  C_4_2_2__1: pictureFloor(layouts.FourTwoTwoFloor1),
  C_4_2_2__2: pictureFloor(layouts.FourTwoTwoFloor2),
  C_MENU_LIST: pictureFloor(layouts.MenuListFloor, menuLabel),
  C_5_1_4: pictureFloor(layouts.FiveOneFourFloor),
  C_SCROLL_1: ScrollOneFloor,
  C_1_ITEM_LIST__1: pictureFloor(layouts.OneItemListFloor1),
  C_1_ITEM_LIST__2: pictureFloor(layouts.OneItemListFloor2, carBar),
  C_SCROLL__1: ScrollOneFloor,
  C_ONE_4_MIN: pictureFloor(layouts.OneFourMinFloor),
  C_BANNER_LIST: { view: BannerListFloor, height: () => BANNER_HEIGHT },
  Home_Page_NavBar: {
    view: later(() => import("@components/home/Home_Page_NavBar")),
    // `heightOf` scales every entry's height, but these two are already in layout units, so they
    // are divided back first. With `scale(1)` at 0.5, a bar of 60 is given as 120 and comes out as
    // 60 again.
    height: () => (naviBarHeight + XPaddingTopHeight) / scale(1),
  },
  C_8_1_3_4: pictureFloor(layouts.EightOneThreeFourFloor),
  C_TOPLINE_LIST: HeadlineTickerFloor,
  C_2_ITEM_LIST: GoodsGridFloor,
};
