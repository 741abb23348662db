/*
 * Builds the new-car page for a city as two lists of floors. The menu, campaigns, budget tiles and
 * detail pictures are fixed, while the brands and the cars in stock begin at another place
 * depending on the city, and two tiles are named after its districts. Nearly all items are made by
 * promo, which draws the picture and attaches the link; where the words should travel as data
 * instead, its renderData is replaced afterwards.
 */
import { brandsNamed, carOffers } from "./cars";
import { heading, mall, type Page, promo, shortName, turned } from "./floors";

/**
 * brandsNamed looks these up by exact name, so a name that the catalogue lacks disappears without
 * an error. The list is turned by the city's id modulo 8: city 11 begins at place 3, with 磐岳, and
 * the brands before it move to the end.
 */
const BRANDS = ["驰岳", "安澜", "云棹", "磐岳", "青屿", "鹤鸣", "诺瑞克", "格瑞森"];

/**
 * The title serves twice, as the words on the tile and as the searchTitleStr sent to page 0802.
 * Rewording a tile therefore also changes what that page is asked for.
 */
const price = (
  size: readonly [number, number],
  title: string,
  note: string,
  picture: string,
  tone: "rose" | "sky" | "mint" | "peach" | "mist",
) => promo(size, picture, { pageId: "0802", searchTitleStr: title }, title, { note, tone, square: true });

export const newCar: Page = (city) => {
  // Brand and car entries have a name too, so the callbacks below rename theirs to brand or title
  // to keep this one, the city's, from being shadowed.
  const name = shortName(city);
  // The stock floor takes places 3 to 6 of this list. If every series has an offer, city 14 starts
  // at series 303 and so shows 394, 397, 398 and 399 there. With fewer offers the floor gets
  // shorter, and with three or fewer it stays on the page without items.
  const offers = carOffers(city);
  // Menu entries and stock cards pass promo an empty title, which keeps the name out of the
  // picture, then set renderData after the spread. The order matters, since promo fills renderData
  // with that empty title itself. The stock floor's slice of four matches its four tones, so a
  // longer slice needs more tones. A city with fewer than two districts gets fewer shop tiles, and
  // the first district always has the showroom picture.
  return [
    [
      {
        name: "C_MENU_LIST",
        data: (
          [
            ["SUV", "cars/blue/suv"],
            ["轿车", "cars/red/sedan"],
            ["新能源", "cars/green/electric-sedan"],
            ["MPV", "cars/blue/mpv"],
            ["掀背车", "cars/orange/hatchback"],
            ["小型车", "cars/silver/city-car"],
            ["皮卡", "cars/red/pickup"],
            ["跑车", "cars/black/coupe"],
          ] as const
        ).map(([text, picture]) => ({
          ...promo([190, 150], picture, { pageId: "0802", searchTitleStr: text }, "", { look: "icon" }),
          renderData: { text },
        })),
      },
      {
        name: "C_SCROLL__2",
        bottomLineHeight: 20,
        data: [
          promo([1092, 400], "cars/red/electric-suv", mall("一口价"), "新能源购车节", {
            note: `${name}补贴一万二`,
            tag: "查看车型",
            tone: "night",
          }),
          promo([1092, 400], "cars/orange/suv", mall("询底价"), "七座SUV专场", {
            note: "三家门店同时报底价",
            tag: "去询价",
            tone: "peach",
          }),
          promo([1092, 400], "cars/blue/coupe", { pageId: "5005" }, "周末试驾日", {
            note: "到店试驾送精洗一次",
            tag: "预约试驾",
            tone: "sky",
          }),
        ],
      },
      {
        name: "C_ONE_4_MIN",
        ...heading("热门品牌", undefined, "rose"),
        bottomLineHeight: 20,
        data: brandsNamed(...turned(BRANDS, city)).map(({ name: brand, brandId, picture }) =>
          promo([270, 320], picture, { pageId: "5003", brandId }, brand, { look: "badge" }),
        ),
      },
      {
        name: "C_8_1_3_4",
        ...heading("按预算选车", undefined, "peach"),
        bottomLineHeight: 20,
        data: [
          price([1242, 380], "十五万元家用车", "空间、油耗、配置都不妥协", "cars/silver/compact-suv", "sky"),
          price([620, 390], "十万以内", "代步首选", "cars/red/hatchback", "rose"),
          price([310, 390], "10-15万", "省油耐用", "cars/silver/sedan", "mist"),
          price([310, 390], "15-20万", "新能源", "cars/blue/electric-suv", "mint"),
          price([310, 390], "20-25万", "动力足", "cars/silver/suv", "peach"),
          price([310, 390], "25-35万", "更舒适", "cars/black/mpv", "mist"),
          price([310, 390], "35-50万", "有个性", "cars/orange/coupe", "rose"),
          price([310, 390], "50万以上", "旗舰", "cars/green/suv", "sky"),
        ],
      },
    ],
    [
      {
        name: "C_1_ITEM_LIST__2",
        ...heading(`${name}现车`, "今天订，本周提", "sky"),
        bottomLineHeight: 20,
        data: offers
          .slice(3, 7)
          .map(({ name: title, picture, price: cost, saves, inventory, link }, place) => ({
            ...promo([1242, 620], picture, link, "", {
              tag: `比指导价省${saves}元`,
              tone: (["mist", "peach", "sky", "mint"] as const)[place],
            }),
            renderData: { name: title, price: cost, inventory },
          })),
      },
      {
        name: "C_5_1_4",
        ...heading(`${name}门店`, "看车试驾有人陪", "rose", 110),
        data: [
          promo([1242, 620], "cars/white/electric-sedan", { pageId: "5005" }, "周末开放日", {
            note: "试驾就送精洗一次",
            tag: "预约到店",
            tone: "ocean",
          }),
          ...city.districts
            .slice(0, 2)
            .map((district, place) =>
              promo(
                [570, 620],
                place === 0 ? "scenes/article-showroom" : "goods/shop-service",
                mall("一口价"),
                `${district}体验店`,
                { note: place === 0 ? "展车二十余台" : "交付检测一站办" },
              ),
            ),
        ],
      },
      {
        name: "C_1_LIST__3",
        ...heading("实拍细节", "看清楚再下单", "mint"),
        bottomLineHeight: 20,
        data: [
          promo(
            [1242, 380],
            "cars/interior-dashboard",
            { pageId: "6002", carSerialId: 301 },
            "驰岳X5座舱实拍",
          ),
          promo([440, 600], "cars/white/detail-lamp", { pageId: "6002", carSerialId: 301 }, "大灯"),
          promo([440, 600], "cars/interior-seats", { pageId: "6002", carSerialId: 301 }, "座椅"),
          promo([440, 600], "cars/blue/detail-boot", { pageId: "6002", carSerialId: 301 }, "后备厢"),
          promo([440, 600], "cars/silver/detail-wheel", { pageId: "6002", carSerialId: 301 }, "轮毂"),
          promo([440, 600], "cars/red/detail-engine", { pageId: "6002", carSerialId: 301 }, "发动机舱"),
        ],
      },
    ],
  ];
};
