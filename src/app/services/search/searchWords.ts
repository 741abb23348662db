import { currentCityName, givenList, givenText, type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isDone, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";

export interface Suggestion {
  id: number | string;
  name: string;
}

export const TAGS_AT_ONCE = 20;

/** What a search is about: blanks between Chinese characters mean nothing. */
export const withoutBlanks = (text: string): string => text.replace(/\s/g, "");

/** What others search for: 1 new cars, 2 car-life goods. A list counts whatever its answer's code. */
export async function hotKeywords(searchType: Id): Promise<string[]> {
  const address = addressOf(ApiEndpoints.HOT_SEARCH_KEY, { searchType, cityName: currentCityName });
  const answer = await HttpClient.get<SentList<{ text?: string }>>(address);
  const entries = Array.isArray(answer.data) ? answer.data : listOf(dataOf(answer));
  return [...new Set(entries.filter(isRecord).flatMap(({ text }) => givenText(text) || []))];
}

/** The car series that a keyword may mean; undefined when they can't be had. */
export async function carSeriesFor(keyword: string): Promise<readonly Suggestion[] | undefined> {
  const answer = await HttpClient.get<SentList<Suggestion>>(ApiEndpoints.SELECTCAR_SEARCH, { keyword });
  return isSuccess(answer) ? givenList(answer.data) : undefined;
}

/** The first tags of articles that a text may mean. */
export const articleTagsFor = async (text: string): Promise<readonly Suggestion[]> =>
  (await articleTagsPage(text, 1)) ?? [];

/** One page of them; undefined when it can't be had. */
export async function articleTagsPage(tagsName: string, pageNo: number): Promise<Suggestion[] | undefined> {
  const answer = await HttpClient.get<{ data?: SentList<{ id?: number; tagName: string }> } | undefined>(
    ApiEndpoints.QUERY_TAG_NAME,
    { tagsName, pageNo, pageSize: TAGS_AT_ONCE },
  );
  if (!isDone(answer)) return undefined;
  return givenList(answer.data?.data).map(({ id, tagName }) => ({ id: id ?? tagName, name: tagName }));
}
