// Finding goods: the category tree, the search, and what is recommended beside something else.

import { jumpToOffer, type Offer, offerOfModel, savingOf } from "../data/carSales/offers";
import { brands, categories, type Goods, goodsDrawnAs, type Product, products } from "../data/goods/goods";
import { finalPriceOf } from "../data/goods/promotions";
import { pictureOf } from "../pictures";
import { type AdPositions, ok, type Routes } from "../types";

/**
 * The body of a search as it is sent. A missing field, a null and an empty list all mean that
 * nothing is filtered.
 */
interface Search {
  code?: string[] | null;
  key?: string | null;
  merchantId?: number | string;
  brandIds?: number[] | null;
  /**
   * Both bounds are inclusive and apply to the final price, after promotions.
   */
  startOfPrice?: number | null;
  endOfPrice?: number | null;
  ecPrice?: "ASC" | "DESC" | null;
  /** The page, from 1. */
  start?: number;
  size?: number;
}

/**
 * A product together with the SKU that stands for it in the results. One without any SKU isn't
 * listed.
 */
type Listed = Product & { sku: Goods };

/** Each product with its first SKU, the newest first. */
const listed: Listed[] = products
  .flatMap((one) => one.skus.slice(0, 1).map((sku) => ({ ...one, sku })))
  .reverse();

/** Chinese has no blanks to tell words by: the characters must come in their order ("静音轮胎" finds "静音舒适轮胎"). */
function spells(text: string, word: string): boolean {
  // The place after the last character found. `indexOf` gives -1 for a miss, so adding 1 makes 0
  // the sign of failure. In the example above, 静, 音, 轮 and 胎 are found at 0, 1, 4 and 5, and
  // `from` ends at 6.
  let from = 0;
  return [...word].every((character) => {
    from = text.indexOf(character, from) + 1;
    return from > 0;
  });
}

/**
 * Each word of the key must fit at least one text, but different words may fit different ones: one
 * the brand, another the category.
 */
function fits({ name, brand, category }: Product, key: string): boolean {
  // A product knows its own category only, so the group above it is looked up in the tree.
  const group = categories.find(({ categorys }) => categorys.some(({ code }) => code === category.code));
  const texts = [brand.name + name, category.name, group?.name ?? ""].map((text) => text.toLowerCase());
  // An empty key splits into one empty word, which `spells` accepts for any text, so everything
  // fits. Blanks at either end do no harm for the same reason.
  const words = key.toLowerCase().split(/\s+/);
  // Brand, product name and category may be spelled with gaps; the group, at place 2, must be
  // named in full, or a few loose characters would bring in all of its products.
  return words.every((word) => texts.some((text, place) => (place < 2 ? spells(text, word) : text === word)));
}

/**
 * `promotionItems` stays empty unless the final price is below the SKU's own, so a row shows a
 * promotion only where it saves something.
 */
const rowOf = ({ sku }: Listed) => ({
  id: sku.productId,
  skuId: sku.skuId,
  merchantId: sku.merchantId,
  name: sku.skuName,
  defaultImage: sku.skuImage,
  ecPrice: sku.price,
  promotionItems: finalPriceOf(sku) < sku.price ? [{ adjustType: 1, promotionPrice: finalPriceOf(sku) }] : [],
});

/**
 * Works in two stages: `meant` holds what the category, the merchant and the key ask for, and
 * `found` narrows that by brand and price. The brands on offer are drawn from the first stage.
 */
