import { givenList } from "@globals";
import { textsOf } from "@network/read";
import type { ColorGroup, ColorValue, NewCarProduct, NewCarSku } from "./NewCarProduct";

type Colored = Pick<NewCarProduct, "specifications" | "skus">;

interface Sides<T> {
  exterior: T;
  interior: T;
}
export type ColorPair = Sides<ColorValue | undefined>;

/** Places in the two lists of colours; -1 for none. */
export interface ColorIndexes {
  exteriorColorIndex: number;
  interiorsColorIndex: number;
}

export const NO_STOCK = "暂无库存, 请选择其他颜色";

/** The two lists by their names, as the services send them in any order; by place only where neither is named. */
export function colorLists({ specifications }: Colored): Sides<ColorValue[]> {
  const groups = givenList(specifications);
  const named = ["车型颜色", "内饰颜色"].map((name) =>
    groups.find(({ attribute }) => attribute?.displayName === name),
  );
  const [exterior, interior] = named.some(Boolean) ? named : groups;
  return { exterior: valuesOf(exterior), interior: valuesOf(interior) };
}

/** A missing entry keeps its place, which is what a choice is known by. */
const valuesOf = (group: ColorGroup | undefined): ColorValue[] =>
  Array.isArray(group?.values) ? group.values.map((value) => value ?? {}) : [];

export function colorsAt(product: Colored, indexes: ColorIndexes): ColorPair {
  const { exterior, interior } = colorLists(product);
  return { exterior: exterior[indexes.exteriorColorIndex], interior: interior[indexes.interiorsColorIndex] };
}

const hasColor = (sku: NewCarSku, color: ColorValue | undefined): boolean =>
  color?.id === undefined || sku.specificationMap?.[String(color.attributeId)] === color.id;

/** The first SKU with what is chosen so far: a side without a choice matches every one. */
export const firstSkuWith = ({ skus }: Colored, { exterior, interior }: ColorPair): NewCarSku | undefined =>
  givenList(skus).find((sku) => hasColor(sku, exterior) && hasColor(sku, interior));

/** The SKU of a whole pair; none while a side is not chosen. */
export function skuAt(product: Colored, indexes: ColorIndexes): NewCarSku | undefined {
  const pair = colorsAt(product, indexes);
  const whole = pair.exterior?.id !== undefined && pair.interior?.id !== undefined;
  return whole ? firstSkuWith(product, pair) : undefined;
}

/** The car in a SKU's own paint. The merchant's pictures, even none, go before the maker's. */
export const picturesOfSku = (sku: NewCarSku | undefined): string[] =>
  givenList(sku?.merchantImgList ?? sku?.imageList).flatMap(({ url }) => url || []);

/** The car in the chosen paint; where that has no picture, the product's first. */
export const pictureAt = (product: NewCarProduct, indexes: ColorIndexes): string | undefined =>
  picturesOfSku(skuAt(product, indexes))[0] ?? textsOf(product.images)[0];

/** Where a SKU's own colours stand. */
export function indexesOfSku(product: Colored, sku: NewCarSku | undefined): ColorIndexes {
  const { exterior, interior } = colorLists(product);
  const isOwn = (color: ColorValue) => sku !== undefined && color.id !== undefined && hasColor(sku, color);
  return { exteriorColorIndex: exterior.findIndex(isOwn), interiorsColorIndex: interior.findIndex(isOwn) };
}
