import { heading, type Page, promo, shortName } from "./floors";
import { banner, flashSale, goodsGrid } from "./parts";

/** What any other page id shows: a sale with the older header. */
export const venue: Page = (city) => [
  [
    { name: "Home_Page_NavBar", keySearchWord: "搜索自驾装备", data: [] },
    { name: "C_BANNER_LIST", data: [banner("road-trip", "1801"), banner("flash-sale", "1701")] },
    flashSale("inflator", "jump-starter", "phone-mount", "neck-pillow"),
    {
      name: "C_1_LIST__1",
      ...heading("出发清单", `${shortName(city)}门店可自提`, "mint"),
      bottomLineHeight: 20,
      data: [
        promo(
          [1142, 380],
          "scenes/article-road-mountain",
          { pageId: "4002", articleId: 7006 },
          "进山避暑路线",
        ),
        promo([367, 410], "goods/sunshade", { pageId: "1802" }, "遮阳", { tone: "peach" }),
        promo([367, 410], "goods/tool-kit", { pageId: "1802" }, "随车工具", { tone: "rose" }),
        promo([367, 410], "goods/car-charger", { pageId: "1802" }, "快充", { tone: "sky" }),
      ],
    },
    goodsGrid("一站配齐", "满299元减30元", "child-seat", "dashcam", "seat-cover", "vacuum"),
  ],
];
