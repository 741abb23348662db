import type { SortOption } from "@components/filters/SortOptionList";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf } from "@network/read";

/** A brand has a `name` and a logo, a level a `value` and two icons, any other option a `value`. */
export interface FilterOption {
  id: Id;
  name?: string;
  value?: string;
  logoUrl?: string;
  imgUrl?: string;
  onImgUrl?: string;
}

export interface FilterSection {
  id: string;
  name: string;
  data: readonly FilterOption[];
}

export const BRAND_SECTION = "brandId";
export const LEVEL_SECTION = "levelIds";

export interface NewCarSearchConditions {
  orderBy: readonly SortOption[];
  price: readonly SortOption[];
  searchFiltrate: readonly FilterSection[];
}

export async function askForConditions(): Promise<NewCarSearchConditions> {
  const sent = await getRecord<Partial<NewCarSearchConditions>>(ApiEndpoints.NEW_CAR_SEARCH);
  const { orderBy, price, searchFiltrate } = sent;
  if (!orderBy || !price || !searchFiltrate) throw new Error("The search conditions are incomplete.");
  return {
    orderBy: listOf(orderBy),
    price: listOf(price),
    searchFiltrate: sectionsIn(searchFiltrate),
  };
}

/** The conditions of a search, for a screen that has only the filter panel. */
export async function askForSections(): Promise<FilterSection[]> {
  const answer = await HttpClient.get<Partial<NewCarSearchConditions> | undefined>(
    ApiEndpoints.NEW_CAR_SEARCH,
  );
  return sectionsIn(dataOf(answer)?.searchFiltrate);
}

const sectionsIn = (sent: readonly FilterSection[] | undefined): FilterSection[] =>
  listOf(sent).map((section) => ({ ...section, data: listOf(section.data) }));

/** "&brandIds=3&levelIds=": a pair for each section, chosen or not. */
export const conditionText = (sections: readonly FilterSection[], choices: readonly number[]): string =>
  sections
    .map(
      ({ id, data }, place) =>
        `&${id === BRAND_SECTION ? "brandIds" : id}=${data[choices[place] ?? -1]?.id ?? ""}`,
    )
    .join("");

/** The brand comes first in such a text and the level second. A shorter one says nothing. */
export function brandAndLevelIn(text = ""): { brandIds: string; levelIds: string } | undefined {
  const [, brand, level] = text.split("&");
  if (brand === undefined || level === undefined) return undefined;
  return { brandIds: brand.replace("brandIds=", ""), levelIds: level.replace("levelIds=", "") };
}
