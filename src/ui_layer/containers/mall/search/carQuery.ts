/*
 * Turns the parameters that a search screen opens with into a first query, and a query into a
 * request for one page of new cars. `firstQuery` settles which of the competing parameters count,
 * and `searchCars` sends only conditions that hold something. The loan search shares the types,
 * but reads other fields of the same `CarQuery`.
 */
import type { SortOption } from "@components/filters/SortOptionList";
import { floorPrice, type NewCarSearchRow, type SalesModel, waysToBuy } from "@components/newCar/salesModels";
import { brandAndLevelIn, type NewCarSearchConditions } from "@components/newCar/searchConditions";
import { type Amount, amountOf, givenId, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

export interface SearchCarListParams {
  /** The entry of the strip of ways to buy; 6 lists cars to buy on a loan. */
  selecrSeverItemIndex?: number | string | null;
  searchTitleStr?: string | null;
  carSerialId?: Id | null | undefined;
  /** Brand and level, as the filter panel writes them. */
  CarTypeStr?: string | null;
  /** Yuan. They count only together. */
  leasrPrice?: Amount;
  maxPrice?: Amount;
  /** A price band and a level. Beside a series they don't count. */
  priceId?: Id | undefined;
  levelId?: Id | undefined;
  from?: string | null;
}

/** The loan service tells a band by its bounds. */
export interface PriceBand extends SortOption {
  priceStart?: Amount;
  priceEnd?: Amount;
}

export interface SearchMenus extends NewCarSearchConditions {
  price: readonly PriceBand[];
}

export interface CarQuery {
  salesModel: SalesModel;
  text: string;
  serailIds: Id;
  brandIds: string;
  /** The loan service knows brands by name. */
  brandName: string;
  levelIds: Id;
  price: Omit<PriceBand, "value">;
  sortType: Id;
  /**
   * The place of the order in its menu. The loan search looks its order up by it, while
   * `searchCars` sends `sortType`.
   */
  sortPlace: number;
}

export interface ResultPage<Row = NewCarSearchRow> {
  list?: SentList<Row>;
  totalPage?: number;
}

export const PAGE_SIZE = 10;
const LOAN_MODE = 6;

export const stripIndexOf = ({ selecrSeverItemIndex }: SearchCarListParams) => amountOf(selecrSeverItemIndex);
export const isLoanSearch = (params: SearchCarListParams) => stripIndexOf(params) === LOAN_MODE;

function priceRangeOf({ leasrPrice, maxPrice }: SearchCarListParams): string | undefined {
  // A price that isn't given becomes -1 and an unreadable one NaN; both fail the test below, and
  // no range results. 99999.6 and 150000 give "100000_150000".
  const bounds = [leasrPrice, maxPrice].map((price) => Math.round(Number(givenId(price) ?? -1)));
  return bounds.every((bound) => bound >= 0) ? bounds.join("_") : undefined;
}

export function firstQuery(params: SearchCarListParams): CarQuery {
  const serailIds = givenId(params.carSerialId) ?? "";
  // A series empties both shortcuts. A price range and a level from `CarTypeStr` still count
  // beside it.
  const shortcut = (id: unknown) => (serailIds ? "" : (givenId(id) ?? ""));
  const filter = brandAndLevelIn(givenText(params.CarTypeStr));
  // No strip index counts as 0, and an index without an entry falls back to `floorPrice`.
  // `levelIds` uses `||`, so an empty level in the filter also gives way to the shortcut.
  return {
    salesModel: (waysToBuy[stripIndexOf(params) ?? 0] ?? floorPrice).code,
    text: givenText(params.searchTitleStr) ?? "",
    serailIds,
    brandIds: filter?.brandIds ?? "",
    brandName: "",
    levelIds: filter?.levelIds || shortcut(params.levelId),
    price: { id: priceRangeOf(params) ?? shortcut(params.priceId) },
    sortType: 1,
    sortPlace: 0,
  };
}

export function searchCars(query: CarQuery, pageNumber: number) {
  const { text, brandIds, levelIds, serailIds, price, salesModel, sortType } = query;
  // A series outranks the words: beside `serailIds` the search text goes empty, and the filter
  // below drops it.
  const conditions = {
    searchCond: serailIds ? "" : text,
    brandIds,
    levelIds,
    serailIds,
    price: price.id,
    salesModel,
    pageNumber,
    pageSize: PAGE_SIZE,
    sortType,
  };
  // Leaves out each falsy value, which means 0 as well as "" and undefined, so an id of 0 is not
  // sent.
  const given = Object.entries(conditions).filter(([, value]) => value);
  return HttpClient.get<ResultPage>(ApiEndpoints.NEW_CHACK_CAR_LIST, Object.fromEntries(given));
}
