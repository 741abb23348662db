/*
 * Builds the home page for a city as two lists of floors, the first from the banners to the
 * popular models, the second from car care to the goods grid. The car offers are fetched once at
 * the top and shared out among the floors, beginning at a different car depending on the city.
 * Most other content is fixed, with the city's short name worked into some titles. Banners, menu
 * and goods floors come from the helpers in parts, and picture tiles from promo.
 */
import { toYearCard } from "../webAddresses";
import { carOffers, groupBuyOffers } from "./cars";
import { article, heading, mall, type Page, promo, shortName } from "./floors";
import { banner, flashSale, goodsGrid, goodsPromo, menu } from "./parts";
import { toRoadTripSale } from "./venue";

/**
 * A headline is sent with its article id in renderData and has no link of its own, so each id has
 * to belong to the article that its text announces. 7002 and 7003 are also linked from the weekend
 * floor below.
 */
const HEADLINES: [text: string, articleId: number][] = [
  ["新手提车必看：验车时别漏掉这八处", 7001],
  ["续航缩水怎么办？冬季电动车使用指南", 7002],
  ["周末去海边：三条适合自驾的沿海公路", 7003],
  ["机油该多久换一次？老师傅这样说", 7004],
  ["二十万元以内，五款家用SUV实测对比", 7005],
];

/**
 * banner and menu accept either a bare page id such as "1500" or a whole jump such as toYearCard.
 * promo does no such conversion, so its links have to be written out as { pageId: "1500" }.
 */
export const home: Page = (city) => {
  // A trailing 市 is cut off, so 杭州市 reads 杭州 in the titles.
  const name = shortName(city);
  // The twelve series begin at the city's id modulo 12: city 14 starts at place 2, series 303.
  // Series without a fixed-price offer are skipped. The first two offers go to the special-price
  // floor and the others feed the popular models, so no car is on both floors as a fixed-price
  // offer.
  const [first, second, ...others] = carOffers(city);
  // Only running group purchases count. With none, turned computes id % 0, which is NaN; slice
  // reads that as 0, so the list is empty and third is undefined.
  const [third] = groupBuyOffers(city);
  // The special-price floor needs all three offers; if one is missing, the whole floor is dropped
  // by spreading an empty list. Prices are in units of ten thousand yuan, hence the 万 after them,
  // while savings are in plain yuan: a price of 12.98 and a saving of 6000 read 12.98万 and 6000元.
  // The popular models take at most six cars because there are six tones; a seventh would have an
  // undefined tone.
  return [
    [
      {
        name: "C_BANNER_LIST",
        data: [
          banner("new-car", "新车一口价", "0801"),
          banner("road-trip", "自驾好物节", toRoadTripSale),
          banner("maintenance", "保养到店", "1500"),
          banner("card", "年卡会员", toYearCard),
          banner("loan", "轻松分期", "4213"),
        ],
      },
      menu(
        0,
        ["新车特卖", "car", "red", mall("一口价")],
        ["询底价", "message-dollar", "orange", mall("询底价")],
        ["特惠团购", "users-group", "blue", "0810"],
        ["保养预约", "calendar-check", "green", "1500"],
        ["洗车美容", "droplets", "blue", "1402"],
        ["限时秒杀", "bolt", "red", "1701"],
        ["钣金喷漆", "spray", "orange", "1601"],
        ["养车年卡", "credit-card", "night", toYearCard],
        ["汽车分期", "coin-yuan", "red", "4213"],
        ["更多服务", "category", "green", "4003"],
      ),
      {
        name: "C_TOPLINE_LIST",
        bottomLineHeight: 20,
        data: HEADLINES.map(([text, articleId]) => ({ renderData: { text, articleId } })),
      },
      flashSale("dashcam", "inflator", "perfume", "jump-starter", "phone-mount", "sunshade"),
      ...(first && second && third
        ? [
            {
              name: "C_3_1_2",
              ...heading(`${name}特价新车`, "现车现提"),
              data: [
                promo([560, 480], first.picture, first.link, first.name, {
                  note: `一口价 ${first.price}万`,
                  tag: `直降${first.saves}元`,
                  tone: "rose",
                }),
                promo([560, 230], second.picture, second.link, second.name, {
                  note: `${second.price}万`,
                  tone: "sky",
                }),
                promo([560, 230], third.picture, third.link, third.name, {
                  note: `拼团${third.price}万`,
                  tone: "peach",
                }),
              ],
            },
          ]
        : []),
      {
        name: "C_ACTIVITY_ITEM",
        bottomLineHeight: 20,
        data: [promo([1242, 280], "scenes/strip-help", { pageId: "1703" })],
      },
      {
        name: "C_SCROLL__1",
        ...heading("热销车型", `${name}车主本周都在看`, "sky"),
        bottomLineHeight: 20,
        data: others.slice(0, 6).map(({ name: title, picture, price, saves, carSerialId }, place) =>
          promo([560, 650], picture, { pageId: "6002", carSerialId }, title, {
            note: `${price}万起`,
            tag: `省${saves}元`,
            tone: (["sky", "rose", "mint", "peach", "mist", "sky"] as const)[place],
          }),
        ),
      },
    ],
    [
      {
        name: "C_4_2_2__2",
        ...heading("爱车养护", "到店无忧", "mint"),
        bottomLineHeight: 20,
        data: [
          promo([560, 230], "goods/engine-oil", { pageId: "1500" }, "小保养", {
            note: "268元含工时",
            tone: "peach",
          }),
          promo([560, 230], "goods/wash-gun", { pageId: "1402" }, "精致洗车", {
            note: "61元起",
            tone: "sky",
          }),
          goodsPromo([560, 230], "tyre", "换轮胎", { note: "免费动平衡", tone: "mist" }),
          goodsPromo([560, 230], "battery", "换电瓶", {
            note: "上门安装",
            tone: "rose",
          }),
        ],
      },
      {
        name: "C_9_1_8",
        ...heading(`${name}车主专享`, "凭年卡再享折扣", "peach"),
        bottomLineHeight: 20,
        data: [
          promo([1242, 610], "goods/shop-service", toYearCard, `${name}门店联保`, {
            note: "全城门店统一价格，三十天内不满意可返修",
          }),
          goodsPromo([270, 250], "child-seat", "带娃出行", { tone: "rose" }),
          goodsPromo([270, 250], "floor-mat", "内饰焕新", { tone: "peach" }),
          goodsPromo([270, 250], "neck-pillow", "舒适长途", { tone: "sky" }),
          goodsPromo([270, 250], "wax", "漆面养护", { tone: "mint" }),
        ],
      },
      {
        name: "C_1_LIST__2",
        ...heading("周末去哪儿", "跟着车友去自驾", "mint"),
        bottomLineHeight: 20,
        data: [
          promo([1142, 380], "scenes/article-road-coast", article(7003), "沿海公路两日行", {
            note: "海风、日出和一路的大排档",
          }),
          promo([367, 410], "scenes/article-road-mountain", article(7006), "进山避暑"),
          promo([367, 410], "scenes/article-family-trip", article(7007), "湖边露营"),
          promo([367, 410], "scenes/article-charging", article(7002), "补能攻略"),
          promo([367, 410], "scenes/article-city-night", article(7008), "夜游城市"),
          promo([367, 410], "scenes/article-track", { pageId: "0306", index: 0 }, "更多"),
        ],
      },
      goodsGrid(
        "精选好物",
        "买得放心，装得省心",
        "air-purifier",
        "coolant",
        "wiper",
        "tool-kit",
        "seat-cover",
        "car-charger",
        "brake-pads",
        "sponge-set",
      ),
    ],
  ];
};
