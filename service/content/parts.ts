import { goodsDrawnAs } from "../books/goods";
import { now } from "../clock";
import type { serviceIcon } from "../pictures";
import { posterOf } from "../posters";
import { type Floor, goodsItem, heading, type Item, promo } from "./floors";

/** A banner of the drawn ones, and what it says. */
export const banner = (name: string, text: string, target: Target, height = 630): Item => ({
  ...promo([1242, height], `scenes/banner-${name}`, linkTo(target)),
  renderData: { text },
});

/** A page id, or a whole jump. */
export type Target = string | NonNullable<Item["link"]>;
export const linkTo = (target: Target) => (typeof target === "string" ? { pageId: target } : target);

export type Ground = Parameters<typeof serviceIcon>[1];
/** An entrance to a service. */
export type Entry = readonly [text: string, icon: string, ground: Ground, target: Target];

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
  const [goods] = goodsDrawnAs(drawing);
  const link = (goods && goodsItem(goods).link) ?? { pageId: "1801" };
  return promo(size, `goods/${drawing}`, link, title, words);
}

const DAY_MS = 86_400_000;
/** Ten o'clock in China, in the world's time. */
const SALE_STARTS_MS = 2 * 3_600_000;

/** Milliseconds until the next flash sale begins and the running one ends. */
export const saleLasts = (at = now()): number => DAY_MS - ((at - SALE_STARTS_MS) % DAY_MS);

/** A day's flash sale: the goods by their drawings, at about two thirds of their price. */
export const flashSale = (...drawings: string[]): Floor => ({
  name: "C_SECKILL_LIST",
  ...heading("限时秒杀"),
  bottomLineHeight: 20,
  timeSource: saleLasts(),
  data: goodsDrawnAs(...drawings).map((goods) => {
    const { img, link } = goodsItem(goods);
    const price = Math.round(goods.price * 0.66) - 0.1;
    return { img, link, renderData: { name: goods.skuName, price, ecPrice: goods.price } };
  }),
});

export const goodsGrid = (title: string, note: string, ...drawings: string[]): Floor => ({
  name: "C_2_ITEM_LIST",
  ...heading(title, note, "peach"),
  bottomLineHeight: 20,
  data: goodsDrawnAs(...drawings).map(goodsItem),
});
