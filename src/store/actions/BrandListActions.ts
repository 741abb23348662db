import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { ActionOf, AppState } from "../rootReducer";
import { type BrandIndex, brandGroup } from "../slices/selectbrand";

const types = [
  ActionTypes.MYCAR_BRAND_LIST_FETCH,
  ActionTypes.MYCAR_BRAND_LIST_SUCC,
  ActionTypes.MYCAR_BRAND_LIST_FAIURE,
] as const;

/** The service always has brands under "A", so without them the index was not loaded. */
const isLoaded = ({ brands }: AppState["selectbrand"]): boolean => Boolean(brandGroup(brands, "A")?.length);

/** Empties the brand index unless it is of this kind. */
export const clearBrand = (displayType: string): ActionOf<"MYCAR_BRAND_LIST_CLEAR"> => ({
  type: ActionTypes.MYCAR_BRAND_LIST_CLEAR,
  displayType,
});

/** Loads the brands that a caller of the picker offers, unless they are there. */
export const fetchMyCarBrand = (query: { displayType: string }): CallApiAction<BrandIndex> => ({
  types,
  payload: { displayType: query.displayType },
  callAPI: () => HttpClient.get(ApiEndpoints.MYCAR_SELECT_BRAND, query),
  beforeCallAPI: ({ selectbrand }) => !isLoaded(selectbrand) || selectbrand.displayType !== query.displayType,
});

export const searchMyCarBrand = (keyWord: string): ActionOf<"MYCAR_BRAND_LIST_SEARCH"> => ({
  type: ActionTypes.MYCAR_BRAND_LIST_SEARCH,
  keyWord,
});

/** The brands that a year card can be had for. @public */
export const fetchAnnualCarBrand = (query: object): CallApiAction<BrandIndex> => ({
  types,
  callAPI: () => HttpClient.get(ApiEndpoints.CARDCHANGCAR, query),
  beforeCallAPI: ({ selectbrand }) => !isLoaded(selectbrand),
});