function search({
  code,
  key,
  merchantId,
  brandIds,
  startOfPrice,
  endOfPrice,
  ecPrice,
  start = 1,
  size = 20,
}: Search) {
  const meant = listed
    .filter(({ category }) => !code?.length || code.includes(category.code))
    .filter((one) => !merchantId || one.merchantId === Number(merchantId))
    .filter((one) => fits(one, key ?? ""));
  // The same final price serves for the bounds and the order, so what is sorted agrees with what
  // is shown.
  const priceOf = ({ sku }: Listed) => finalPriceOf(sku);
  // Without a wish the direction is 0, each comparison is then equal, and the stable sort keeps
  // the newest first.
  const direction = ecPrice ? { ASC: 1, DESC: -1 }[ecPrice] : 0;
  const found = meant
    .filter(({ brand }) => !brandIds?.length || brandIds.includes(brand.id))
    .filter((one) => priceOf(one) >= (startOfPrice ?? 0) && priceOf(one) <= (endOfPrice ?? Infinity))
    .sort((one, other) => direction * (priceOf(one) - priceOf(other)));
  // Page 2 of 20 is the slice from 20 up to 40; a page beyond the end is empty. The total counts
  // all pages.
  return {
    products: found.slice((start - 1) * size, start * size).map(rowOf),
    total: found.length,
    // Of all that is meant, so that a filter can be widened again.
    searchProperties: { brands: brands.filter(({ id }) => meant.some(({ brand }) => brand.id === id)) },
  };
}

/**
 * Gives a function, not a list, so that stock and prices are read at each request. Goods that have
 * sold out drop from the row.
 */
const goodsItems =
  (...drawings: string[]) =>
  () =>
    goodsDrawnAs(...drawings)
      .filter(({ stock }) => stock > 0)
      .map((one) => ({
        imgUrl: one.skuImage,
        text: one.skuName,
        priceStr: String(finalPriceOf(one)),
        jump: { pageId: "1803", goodsId: one.productId, merchantId: one.merchantId, skuId: one.skuId },
      }));

/**
 * Models without an offer of the given kind are left out. What `item` returns is spread last and
 * adds the price and the target.
 */
const carItems = (way: "fixed" | "floor", item: (offer: Offer) => object) => () =>
  [30102, 30201, 30301, 39401, 39701, 39601]
    .flatMap((id) => offerOfModel(way, id) ?? [])
    .map((offer) => ({ imgUrl: offer.model.imageUrl, text: offer.model.name, ...item(offer) }));

/**
 * The rows by their type code, each made when it is asked for; an unknown code gets an empty list.
 * In the two rows of cars the field `price` differs in meaning: the first shows the price of the
 * offer, the second what it saves.
 */
const RECOMMENDED: Record<string, () => object[]> = {
  "MA-DDX-02": goodsItems("engine-oil", "air-filter", "coolant", "wiper", "spark-plugs", "brake-pads"),
  "MA-DDX-03": goodsItems("wax", "sponge-set", "sunshade", "wash-gun", "dashcam", "perfume"),
  "MA-DDX-04": goodsItems("wash-gun", "sponge-set", "wax", "perfume", "floor-mat", "air-purifier"),
  "MA-GWC-01": goodsItems("car-charger", "dashcam", "neck-pillow", "wiper", "inflator", "sunshade", "wax"),
  "MA-XCD-01": goodsItems("floor-mat", "dashcam", "seat-cover", "child-seat", "phone-mount", "perfume"),
  "MA-XQY-04": goodsItems("inflator", "perfume", "air-purifier", "tool-kit", "jump-starter", "neck-pillow"),
  "MA-XQY-01": carItems("fixed", (offer) => ({ price: offer.price, jump: jumpToOffer(offer) })),
  "MA-XQY-02": carItems("floor", (offer) => ({ price: savingOf(offer), jump: jumpToOffer(offer) })),
};

export const routes: Routes = {
  "GET /life-main-mapp/category-mapi/treeCategories": () => ok(categories),
  "POST /life-main-mapp/search-mapi/skuList": ({ body }) => ok(search(body)),
  "GET /common-main-mapp/index-recommand-mapi/index/main": ({ query }) =>
    ok(RECOMMENDED[query.get("typeCode") ?? ""]?.() ?? []),
};

export const adverts: AdPositions = {
  "MA-SSX-01": {
    name: "搜索框",
    items: [{ text: "搜索车型、品牌或车品", imgUrl: pictureOf("scenes/logo.svg"), jump: {} }],
  },
};
