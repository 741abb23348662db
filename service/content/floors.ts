import type { Goods } from "../data/goods/goods";
import { finalPriceOf } from "../data/goods/promotions";
import type { City } from "../data/places/cities";
import { type Poster, posterOf, type Tone } from "../drawing/posters";

export type Jump = Record<string, unknown>;

export interface Item {
  id?: number;
  img?: string;
  link?: Jump;
  /** Tells the flash sale which goods were tapped. */
  jump?: Jump;
  renderData?: Record<string, unknown>;
}

export interface Floor {
  name: string;
  data: Item[];
  id?: number;
  titleIcon?: string;
  bottomLineHeight?: number;
  timeSource?: number;
  keySearchWord?: string;
}

/** Makes a page's content for a city. */
export type Page = (city: City) => Floor[][];

const WIDTH = 1242;

/** The picture of a floor's title. */
export const heading = (
  title: string,
  note?: string,
  tone?: Tone,
  height = 100,
): Pick<Floor, "titleIcon"> => ({
  titleIcon: posterOf({ size: [WIDTH, height], look: "band", title, note, tone }),
});

type Words = Omit<Poster, "size" | "picture">;

/** An item whose picture says all of it. */
export const promo = (
  size: Poster["size"],
  picture: string,
  link: Jump,
  title = "",
  words: Words = {},
): Item => ({
  img: posterOf({ size, picture, title, ...words }),
  link,
  renderData: { name: title },
});

/** Goods as an item that can go into the cart. */
export const goodsItem = (one: Goods): Item => ({
  img: one.skuImage,
  link: { pageId: "1803", goodsId: one.productId, skuId: one.skuId, merchantId: one.merchantId },
  renderData: { name: one.skuName, ecPrice: finalPriceOf(one) },
});

/** The new-car mall, opened at one of its ways to buy. */
export const mall = (way: "一口价" | "询底价" | "竞拍" | "一元夺宝" | "团购"): Jump => ({
  pageId: "0801",
  index: { 一口价: 1, 询底价: 3, 竞拍: 4, 一元夺宝: 5, 团购: 6 }[way],
});

export const article = (articleId: number): Jump => ({ pageId: "4002", title: "vu头条", articleId });

/** The same list in every city, begun at another place in each. */
export const turned = <T>(list: readonly T[], { id }: City): T[] => {
  const start = id % list.length;
  return [...list.slice(start), ...list.slice(0, start)];
};

/** A city's name as people say it. */
export const shortName = ({ name }: City): string => name.replace(/市$/, "");
