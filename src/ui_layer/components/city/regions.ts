// All provinces and their cities, whether or not business is open there.
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";

export interface RegionCity {
  id: Id;
  name: string;
}

export interface RegionProvince extends RegionCity {
  children: readonly RegionCity[];
}

/** That of the default city. */
export const DEFAULT_PROVINCE = { id: 27845, name: "广东省" } as const;

export const askForProvinces = (): Promise<RegionCity[]> =>
  HttpClient.get<SentList<RegionCity>>(ApiEndpoints.INQUIRYPROVINCE).then(dataOf).then(listOf);

export const askForCities = (provinceId: Id): Promise<RegionCity[]> =>
  HttpClient.get<SentList<RegionCity>>(ApiEndpoints.INQUIRYCITYS, { provinceId }).then(dataOf).then(listOf);
