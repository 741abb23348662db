import { offersOf } from "../books/offers";
import { carBrands, priceText } from "../cars";
import { fitsText, isBetween, priceBands } from "../content/carConditions";
import { bySeries, pageOf, trimOf } from "../content/carResults";
import { type Call, ok, type Routes } from "../types";

/** By `sortOrder`. */
const DIRECTIONS: Record<string, number> = { 0: 1, 1: -1 };

function search({
  brand,
  searchCode = "",
  carPriceStart,
  carPriceEnd,
  sortOrder,
  pageNumber,
  pageSize,
}: Call["body"]) {
  const direction = DIRECTIONS[String(sortOrder)] ?? 0;
  const found = offersOf("loan")
    .filter(({ model }) => !brand || model.brandName === brand)
    .filter(({ model }) => isBetween(model.price, Number(carPriceStart) || 0, Number(carPriceEnd) || 0))
    .filter(({ model }) => fitsText(model, model.price, String(searchCode)))
    .toSorted((one, other) => direction * (one.model.price - other.model.price));
  const series = bySeries(found);
  const result = pageOf(series, pageNumber, pageSize).rows.map(({ first: { id, model }, offers }) => ({
    carSetId: model.id,
    carSerialId: model.carSerialId,
    carBrandId: model.brandId,
    productId: id,
    carSerialName: model.carSerialName,
    imgUrl: model.imageUrl,
    displacement: [...new Set(offers.map((offer) => offer.model.engine))],
    refePrice: `${priceText(Math.min(...offers.map((offer) => offer.model.price)))}起`,
    carSetModels: offers.map((offer) => ({ name: trimOf(offer.model), officialPrice: offer.model.price })),
  }));
  return { result, total: series.length };
}

export const routes: Routes = {
  "POST /ncar-finance-mapp/index/result": ({ body }) => ok(search(body)),
  "POST /ncar-finance-mapp/index/option": () =>
    ok({
      carPrice: [{ value: "不限", from: 0, to: 0 }, ...priceBands].map(({ value, from, to }) => ({
        name: value,
        priceStart: from || "",
        priceEnd: to || "",
      })),
      carBrands: carBrands.map(({ id, name, logoUrl }) => ({ id, name, logoAddress: logoUrl })),
    }),
};
