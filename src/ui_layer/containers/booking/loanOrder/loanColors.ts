/*
 * Turns the colours of a car on a loan from the service's lists of maps into the groups that the
 * shared colour code reads, and links them to goods ids. A pair of indexes is resolved to two
 * colours, and the first model whose map holds both gives the id. The way back finds a model's
 * colours in the two lists.
 */
import { colorLists, colorsAt } from "@components/buyOptions/colors";
import type { ColorGroup, ColorValue } from "@components/buyOptions/NewCarProduct";
import { givenList, type Id, sameId } from "@globals";
import type { SentList } from "@network/read";

type ColorMap = Readonly<Record<string, ColorValue | undefined>>;

/** A pair of colours that is sold. */
export interface ColorModel {
  goodsSkuId?: Id;
  specificationMap?: ColorMap;
}

/** The colours that the car of a loan can be had in. */
export interface LoanColorData {
  outer?: SentList<ColorMap>;
  inner?: SentList<ColorMap>;
  colorModels?: SentList<ColorModel>;
}

export type IndexPair = readonly [exterior: number, interior: number];

const valuesOf = (map: ColorMap | undefined): ColorValue[] => givenList(Object.values(map ?? {}));

/**
 * The maps are flattened in their order: one map of two colours and one of a single colour give
 * one list of three.
 */
const groupOf = (displayName: string, maps: SentList<ColorMap>): ColorGroup => ({
  attribute: { displayName },
  values: givenList(maps).flatMap(valuesOf),
});

/** In the form that all other ways to buy have their colours in. */
export const groupsOf = (colors: LoanColorData) => ({
  specifications: [groupOf("内饰颜色", colors.inner), groupOf("车型颜色", colors.outer)],
});

export const pairAt = (colors: LoanColorData, [exteriorColorIndex, interiorsColorIndex]: IndexPair) =>
  colorsAt(groupsOf(colors), { exteriorColorIndex, interiorsColorIndex });

/**
 * Compares ids only: the keys of the map and the names of the colours play no part.
 */
const combines = ({ specificationMap }: ColorModel, color: ColorValue | undefined): boolean =>
  valuesOf(specificationMap).some(({ id }) => sameId(color?.id, id));

export function skuOfPair(colors: LoanColorData, indexes: IndexPair): Id | undefined {
  const { exterior, interior } = pairAt(colors, indexes);
  const models = givenList(colors.colorModels);
  // For the colours 1 and 12, a model holding 1 and 11 is passed over and one holding 1 and 12 is
  // taken. A match without a goodsSkuId gives undefined, as no match does.
  return models.find((model) => combines(model, exterior) && combines(model, interior))?.goodsSkuId;
}

/** Where a model's own colours stand; nothing where the lists lack one. */
export function pairOfModel(colors: LoanColorData, model: ColorModel): IndexPair | undefined {
  const { exterior, interior } = colorLists(groupsOf(colors));
  const placeIn = (list: ColorValue[]) => list.findIndex((color) => combines(model, color));
  const pair = [placeIn(exterior), placeIn(interior)] as const;
  // findIndex gives -1 for a colour that is not listed: [2, -1] ends as undefined, while [2, 0] is
  // returned.
  return pair.includes(-1) ? undefined : pair;
}

export function pairText(colors: LoanColorData = {}, indexes?: IndexPair): string {
  const { exterior, interior } = indexes ? pairAt(colors, indexes) : {};
  return `外观颜色:${exterior?.displayName ?? ""} 内饰颜色:${interior?.displayName ?? ""}`;
}
