/*
 * Asks the shop's search for one page of goods and reads what the answer means for the list. A
 * GoodsQuery and a page number go into searchGoods; isLastPage then judges the page it returned,
 * and promotionPriceOf picks a product's reduced price.
 */
import { type Amount, codeOf, currentCityName, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { listOf, type SentList } from "@network/read";

export interface GoodsListProduct {
  id: Id;
  skuId: Id;
  merchantId: Id;
  name?: string;
  displayName?: string;
  defaultImage?: string;
  /** Yuan. */
  ecPrice?: Amount;
  promotionItems?: SentList<{ adjustType: number; promotionPrice?: Amount }>;
}

export interface SearchProperties {
  brands?: SentList<{ id: Id; name: string }>;
}

export interface GoodsPage {
  products?: SentList<GoodsListProduct>;
  total?: number;
  searchProperties?: SearchProperties;
}

export interface GoodsFilter {
  brandIds: readonly Id[] | null;
  startOfPrice: number | null;
  endOfPrice: number | null;
}

export interface GoodsQuery extends GoodsFilter {
  code: string | undefined;
  keyword: string;
  merchantId: Id;
  /**
   * The direction of sorting by price, though a product's field of the same name holds an amount.
   */
  ecPrice: "ASC" | "DESC" | null;
}

export const NO_FILTER: GoodsFilter = { brandIds: null, startOfPrice: null, endOfPrice: null };

const PAGE_SIZE = 20;
const DIRECT_REDUCTION = 1;

/**
 * The query's other fields pass through under their own names. The keys written after the spread
 * would win over equal ones in it. An empty code or keyword is sent as null.
 */
export const searchGoods = ({ code, keyword, ...query }: GoodsQuery, page: number) =>
  HttpClient.ask<GoodsPage | undefined>(ApiEndpoints.SHOP_DETAIL_LIST, {
    ...query,
    code: code ? [code] : null,
    start: page,
    size: PAGE_SIZE,
    upsellTime: null,
    score: null,
    key: keyword || null,
    cityName: currentCityName || "广州市",
  });

/**
 * Pages count from 1: of 45 goods, page 2 reaches 40 and isn't the last, page 3 reaches 60 and is.
 * Without a total the comparison is with NaN, so the answer is false.
 */
export const isLastPage = ({ total }: GoodsPage, page: number): boolean => page * PAGE_SIZE >= Number(total);

/**
 * Where several direct reductions are listed, the last one counts; without one the result is
 * undefined.
 */
export const promotionPriceOf = ({ promotionItems }: GoodsListProduct): Amount =>
  listOf(promotionItems).findLast(({ adjustType }) => codeOf(adjustType) === DIRECT_REDUCTION)
    ?.promotionPrice;
