// All provinces and their cities, whether or not business is open there.

import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";

export interface RegionCity {
  id: Id;
  name: string;
}

export interface RegionProvince extends RegionCity {
  children: readonly RegionCity[];
}

/** That of the default city. */
export const DEFAULT_PROVINCE = { id: 27845, name: "广东省" } as const;

export const askForProvinces = () => getList<RegionCity>(ApiEndpoints.INQUIRYPROVINCE);

export const askForCities = (provinceId: Id) =>
  getList<RegionCity>(ApiEndpoints.INQUIRYCITYS, { provinceId });
