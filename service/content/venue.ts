import { article, heading, type Page, promo, shortName } from "./floors";
import { banner, flashSale, goodsGrid, goodsPromo } from "./parts";

/** What any other page id shows: a sale with the older header. */
export const venue: Page = (city) => [
  [
    { name: "Home_Page_NavBar", keySearchWord: "搜索自驾装备", data: [] },
    {
      name: "C_BANNER_LIST",
      data: [banner("road-trip", "自驾好物节", "1801"), banner("flash-sale", "限时抢购", "1701")],
    },
    flashSale("inflator", "jump-starter", "phone-mount", "neck-pillow"),
    {
      name: "C_1_LIST__1",
      ...heading("出发清单", `${shortName(city)}门店可自提`, "mint"),
      bottomLineHeight: 20,
      data: [
        promo([1142, 380], "scenes/article-road-mountain", article(7006), "进山避暑路线"),
        goodsPromo([367, 410], "sunshade", "遮阳", { tone: "peach" }),
        goodsPromo([367, 410], "tool-kit", "随车工具", { tone: "rose" }),
        goodsPromo([367, 410], "car-charger", "快充", { tone: "sky" }),
      ],
    },
    goodsGrid("一站配齐", "满299元减30元", "child-seat", "dashcam", "seat-cover", "vacuum"),
  ],
];
