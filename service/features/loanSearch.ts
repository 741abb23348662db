// Finding a car to buy on a loan: by budget, and by brand.

import { fitsText, isBetween, priceBands } from "../content/carConditions";
import { bySeries, trimOf } from "../content/carResults";
import { carBrands, carModels, HOT_BRANDS } from "../data/carSales/cars";
import { type Offer, offersOf } from "../data/carSales/offers";
import { plansFor, RATES, USUAL, YEARS } from "../data/loans/plans";
import { groupedBy } from "../lists";
import { priceText } from "../money";
import { pageOf } from "../paging";
import { type Call, ok, type Routes } from "../types";

type Query = Call["body"];
/**
 * These names are the stems of the request fields: `firstPay` is read from `firstPayStart` and
 * `firstPayEnd`.
 */
type Range = "carPrice" | "firstPay" | "monthPay";

/** By `sortOrder`. */
const DIRECTIONS: Record<string, number> = { 0: 1, 1: -1 };

/**
 * One end is enough to narrow a range. An empty string, as `optionOf` writes for an open end, does
 * not count.
 */
const isNarrowed = (query: Query, range: Range) => Boolean(query[`${range}Start`] || query[`${range}End`]);
/**
 * A bound that is missing, empty or not a number is passed on as 0.
 */
const isIn = (query: Query, range: Range, amount: number) =>
  isBetween(amount, Number(query[`${range}Start`]) || 0, Number(query[`${range}End`]) || 0);

/**
 * The terms that the calculator opens on hold wherever the user has named none, so that he sees there
 * what he has asked for. Only to meet both payments at once may the down payment move.
 */
function fitsBudget({ price }: Offer, query: Query): boolean {
  // With both payments narrowed every rate is tried; otherwise only the usual one is.
  const rates = isNarrowed(query, "firstPay") && isNarrowed(query, "monthPay") ? RATES : [USUAL.rate];
  // The period comes in months: 36 gives 3 years. A missing one gives NaN, which falls back to the
  // usual years.
  const years = Number(query.periodInt) / 12 || USUAL.years;
  // One and the same rate must satisfy both payments; a down payment that fits at one rate and a
  // monthly payment that fits at another are not enough.
  return rates.some((rate) => {
    const [plan] = plansFor(price, rate, years);
    // An offer with no plan for these terms fails here, even when the user has set no payment
    // range.
    return plan && isIn(query, "firstPay", plan.downPayment) && isIn(query, "monthPay", plan.monthlyPay);
  });
}

/**
 * Needs at least one offer, since the lowest of none would be Infinity.
 */
const fromPriceOf = (offers: readonly Offer[]) =>
  `${priceText(Math.min(...offers.map(({ price }) => price)))}起`;

function search(query: Query) {
  const { brand, searchCode = "", sortOrder, pageNumber, pageSize } = query;
  // An unknown or missing order gives 0, which makes all rows compare as equal, and the stable
  // sort then leaves them as they stood.
  const direction = DIRECTIONS[String(sortOrder)] ?? 0;
  // The filters work on single offers before these are grouped, so a series shows only the trims
  // that match, and its "from" price is the lowest among those.
  const found = offersOf("loan")
    .filter(({ model }) => !brand || model.brandName === brand)
    .filter((offer) => isIn(query, "carPrice", offer.price) && fitsBudget(offer, query))
    .filter(({ model, price }) => fitsText(model, price, String(searchCode)))
    .toSorted((one, other) => direction * (one.price - other.price));
  // Rows stand by the price that they show: their lowest.
  const lowest = ({ offers }: { offers: Offer[] }) => Math.min(...offers.map(({ price }) => price));
  const series = bySeries(found).sort((one, other) => direction * (lowest(one) - lowest(other)));
  // Pages are cut after grouping and sorting, so a page counts series and not offers. The ids and
  // picture of a row come from the group's `first`.
  const result = pageOf(series, pageNumber, pageSize).map(({ first: { id, model }, offers }) => ({
    carSetId: model.id,
    carSerialId: model.carSerialId,
    carBrandId: model.brandId,
    productId: id,
    carSerialName: model.carSerialName,
    imgUrl: model.imageUrl,
    displacement: [...new Set(offers.map((offer) => offer.model.engine))],
    refePrice: fromPriceOf(offers),
    carSetModels: offers.map((offer) => ({ name: trimOf(offer.model), officialPrice: offer.price })),
  }));
  // The total counts the series on all pages, not just the rows returned.
  return { result, total: series.length };
}

/**
 * A bound of 0 goes out as an empty string, which `isNarrowed` reads as not set when the app sends
 * it back.
 */
const optionOf = (name: string, from: number, to: number) => ({
  name,
  priceStart: from || "",
  priceEnd: to || "",
});

/** The ranges below, between and above some marks, which count in a unit of so many yuan. */
const rangesAround = (marks: readonly number[], unit: string, yuan: number) =>
  [0, ...marks].map((from, place) => {
    // Four marks make five ranges: 3, 4, 6 and 9 give below 3, 3-4, 4-6, 6-9 and above 9. The last
    // has no next mark, so its upper end is 0, meaning open.
    const to = marks[place] ?? 0;
    // At the first range `from` is 0 and at the last `to` is 0, so the name uses whichever mark is
    // there: 3万以下, 9万以上.
    const name = from && to ? `${from}-${to}${unit}` : `${from || to}${unit}${to ? "以下" : "以上"}`;
    // The name keeps the marks but the bounds are in yuan: 3-4万 becomes 30000 to 40000.
    return optionOf(name, from * yuan, to * yuan);
  });

const brands = carBrands.map(({ id, name, logoUrl }) => ({ id, name, logoAddress: logoUrl }));
/**
 * A brand has its letter from one of its car models; a brand without models goes under "#".
 */
const letterOf = ({ id }: { id: number }) => carModels.find(({ brandId }) => brandId === id)?.letter ?? "#";

/**
 * The id wins over the name when both are sent. No budget applies here, so the price shown is the
 * lowest of all the brand's loan offers in that series.
 */
const seriesOfBrand = ({ id, name }: Query) =>
  bySeries(
    offersOf("loan").filter(({ model }) => (id ? model.brandId === Number(id) : model.brandName === name)),
  ).map(({ first: { id: productId, model }, offers }) => ({
    id: model.carSerialId,
    name: model.carSerialName,
    url: model.imageUrl,
    refePrice: fromPriceOf(offers),
    carSetId: model.id,
    productId,
  }));

export const routes: Routes = {
  "POST /ncar-finance-mapp/index/result": ({ body }) => ok(search(body)),
  "POST /ncar-finance-mapp/index/option": () =>
    ok({
      carPrice: [
        optionOf("不限", 0, 0),
        ...priceBands.map(({ value, from, to }) => optionOf(value, from, to)),
      ],
      firstPay: rangesAround([3, 4, 6, 9], "万", 10_000),
      monthPay: rangesAround([2, 3, 5, 8], "千", 1000),
      periods: YEARS.map((years) => ({ name: `${years * 12}期` })),
      carBrands: brands,
    }),
  "POST /ncar-finance-mapp/index/brandsWithFirstLetter": () =>
    ok({
      hot: HOT_BRANDS.flatMap((name) => brands.filter((brand) => brand.name === name)),
      ...Object.fromEntries(groupedBy(brands, letterOf)),
    }),
  "POST /ncar-finance-mapp/index/selectCarSerialByBrand": ({ body }) => ok(seriesOfBrand(body)),
};
