/*
 * Turns regions and the phone's position into the `LeadPlace` of a form, and asks for the dealers
 * near that position. `DEFAULT_PLACE` fills whatever the phone can't tell.
 */
import { DEFAULT_PROVINCE, type RegionCity } from "@components/city/regions";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import type { LeadPlace } from "@components/lead/enquiry";
import { defaultCityInfo, type Id, UserLocation } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";

export const DEFAULT_PLACE: LeadPlace = {
  provinceId: DEFAULT_PROVINCE.id,
  provinceName: DEFAULT_PROVINCE.name,
  cityId: defaultCityInfo.id,
  cityName: defaultCityInfo.name,
};

/** The phone knows the names of its place, not the ids. */
export const locatedPlace = (): LeadPlace => ({
  ...DEFAULT_PLACE,
  provinceName: UserLocation.addressDetail?.province || DEFAULT_PLACE.provinceName,
  cityName: UserLocation.addressDetail?.city || DEFAULT_PLACE.cityName,
});

/**
 * Takes the ids from the region list, so name and id surely belong together, unlike in
 * `locatedPlace`.
 */
export const placeOf = (city: RegionCity, province: RegionCity): LeadPlace => ({
  provinceId: province.id,
  provinceName: province.name,
  cityId: city.id,
  cityName: city.name,
});

/** Those who offer test drives, the nearest first. */
export function askForDriveDealers(query: { cityId: Id; brandId: Id }): Promise<AgencyInfo[]> {
  // Read at each call, so a position found meanwhile counts; city and brand still come from the
  // caller.
  const { longitude, latitude } = UserLocation;
  return getList<AgencyInfo>(ApiEndpoints.TESTDRIVEMERCHANT, {
    ...query,
    longitude,
    latitude,
  });
}
