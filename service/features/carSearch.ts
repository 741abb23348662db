/*
 * Answers the search for cars on offer and lists the conditions it can be filtered by. A request
 * picks one way to buy, whose offers are filtered, sorted, grouped by series and cut to a page;
 * lineOf then writes out each offer of a row. Filtering, sorting and display all go through
 * shownPrice, so they agree on which price counts.
 */
import { carLevels, fitsLevel, fitsPrice, fitsText, priceBands } from "../content/carConditions";
import { bySeries, trimOf } from "../content/carResults";
import { carBrands } from "../data/carSales/cars";
import { type Offer, offersOf } from "../data/carSales/offers";
import { type Sale, salesOf } from "../data/carSales/offersOnSale";
import { priceText } from "../money";
import { pageAskedFor, pageCount } from "../paging";
import { ok, type Routes } from "../types";

/**
 * Only ended sales are dropped; a sale in any other state remains in the results.
 */
const open = (sales: Sale[]) => sales.filter(({ state }) => state !== "over");

/** By the code of the way to buy. */
const OFFERS: Record<string, () => readonly (Offer | Sale)[]> = {
  1: () => offersOf("fixed"),
  2: () => offersOf("floor"),
  // These are functions so that the sales and their states are read at each search, not once when
  // the module loads.
  3: () => open(salesOf("flash")),
  4: () => open(salesOf("auction")),
  5: () => open(salesOf("group")),
};

/**
 * The direction multiplies the price difference when sorting. With 0 all offers compare as equal,
 * and the stable sort leaves them in their given order.
 */
const ORDERS = [
  { id: 1, value: "推荐排序", direction: 0 },
  { id: 2, value: "价格从低到高", direction: 1 },
  { id: 3, value: "价格从高到低", direction: -1 },
];

/** A floor price stays a secret until it is asked for. */
const shownPrice = ({ way, model, price }: Offer): number => (way === "floor" ? model.price : price);

/**
 * The price goes out as text for fixed and group offers and as a number for the other ways, so a
 * reader of showPrice must expect both.
 */
function lineOf(offer: Offer | Sale) {
  const { id, way, model, skus, sku } = offer;
  const price = shownPrice(offer);
  // For an offer without an activity this is false, and spreading false adds no keys to the SKUs
  // below.
  const sale = "activityId" in offer && { activityId: offer.activityId, activityApplyId: offer.activityId };
  // The app opens a fixed price with the last SKU and a sale with the first: that is the car in the picture.
  const others = skus.filter((other) => other !== sku && other.stock > 0);
  return {
    officialPrice: model.price,
    goods: {
      id,
      productId: id,
      saleName: trimOf(model),
      goodsPrice: price,
      showPrice: way === "fixed" || way === "group" ? priceText(price) : price,
      skues: (sale ? [sku, ...others] : [...others, sku]).map((each) => ({
        id: each.id,
        name: `${trimOf(model)} ${each.exterior}`,
        showPrice: price,
        ...sale,
      })),
    },
  };
}

function search(query: URLSearchParams) {
  // Way 2 is the default; a code that OFFERS doesn't know gives an empty list, not an error.
  const salesModel = query.get("salesModel") ?? "2";
  // An absent or empty parameter passes, so only the conditions that were filled in narrow the
  // result.
  const holds = (name: string, test: (condition: string) => boolean) => {
    const condition = query.get(name);
    return !condition || test(condition);
  };
  // Price and text are tested against the shown price. Testing a floor offer's real price would
  // let a caller find it out by narrowing the range.
  const found = (OFFERS[salesModel]?.() ?? []).filter((offer) => {
    const { model } = offer;
    return (
      holds("brandIds", (id) => model.brandId === Number(id)) &&
      holds("serailIds", (id) => model.carSerialId === Number(id)) &&
      holds("levelIds", (id) => fitsLevel(model, id)) &&
      holds("price", (price) => fitsPrice(shownPrice(offer), price)) &&
      holds("searchCond", (text) => fitsText(model, shownPrice(offer), text))
    );
  });
  // A missing or unknown sortType matches no order and gets direction 0, like the recommended one.
  const direction = ORDERS.find(({ id }) => id === Number(query.get("sortType")))?.direction ?? 0;
  // Sorting has to come before grouping, while offers are still single. With direction -1, 100,000
  // against 150,000 gives +50,000, which puts the dearer one first.
  const series = bySeries(found.toSorted((one, other) => direction * (shownPrice(one) - shownPrice(other))));
  // Pages count series, not offers, so a row keeps all its lines however many there are.
  const totalPage = pageCount(series, query.get("pageSize"));
  // The row takes its seller, picture and name from the group's first offer.
  const list = pageAskedFor(series, query).map(({ first: { model, seller }, offers }) => ({
    salesModel,
    merchantId: seller.id,
    merchantName: seller.name,
    carBrandId: model.brandId,
    image: model.imageUrl,
    name: model.carSerialName,
    carModels: offers.map(lineOf),
  }));
  return { list, totalPage };
}

export const routes: Routes = {
  "GET /ncar-main-mapp/car-search-mapi/ncar/search": ({ query }) => ok(search(query)),
  "GET /ncar-main-mapp/car-search-mapi/ncar/searchCond": () =>
    ok({
      orderBy: ORDERS.map(({ id, value }) => ({ id, value })),
      price: [{ id: 0, value: "不限价格" }, ...priceBands.map(({ id, value }) => ({ id, value }))],
      searchFiltrate: [
        { id: "brandId", name: "品牌", data: carBrands },
        { id: "levelIds", name: "级别", data: carLevels },
      ],
    }),
};
