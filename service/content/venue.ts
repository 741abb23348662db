/*
 * Builds a sale as a list of floors for one city, together with the jump that leads to it. The
 * outer array holds a single inner array, and the floors stand there in the order they are listed.
 * The city is used in one place, the line under the first heading. The second page calls the first
 * and puts a header floor with its search words in front, so a floor changed in the sale changes
 * on both.
 */
import { posterOf } from "../drawing/posters";
import { webAddress } from "../webAddresses";
import { article, heading, type Item, type Page, promo, shortName } from "./floors";
import { banner, flashSale, goodsGrid, goodsPromo } from "./parts";

/** The jump that opens the sale as a page with a title, to be shared. */
export const toRoadTripSale: NonNullable<Item["link"]> = {
  pageId: "5006",
  barTitle: "自驾好物节",
  canShare: true,
  share: {
    title: "自驾好物节，装备一次配齐",
    description: "车载好物低至三十九元，门店可自提",
    url: webAddress("/staticpage/campaign.html"),
    thumbImage: posterOf({ size: [400, 400], picture: "goods/jump-starter", tone: "peach" }),
  },
};

/** A sale for a weekend on the road. */
export const roadTripSale: Page = (city) => [
  [
    { name: "C_BANNER_LIST", data: [banner("road-trip", "自驾好物节", "1701", 540)] },
    flashSale("inflator", "jump-starter", "phone-mount", "neck-pillow", "perfume"),
    {
      name: "C_1_LIST__1",
      ...heading("出发清单", `${shortName(city)}门店可自提`, "mint"),
      bottomLineHeight: 20,
      data: [
        promo([1142, 380], "scenes/article-road-mountain", article(7006), "进山避暑路线"),
        goodsPromo([367, 410], "sunshade", "遮阳", { note: "45元", tone: "peach" }),
        goodsPromo([367, 410], "tool-kit", "随车工具", { note: "149元", tone: "rose" }),
        goodsPromo([367, 410], "car-charger", "快充", { note: "69元", tone: "sky" }),
      ],
    },
    {
      name: "C_4_2_2__1",
      ...heading("去哪里", "跟着地图走", "sky"),
      bottomLineHeight: 20,
      data: [
        promo([560, 380], "scenes/article-road-coast", article(7003), "看海"),
        promo([560, 380], "scenes/article-family-trip", article(7007), "露营"),
        promo([560, 380], "scenes/article-city-night", article(7008), "夜游"),
        promo([560, 380], "scenes/article-snow-tyres", article(7009), "赏雪"),
      ],
    },
    goodsGrid("一站配齐", "满299元减30元", "child-seat", "dashcam", "seat-cover", "wax"),
  ],
];

/** What any other page id shows: the sale under the older header. */
export const venue: Page = (city) => {
  // The sale comes as a list of lists, so this takes its first inner list. The default satisfies
  // the type, which can't promise that there is one; with it the header would stand alone.
  const [floors = []] = roadTripSale(city);
  return [[{ name: "Home_Page_NavBar", keySearchWord: "搜索自驾装备", data: [] }, ...floors]];
};
