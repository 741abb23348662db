import { isRecord } from "@globals";
import { ActionTypes } from "../ActionTypes";
import { type Sent, slice } from "./slice";

export interface CarBrand {
  id: number;
  name?: string;
  logoUrl?: string;
}

/** Brands by initial. The hot brands stand in rows. */
export type BrandIndex = Readonly<Record<string, readonly (CarBrand | readonly CarBrand[])[]>>;

interface SelectBrandState {
  loading: boolean;
  /** The kind of brand list that the picker asked for. */
  displayType?: string | boolean | undefined;
  /** An empty list: none are loaded. */
  brands: BrandIndex | readonly never[];
  searchBrands: readonly CarBrand[] | undefined;
}

const HOT = "热门品牌";
const ROW = 5;
const initial: SelectBrandState = { loading: false, displayType: false, brands: [], searchBrands: [] };

/** The brand index of the car picker. */
export const selectbrand = slice(initial, {
  [ActionTypes.MYCAR_BRAND_LIST_CLEAR]: (state, { displayType }: { displayType?: string }) =>
    state.displayType === displayType ? undefined : { brands: [] },
  [ActionTypes.MYCAR_BRAND_LIST_FETCH]: (_, { displayType }: { displayType?: string }) => ({
    loading: true,
    displayType,
  }),
  /** A late answer for another kind of list must not be kept as this one. */
  [ActionTypes.MYCAR_BRAND_LIST_SUCC]: (
    state,
    { response, displayType }: Sent<BrandIndex> & { displayType?: string },
  ) =>
    displayType === state.displayType
      ? { loading: false, brands: response.data ? brandIndexOf(response.data) : [] }
      : undefined,
  [ActionTypes.MYCAR_BRAND_LIST_FAIURE]: () => ({ loading: false }),
  [ActionTypes.MYCAR_BRAND_LIST_SEARCH]: ({ brands }, { keyWord }: { keyWord: string }) => {
    const wanted = keyWord.trim();
    return wanted ? { searchBrands: search(brands, wanted) } : undefined;
  },
});

type Brands = SelectBrandState["brands"];
export const isBrand = (entry: CarBrand | readonly CarBrand[]): entry is CarBrand => !Array.isArray(entry);

/** One group of the index, such as the brands under "A"; nothing when there is no such group. */
export const brandGroup = (brands: Brands, name: string) =>
  Object.entries(brands).find(([group]) => group === name)?.[1];

/** The groups of an answer that really hold brands. */
export function brandIndexOf(sent: BrandIndex | undefined): BrandIndex {
  const groups = Object.entries(isRecord(sent) ? sent : {})
    .filter(([, group]) => Array.isArray(group))
    .map(([name, group]) => [name, group.filter((entry) => isRecord(entry) || Array.isArray(entry))]);
  return withHotRows(Object.fromEntries(groups));
}

/** The service sends the hot brands as one list within the list. */
function withHotRows(index: BrandIndex): BrandIndex {
  const hot = index[HOT]?.[0];
  if (!hot || isBrand(hot) || hot.length === 0) return index;
  const rows = Array.from({ length: Math.ceil(hot.length / ROW) }, (_, row) =>
    hot.slice(row * ROW, (row + 1) * ROW),
  );
  return { ...index, [HOT]: rows };
}

function search(brands: Brands, wanted: string): CarBrand[] | undefined {
  if (/^[a-z]$/i.test(wanted)) return brandGroup(brands, wanted.toUpperCase())?.filter(isBrand);
  return Object.values(brands).flatMap((group) =>
    group.filter(isBrand).filter(({ name }) => name?.includes(wanted)),
  );
}
