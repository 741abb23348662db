// What a search for new cars can be narrowed by, and which words it understands.
import type { Body, CarModel } from "../data/carSales/cars";
import { carPicture } from "../pictures";

const WAN = 10_000;

/** Bounds in yuan; an open end is 0. */
export const priceBands = (
  [
    ["8万以下", 0, 8],
    ["8-10万", 8, 10],
    ["10-15万", 10, 15],
    ["15-20万", 15, 20],
    ["20-25万", 20, 25],
    ["25-35万", 25, 35],
    ["35-50万", 35, 50],
    ["50-80万", 50, 80],
    ["80万以上", 80, 0],
  ] as const
).map(([value, from, to], place) => ({ id: place + 1, value, from: from * WAN, to: to * WAN }));

/**
 * The place in this list gives a level its id, so a new one belongs at the end. The body only
 * picks the picture.
 */
const LEVELS: readonly (readonly [string, Body])[] = [
  ["微型车", "city-car"],
  ["小型车", "hatchback"],
  ["紧凑型车", "electric-sedan"],
  ["中型车", "sedan"],
  ["小型SUV", "compact-suv"],
  ["中型SUV", "suv"],
  ["MPV", "mpv"],
  ["跑车", "coupe"],
  ["皮卡", "pickup"],
];

export const carLevels = LEVELS.map(([value, body], place) => ({
  id: place + 1,
  value,
  imgUrl: carPicture(body, "silver"),
  onImgUrl: carPicture(body, "orange"),
}));

/**
 * Both ends count, so a car at 100000 is in the bands 8-10万 and 10-15万 alike.
 */
export const isBetween = (price: number, from: number, to: number): boolean =>
  price >= from && (!to || price <= to);

/** A price condition is a band's id, or two amounts in yuan joined by "_". */
export function fitsPrice(price: number, condition: string): boolean {
  const band = priceBands.find(({ id }) => String(id) === condition);
  // Band "3" gives 100000 to 150000, and so does "100000_150000". A lone "200000" leaves `to` at
  // 0, which means no upper bound.
  const [from = 0, to = 0] = band ? [band.from, band.to] : condition.split("_").map(Number);
  return isBetween(price, from, to);
}

export const fitsLevel = ({ level }: CarModel, levelId: string): boolean =>
  carLevels.some(({ id, value }) => String(id) === levelId && value === level);

/**
 * The price is in yuan; `numbers` are the figures the phrase captured, still in units of 万.
 */
type Meaning = (model: CarModel, price: number, numbers: number[]) => boolean;

const hasBody =
  (...bodies: Body[]): Meaning =>
  ({ body }) =>
    bodies.includes(body);

/**
 * Order matters: the range comes before the single amounts, or "10-15万" would match as 15万 and
 * leave "10-" behind. 以上 and 以内 likewise come before the pattern whose ending is optional. That
 * one allows 15% either way, so 20万左右 takes about 17万 to 23万.
 */
const PHRASES: readonly (readonly [RegExp, Meaning])[] = [
  [/(\d+)-(\d+)万元?/, (_, price, [from = 0, to = 0]) => isBetween(price, from * WAN, to * WAN)],
  [/(\d+)万元?以上/, (_, price, [from = 0]) => price >= from * WAN],
  [/(\d+)万元?以[内下]/, (_, price, [to = 0]) => price <= to * WAN],
  [/(\d+)万元?(?:落地|左右)?/, (_, price, [about = 0]) => Math.abs(price / WAN - about) <= about * 0.15],
  [/新能源|电动车/, ({ engine }) => engine === "纯电动"],
  [/[七7]座/, ({ seats }) => seats === 7],
  [/家用车?/, ({ seats, body }) => seats >= 5 && body !== "pickup"],
  [/轿车/, hasBody("sedan", "electric-sedan")],
  [/掀背车|两厢车?/, hasBody("hatchback")],
  [/长途|越野/, hasBody("suv", "mpv", "pickup")],
  [/自驾/, ({ seats }) => seats >= 5],
];

const DIGITS = "一二三四五六七八九";
/**
 * A missing sign is 0. So 二十万 is 2 * 10 + 0 = 20, while in 十万 the missing tens count as 1 and give
 * 10.
 */
const digit = (sign: string): number => (sign ? DIGITS.indexOf(sign) + 1 : 0);
/** "十五万" as "15万". */
const inFigures = (text: string): string =>
  text.replace(/([二三四五六七八九]?)十([一二三四五六七八九]?)(?=万)/g, (_, tens, ones) =>
    String((digit(tens) || 1) * 10 + digit(ones)),
  );

/** Whether a car at this price is what a text asks for: each phrase holds, and each other word names it. */
export function fitsText(model: CarModel, price: number, text: string): boolean {
  let rest = inFigures(text).toLowerCase();
  for (const [phrase, meaning] of PHRASES) {
    const found = phrase.exec(rest);
    if (!found) continue;
    if (!meaning(model, price, found.slice(1).map(Number))) return false;
    // The phrase leaves a space, so that the words on both sides of it don't run together. For
    // "15-20万suv" only "suv" is left to be looked up in the names.
    rest = rest.replace(phrase, " ");
  }
  const names = `${model.name} ${model.maker} ${model.level}`.toLowerCase();
  // Splitting can leave empty pieces, which every string includes, so a text made up of phrases
  // alone passes here.
  return rest.split(/\s+/).every((word) => names.includes(word));
}
