// Offers, their colours, cities and stores as the app is told them, whatever the way to buy.

import { paintOf } from "../../pictures";
import type { City } from "../places/cities";
import type { Dealer } from "../places/dealers";
import { INTERIORS, PAINT_NAMES } from "./cars";
import type { CarSku, Offer } from "./offers";

const EXTERIOR = { id: 11, name: "exterior_color", displayName: "车型颜色" };
const INTERIOR = { id: 12, name: "interior_color", displayName: "内饰颜色" };
/**
 * One entry for each place in `INTERIORS`: `interiorOf` looks the value up by place, so both lists
 * must keep the same order. The second entry is a single value that holds two colours.
 */
const UPHOLSTERY = ["#22252b", "#d9c3a0/#a9794b"];

function exteriorOf({ exterior, paint }: CarSku) {
  // The id is 1101 plus the place of the paint among the keys of `PAINT_NAMES`, so the third key
  // gives 1103. Moving keys there changes the ids.
  const id = 1101 + Object.keys(PAINT_NAMES).indexOf(paint);
  const value = paint === "white" ? "#FFFFFF" : paintOf(paint);
  return { id, attributeId: EXTERIOR.id, value, displayName: exterior };
}

function interiorOf({ interior }: CarSku) {
  const place = INTERIORS.indexOf(interior);
  return { id: 1201 + place, attributeId: INTERIOR.id, value: UPHOLSTERY[place], displayName: interior };
}

/**
 * Two SKUs that share a colour give one value. A Map keeps an id where it first appeared, so ids
 * 1102, 1101, 1102 come out as 1102, 1101, in the order of the SKUs.
 */
const distinct = <T extends { id: number }>(all: T[]): T[] => [
  ...new Map(all.map((one) => [one.id, one])).values(),
];

/**
 * `specificationMap` ties the SKU to its colours by attribute id, 11 and 12. The value ids come
 * from the same functions that fill the lists in `colorsOf`, so the two match.
 */
export const skuRecordOf = (sku: CarSku) => ({
  id: sku.id,
  goodsSkuId: sku.id,
  name: sku.name,
  stock: sku.stock,
  specificationMap: { [EXTERIOR.id]: exteriorOf(sku).id, [INTERIOR.id]: interiorOf(sku).id },
  imageList: [{ url: sku.image }],
});

export const colorsOf = ({ skus }: Offer) => ({
  specifications: [
    { attribute: EXTERIOR, values: distinct(skus.map(exteriorOf)) },
    { attribute: INTERIOR, values: distinct(skus.map(interiorOf)) },
  ],
  skus: skus.map(skuRecordOf),
});

/** Provinces in the order of their first cities. */
export const provincesOf = (cities: readonly City[]) =>
  [...new Set(cities.map(({ province }) => province))].map((name, place) => ({
    id: place + 1,
    name,
    children: cities.filter(({ province }) => province === name).map(({ id, name }) => ({ id, name })),
  }));

export const storeRecordOf = ({ id, name, city, countyId, address, phone }: Dealer) => ({
  id,
  name,
  address: { cityId: city.id, countyId, address: city.name + address },
  basic: { contactPhone: phone },
});
