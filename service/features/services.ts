/*
 * Builds the advert positions for the grid of services and the live entrance from short tables,
 * once, when the module loads. Rows of NEW_CARS and CAR_LIFE become adverts through entrance,
 * which resolves their own targets. Rows of PARTNERS go through partner, which leads them all to
 * one web page that differs by name.
 */
import { mall } from "../content/floors";
import { type Entry, type Ground, linkTo } from "../content/parts";
import { pictureOf, serviceIcon } from "../pictures";
import type { AdPositions, Advert } from "../types";
import { toYearCard, webAddress } from "../webAddresses";

const entrance = ([text, icon, ground, target]: Entry): Advert => ({
  text,
  imgUrl: serviceIcon(icon, ground),
  jump: linkTo(target),
});

/**
 * Used by both the grid entry and the home page entrance, so the two open the same room.
 */
const liveRoom = { pageId: "4007", liveId: "8801" };

const NEW_CARS: Entry[] = [
  ["新车商城", "car", "red", "0801"],
  ["条件选车", "adjustments-horizontal", "orange", "0802"],
  ["车型PK", "vs", "blue", "4001"],
  ["对比清单", "list-check", "green", "0805"],
  ["汽车分期", "coin-yuan", "red", "4213"],
  ["品牌旗舰店", "building-store", "blue", "5004"],
  ["预约试驾", "steering-wheel", "night", "5005"],
  ["直播看车", "broadcast", "orange", liveRoom],
  ["一元夺宝", "confetti", "green", mall("一元夺宝")],
  ["我的夺宝", "gift", "red", { actionName: "MyDuoBaoRecord" }],
];

const CAR_LIFE: Entry[] = [
  ["洗车美容", "droplets", "blue", "1402"],
  ["保养预约", "calendar-check", "red", "1500"],
  ["钣金喷漆", "spray", "orange", "1601"],
  ["全部商品", "category", "green", "1801"],
  ["限时秒杀", "bolt", "red", "1701"],
  ["好友助力", "users-group", "orange", "1703"],
  ["特惠团购", "discount", "blue", "0810"],
  ["养车年卡", "credit-card", "night", toYearCard],
  ["服务订单", "receipt", "green", "7003"],
];

/**
 * These rows carry no target, unlike an Entry, because partner derives it from the text.
 */
const PARTNERS: readonly (readonly [text: string, icon: string, ground: Ground])[] = [
  ["安行车险", "shield-check", "blue"],
  ["悦加油", "gas-station", "orange"],
  ["迅驰充电", "charging-pile", "green"],
  ["守途救援", "car-crane", "red"],
];

/**
 * The text serves as label, title bar and query value; it is encoded since Chinese characters
 * can't stand raw in an address.
 */
const partner = ([text, icon, ground]: (typeof PARTNERS)[number]): Advert => ({
  text,
  imgUrl: serviceIcon(icon, ground),
  jump: {
    pageId: "3009",
    barTitle: text,
    sourceUrl: webAddress(`/staticpage/partner.html?name=${encodeURIComponent(text)}`),
  },
});

/** The grid of all services, and the way into the live room. */
export const adverts: AdPositions = {
  "MA-GDF-01": { name: "更多服务 新车", items: NEW_CARS.map(entrance) },
  "MA-GDF-02": { name: "更多服务 车生活", items: CAR_LIFE.map(entrance) },
  "MA-GDF-03": { name: "更多服务 合作伙伴", items: PARTNERS.map(partner) },
  "MA-ZBR-01": {
    name: "首页直播入口",
    items: [{ imgUrl: pictureOf("scenes/live-entrance.svg"), jump: liveRoom }],
  },
};
