/*
 * Makes the items and floors that several pages have in common: banners, the service menu and
 * goods. Links given as a page id or as a whole jump are brought to one form by linkTo. Goods are
 * found by the name of their drawing, and goodsItem gives them their picture and link, which the
 * flash sale then completes with its own price.
 */
import { itemOf, runningSale, saleLasts } from "../data/goods/flashSales";
import { goodsDrawnAs } from "../data/goods/goods";
import { posterOf } from "../drawing/posters";
import type { serviceIcon } from "../pictures";
import { type Floor, goodsItem, heading, type Item, promo } from "./floors";

/** A banner of the drawn ones, and what it says. */
export const banner = (name: string, text: string, target: Target, height = 630): Item => ({
  ...promo([1242, height], `scenes/banner-${name}`, linkTo(target)),
  renderData: { text },
});

/** A page id, or a whole jump. */
export type Target = string | NonNullable<Item["link"]>;
/**
 * A string such as "1500" becomes { pageId: "1500" }; an object is handed back as it is.
 */
export const linkTo = (target: Target) => (typeof target === "string" ? { pageId: target } : target);

/**
 * Taken from serviceIcon's second parameter, so the grounds allowed in a menu follow that
 * function.
 */
export type Ground = Parameters<typeof serviceIcon>[1];
/** An entrance to a service. */
export type Entry = readonly [text: string, icon: string, ground: Ground, target: Target];

/**
 * The line height comes first because the entries are a rest parameter, which has to be last.
 */
export const menu = (bottomLineHeight: number, ...entries: Entry[]): Floor => ({
  name: "C_MENU_LIST",
  bottomLineHeight,
  data: entries.map(([text, icon, ground, target]) => ({
    img: posterOf({ size: [190, 150], look: "icon", picture: `icons/${ground}/${icon}` }),
    link: linkTo(target),
    renderData: { text },
  })),
});

/** Goods as a picture with words of its own. */
export function goodsPromo(
  size: readonly [number, number],
  drawing: string,
  title: string,
  words?: Parameters<typeof promo>[4],
): Item {
  // Several goods may share a drawing; the first one is linked.
  const [goods] = goodsDrawnAs(drawing);
  // When no goods have this drawing, the tile still leads somewhere, to page 1801.
  const link = (goods && goodsItem(goods).link) ?? { pageId: "1801" };
  return promo(size, `goods/${drawing}`, link, title, words);
}

/** Some goods of the running flash sale, by their drawings. */
export const flashSale = (...drawings: string[]): Floor => ({
  name: "C_SECKILL_LIST",
  ...heading("限时秒杀"),
  bottomLineHeight: 20,
  timeSource: saleLasts(),
  data: goodsDrawnAs(...drawings).map((goods) => {
    const { img, link } = goodsItem(goods);
    const { skuId: goodsSkuId, skuName: name, price: ecPrice } = goods;
    // Goods that are not in the running sale stay in the list, with an undefined price. ecPrice is
    // the goods' own price, not the final price that goodsItem would show.
    const price = itemOf(runningSale, goodsSkuId)?.price;
    return { img, link, jump: { pageId: "1701", goodsSkuId }, renderData: { name, price, ecPrice } };
  }),
});

export const goodsGrid = (title: string, note: string, ...drawings: string[]): Floor => ({
  name: "C_2_ITEM_LIST",
  ...heading(title, note, "peach"),
  bottomLineHeight: 20,
  data: goodsDrawnAs(...drawings).map(goodsItem),
});
