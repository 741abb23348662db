/*
 * Builds the car-care page of one city as two lists of floors, each list in the order it is
 * written. Helpers from floors and parts make the tiles and links, so this code settles pictures,
 * wording, sizes and targets. The city enters in three ways: its short name in headings, its
 * stores' names on the shop tiles, and its first store in the links of the maintenance packages.
 */
import type { City } from "../data/places/cities";
import { Chain, storesIn } from "../data/serviceStores/serviceStores";
import type { Tone } from "../drawing/posters";
import { toYearCard } from "../webAddresses";
import { heading, type Page, promo, shortName } from "./floors";
import { flashSale, goodsGrid, goodsPromo, linkTo, menu, type Target } from "./parts";

/** The user's car lies over the head of these, in white. */
const top = (picture: string, target: Target, title: string, note: string, tag: string, tone: Tone) =>
  promo([1242, 630], picture, linkTo(target), title, { note, tag, tone, head: 100 });

/** Packages for one model, at the city's nearest store: straight to its slots. */
const toSlots = ({ name }: City, ...maintenanceTemplateIds: number[]) => ({
  pageId: "4005",
  merchantId: storesIn(name)[0]?.id,
  carModelId: 30102,
  maintenanceTemplateIds,
});

/**
 * Targets come in two forms: the banners and the menu take a page id as bare text, while the promo
 * tiles take an object with a `pageId` or an `actionName`. The same id recurs across floors, so a
 * page that moves must be changed in each: "1402" stands in the menu, in three washing tiles and
 * in the second shop tile.
 */
export const carLife: Page = (city) => {
  // For display only, in the headings of the washing and shop floors; stores are looked up by the
  // full name.
  const name = shortName(city);
  // "Nearest" rests on the order in which storesIn lists the stores: here and in toSlots the first
  // match is taken, and no distance is compared.
  const stores = storesIn(city.name);
  // A city without a store of the chain still gets the tile, with an empty title.
  const nearest = (chain: number) => stores.find((store) => store.chain === chain)?.name ?? "";
  // Prices in the notes, such as "188元", are plain text, so a change to the goods' own prices
  // doesn't reach them. Both package tiles that call toSlots are labelled for the 驰岳X5, which must
  // agree with the model id fixed in toSlots; the larger package adds templates 3 and 4 to the
  // smaller one's 1 and 2. Tile widths go with the layout: three of 367 make 1101 and fit beneath
  // the one of 1142, and two of 560 make 1120.
  return [
    [
      {
        name: "C_BANNER_LIST",
        data: [
          top("cars/white/suv", "1501", "保养到店", "线上预约，到店不排队", "立即预约", "ocean"),
          top("goods/fuel-card", toYearCard, "养车年卡", "洗车、保养、救援都在卡里", "了解权益", "night"),
          top("cars/orange/compact-suv", "1701", "出游装备季", "每日十点上新", "去抢购", "crimson"),
        ],
      },
      menu(
        20,
        ["保养预约", "calendar-check", "red", "1501"],
        ["洗车美容", "droplets", "blue", "1402"],
        ["钣金喷漆", "spray", "orange", "1601"],
        ["养车年卡", "credit-card", "night", toYearCard],
        ["限时秒杀", "bolt", "red", "1701"],
        ["好友助力", "gift", "orange", "1703"],
        ["特惠团购", "users-group", "blue", "0810"],
        ["全部商品", "category", "green", "1801"],
      ),
      flashSale("engine-oil", "wax", "phone-mount", "car-charger", "neck-pillow", "air-filter"),
      {
        name: "C_1_LIST__1",
        ...heading("放心保养", "原厂标准，明码标价", "mint"),
        bottomLineHeight: 20,
        data: [
          promo([1142, 380], "goods/maintenance-bay", { pageId: "1501" }, "四十二项全车检查", {
            note: "到店保养即送",
          }),
          goodsPromo([367, 410], "spark-plugs", "火花塞", {
            note: "188元",
            tone: "peach",
          }),
          goodsPromo([367, 410], "brake-pads", "刹车片", {
            note: "219元",
            tone: "rose",
          }),
          goodsPromo([367, 410], "coolant", "防冻液", { note: "69元", tone: "mint" }),
        ],
      },
      {
        name: "C_4_2_2__1",
        ...heading("洗车美容", `${name}统一价`, "sky"),
        bottomLineHeight: 20,
        data: [
          promo([560, 380], "goods/wash-foam", { pageId: "1402" }, "泡沫精洗", { note: "61元起" }),
          promo([560, 380], "goods/film-coating", { pageId: "1402" }, "漆面镀膜", { note: "598元起" }),
          promo([560, 380], "goods/interior-cleaning", { pageId: "1402" }, "内饰清洗", { note: "199元起" }),
          promo([560, 380], "goods/spray-booth", { pageId: "1601" }, "单面喷漆", { note: "288元起" }),
        ],
      },
    ],
    [
      {
        name: "C_1_ITEM_LIST__1",
        ...heading(`${name}好店`, "车主评分4.8以上", "peach"),
        bottomLineHeight: 20,
        data: [
          promo([1142, 650], "goods/shop-service", { pageId: "1500" }, nearest(Chain.OWN), {
            note: "保养、轮胎、电瓶，免费停车",
          }),
          promo([1142, 650], "goods/shop-wash", { pageId: "1402" }, nearest(Chain.QUICK), {
            note: "二十分钟洗好，周末不涨价",
          }),
        ],
      },
      {
        name: "C_4_2_2__1",
        ...heading("保养套餐", "配件工时一次算清", "sky"),
        bottomLineHeight: 20,
        data: [
          promo([560, 380], "goods/engine-oil", toSlots(city, 1, 2), "小保养", {
            note: "驰岳X5专享",
            tone: "peach",
          }),
          promo([560, 380], "goods/air-filter", toSlots(city, 1, 2, 3, 4), "大保养", {
            note: "驰岳X5专享",
            tone: "sky",
          }),
          promo([560, 380], "goods/tool-kit", { actionName: "SelfSeverWash" }, "自选套餐", {
            note: "配件随心换",
            tone: "mint",
          }),
          promo([560, 380], "goods/fuel-card", { actionName: "JoinSubCardPage" }, "保养次卡", {
            note: "199元起",
            tone: "rose",
          }),
        ],
      },
      {
        name: "C_SCROLL_1",
        ...heading("长途出行", "出发前备齐", "mint"),
        bottomLineHeight: 20,
        data: [
          goodsPromo([560, 650], "tyre", "换上新轮胎", {
            note: "629元起",
            tone: "mist",
          }),
          goodsPromo([560, 650], "jump-starter", "亏电不求人", {
            note: "329元",
            tone: "peach",
          }),
          goodsPromo([560, 650], "child-seat", "孩子坐得稳", {
            note: "1099元",
            tone: "rose",
          }),
          goodsPromo([560, 650], "inflator", "随时补气", { note: "159元", tone: "sky" }),
        ],
      },
      goodsGrid(
        "车主常买",
        "七天无理由退换",
        "dashcam",
        "floor-mat",
        "wash-gun",
        "sunshade",
        "air-purifier",
        "wiper",
        "seat-cover",
        "tool-kit",
      ),
    ],
  ];
};
