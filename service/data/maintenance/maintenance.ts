// What a car needs at which mileage, the parts to choose from, and what a store takes for the work.
import { MaintainLine } from "@app/services/order/OrderModel";
import { sumOf } from "../../money";
import { pictureOf } from "../../pictures";
import { type CarModel, carModelById } from "../carSales/cars";
import type { DraftLine } from "../orders/record";
import { priceAt, type Store } from "../serviceStores/serviceStores";

/** Something that is renewed every so many kilometres. */
export interface Work {
  id: number;
  name: string;
  picture: string;
  every: number;
  /** The list price of the labour. */
  labour: number;
  /** What is only done together with it. */
  includes?: number;
  ofEngine?: true;
  /** The first one is the usual one. */
  parts: readonly (readonly [name: string, price: number, listPrice: number])[];
}

export const WORKS: readonly Work[] = [
  {
    id: 1,
    name: "机油",
    picture: "engine-oil",
    every: 5000,
    labour: 50,
    includes: 2,
    ofEngine: true,
    parts: [
      ["全合成 5W-30 4L", 268, 328],
      ["半合成 5W-40 4L", 188, 218],
      ["高性能全合成 0W-20 4L", 398, 468],
    ],
  },
  {
    id: 2,
    name: "机油滤清器",
    picture: "oil-filter",
    every: 5000,
    labour: 10,
    ofEngine: true,
    parts: [["原厂品质机油滤芯", 35, 45]],
  },
  {
    id: 3,
    name: "空气滤清器",
    picture: "air-filter",
    every: 10_000,
    labour: 20,
    ofEngine: true,
    parts: [["高效空气滤芯", 59, 59]],
  },
  {
    id: 4,
    name: "空调滤清器",
    picture: "cabin-filter",
    every: 15_000,
    labour: 20,
    parts: [
      ["活性炭滤芯", 69, 89],
      ["防雾霾双效滤芯", 118, 138],
    ],
  },
  { id: 5, name: "雨刮片", picture: "wiper", every: 20_000, labour: 10, parts: [["无骨静音 一对", 79, 99]] },
  {
    id: 6,
    name: "火花塞",
    picture: "spark-plugs",
    every: 30_000,
    labour: 80,
    ofEngine: true,
    parts: [
      ["铱金 4支装", 236, 276],
      ["镍合金 4支装", 116, 116],
    ],
  },
  {
    id: 7,
    name: "前刹车片",
    picture: "brake-pads",
    every: 40_000,
    labour: 100,
    includes: 8,
    parts: [["陶瓷配方 一副", 299, 359]],
  },
  { id: 8, name: "刹车油", picture: "brake-fluid", every: 40_000, labour: 80, parts: [["DOT4 1L", 78, 78]] },
  { id: 9, name: "防冻液", picture: "coolant", every: 40_000, labour: 60, parts: [["长效型 4L", 89, 109]] },
  {
    id: 10,
    name: "蓄电池",
    picture: "battery",
    every: 60_000,
    labour: 40,
    parts: [["免维护 60Ah", 459, 529]],
  },
];

export const pictureOfWork = ({ picture }: Work): string => pictureOf(`goods/${picture}.svg`);

/** Kilometres between two visits. */
export const STEP = 5000;
/** No parts are stocked for cars above this price. */
const RAREST = 1_000_000;

/** Nothing for a model that is unknown, or too rare. */
export function worksFor(model: CarModel | undefined): Work[] {
  if (!model || model.price > RAREST) return [];
  return WORKS.filter(({ ofEngine }) => !ofEngine || model.engine !== "纯电动");
}

/** Whether the work belongs to the visit that is nearest to this mileage. */
export const isDue = ({ every }: Work, mileage: unknown): boolean =>
  (Math.max(1, Math.round(Number(mileage) / STEP) || 0) * STEP) % every === 0;

export const dueFor = (carModelId: unknown, mileage: unknown): Work[] =>
  worksFor(carModelById(carModelId)).filter((work) => isDue(work, mileage));

/** A work with one of its parts. */
export interface Choice {
  id: number;
  work: Work;
  name: string;
  price: number;
  listPrice: number;
}

export const choicesOf = (work: Work): Choice[] =>
  work.parts.map(([name, price, listPrice], place) => ({
    id: work.id * 100 + place + 1,
    work,
    name,
    price,
    listPrice,
  }));

export const usualChoices = (works: readonly Work[]): Choice[] =>
  works.flatMap((work) => choicesOf(work).slice(0, 1));

/** What these ids name. Of two parts for one work the earlier one counts. */
export function choicesNamed(ids: unknown, works: readonly Work[]): Choice[] {
  const all = works.flatMap(choicesOf);
  const named = (Array.isArray(ids) ? ids : []).flatMap((id) => all.filter((one) => one.id === Number(id)));
  return named.filter((one) => one === named.find(({ work }) => work === one.work));
}

export const labourAt = (store: Store | undefined, { labour }: Work): number =>
  store ? priceAt(store, labour) : labour;

const BUNDLE = { works: 3, labourShare: 0.8 };

/** Whoever has several works done at once pays less for the labour. */
export function billOf(choices: readonly Choice[], store: Store | undefined) {
  const share = choices.length >= BUNDLE.works ? BUNDLE.labourShare : 1;
  const lines = choices.map((choice) => ({
    choice,
    labour: Math.round(labourAt(store, choice.work) * share),
  }));
  const fullLabour = sumOf(choices.map(({ work }) => labourAt(store, work)));
  const labour = sumOf(lines.map((line) => line.labour));
  return {
    lines,
    fullLabour,
    discount: fullLabour - labour,
    listAmount: fullLabour + sumOf(choices.map(({ listPrice }) => listPrice)),
    amount: labour + sumOf(choices.map(({ price }) => price)),
  };
}

const LABOUR_IDS = 9000;
export const labourIdOf = ({ id }: Work): number => LABOUR_IDS + id;

const lineOf = (type: number, skuId: number, skuName: string, salePrice: number, work: Work): DraftLine => ({
  type,
  skuId,
  skuName,
  salePrice,
  quantity: 1,
  itemExtendinfo: { snapshootInfo: { imgUrl: pictureOfWork(work), spuName: skuName } },
});

export const partLine = ({ id, work, name, price }: Choice): DraftLine =>
  lineOf(MaintainLine.GOODS, id, `${work.name} ${name}`, price, work);

export const labourLine = (work: Work, price: number): DraftLine =>
  lineOf(MaintainLine.LABOUR, labourIdOf(work), `更换${work.name}`, price, work);
