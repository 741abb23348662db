import { currentCityName, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";

export interface Suggestion {
  id: number | string;
  name: string;
}

type List<T> = readonly T[] | null | undefined;
const TAGS_AT_ONCE = 20;

const rowsOf = <T>(rows: List<T>): readonly T[] => (Array.isArray(rows) ? rows.filter(Boolean) : []);
const listOf = <T>(answer: ApiEnvelope<List<T>>): readonly T[] =>
  isSuccess(answer) ? rowsOf(answer.data) : [];

/** What a search is about: blanks between Chinese characters mean nothing. */
export const withoutBlanks = (text: string): string => text.replace(/\s/g, "");

/** What others search for: 1 new cars, 2 car-life goods. Nothing when it can't be had. */
export async function hotKeywords(searchType: Id): Promise<string[]> {
  const address = addressOf(ApiEndpoints.HOT_SEARCH_KEY, { searchType, cityName: currentCityName });
  const entries = listOf(await HttpClient.get<List<{ text?: string }>>(address));
  return [...new Set(entries.flatMap(({ text }) => text || []))];
}

/** The car series that a keyword may mean; undefined when they can't be had. */
export async function carSeriesFor(keyword: string): Promise<readonly Suggestion[] | undefined> {
  const answer = await HttpClient.get<List<Suggestion>>(ApiEndpoints.SELECTCAR_SEARCH, { keyword });
  return isSuccess(answer) ? listOf(answer) : undefined;
}

/** The tags of articles that a text may mean. */
export async function articleTagsFor(tagsName: string): Promise<readonly Suggestion[]> {
  const answer = await HttpClient.get<{ data?: List<{ id: number; tagName: string }> } | null>(
    ApiEndpoints.QUERY_TAG_NAME,
    { tagsName, pageNo: 1, pageSize: TAGS_AT_ONCE },
  );
  const tags = isSuccess(answer) ? rowsOf(answer.data?.data) : [];
  return tags.map(({ id, tagName }) => ({ id, name: tagName }));
}
