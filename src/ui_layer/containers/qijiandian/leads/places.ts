import type { AgencyInfo } from "@components/lead/AgencyInfo";
import type { LeadPlace } from "@components/lead/enquiry";
import { defaultCityInfo, type Id, UserLocation } from "@globals";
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

export const DEFAULT_PLACE: LeadPlace = {
  provinceId: 27845,
  provinceName: "广东省",
  cityId: defaultCityInfo.id,
  cityName: defaultCityInfo.name,
};

/** The phone knows the names of its place, not the ids. */
export const locatedPlace = (): LeadPlace => ({
  ...DEFAULT_PLACE,
  provinceName: UserLocation.addressDetail?.province || DEFAULT_PLACE.provinceName,
  cityName: UserLocation.addressDetail?.city || DEFAULT_PLACE.cityName,
});

export const placeOf = (city: RegionCity, province: RegionCity): LeadPlace => ({
  provinceId: province.id,
  provinceName: province.name,
  cityId: city.id,
  cityName: city.name,
});

export const askForProvinces = (): Promise<RegionCity[]> =>
  HttpClient.get<SentList<RegionCity>>(ApiEndpoints.INQUIRYPROVINCE).then(dataOf).then(listOf);

export const askForCities = (provinceId: Id): Promise<RegionCity[]> =>
  HttpClient.get<SentList<RegionCity>>(ApiEndpoints.INQUIRYCITYS, { provinceId }).then(dataOf).then(listOf);

/** Those who offer test drives, the nearest first. */
export function askForDriveDealers(query: { cityId: Id; brandId: Id }): Promise<AgencyInfo[]> {
  const { longitude, latitude } = UserLocation;
  return HttpClient.get<SentList<AgencyInfo>>(ApiEndpoints.TESTDRIVEMERCHANT, {
    ...query,
    longitude,
    latitude,
  })
    .then(dataOf)
    .then(listOf);
}
