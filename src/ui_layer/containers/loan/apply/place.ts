// Where an applicant lives. An id goes only with its own name, and is "" until it is known.
import { findSupportCityFromSupportList, supportCityes } from "@app/services/city/cities";
import { DEFAULT_PROVINCE, type RegionCity, type RegionProvince } from "@components/city/regions";
import { currentCityName, defaultCityInfo, givenId, givenText, type Id, UserLocation } from "@globals";
import type { SavedLoanApplicant } from "./applicant";

export interface LoanPlace {
  currentCity: string;
  currentCityId: Id;
  currentProvince: string;
  currentProvinceId: Id;
}

/**
 * Looks up ids for two bare names. A city is sought in the default city and then among the
 * supported ones, if that list is there; a province has an id only if it is the default one.
 * Whatever is not found gets "".
 */
function named(currentCity: string, currentProvince: string): LoanPlace {
  const city =
    currentCity === defaultCityInfo.name
      ? defaultCityInfo
      : supportCityes && findSupportCityFromSupportList(currentCity, supportCityes);
  const currentProvinceId = currentProvince === DEFAULT_PROVINCE.name ? DEFAULT_PROVINCE.id : "";
  return { currentCity, currentCityId: city?.id ?? "", currentProvince, currentProvinceId };
}

/**
 * A function, so that the current city and location are read afresh at each call.
 */
export const appPlace = (): LoanPlace =>
  named(currentCityName || "", UserLocation.addressDetail?.province || DEFAULT_PROVINCE.name);

/** What the record lacks is the app's. */
export function placeOfRecord(record: SavedLoanApplicant): LoanPlace {
  const [city, province] = [givenText(record.cityName), givenText(record.provinceName)];
  const app = appPlace();
  const place = named(city || app.currentCity, province || app.currentProvince);
  // A stored id counts only if its name is stored too. A record with a `cityId` but no `cityName`
  // takes the app's city, and the stored id would then belong to another place.
  return {
    ...place,
    currentCityId: (city && givenId(record.cityId)) || place.currentCityId,
    currentProvinceId: (province && givenId(record.provinceId)) || place.currentProvinceId,
  };
}

export const placeIn = (province: RegionCity, city: RegionCity): LoanPlace => ({
  currentCity: city.name,
  currentCityId: city.id,
  currentProvince: province.name,
  currentProvinceId: province.id,
});

/** The place as the service's lists know its city, where they do. Two provinces may have one of that name. */
export function listed(place: LoanPlace, provinces: readonly RegionProvince[]): LoanPlace {
  // Collects the city of that name from each province that has one, with the ids from the lists.
  const found = provinces.flatMap((province) =>
    province.children.filter(({ name }) => name === place.currentCity).map((city) => placeIn(province, city)),
  );
  // The same province wins, then the first one found, so the result may lie in another province
  // than `place` did. An unlisted city comes back unchanged.
  return found.find(({ currentProvince }) => currentProvince === place.currentProvince) ?? found[0] ?? place;
}

/**
 * The names under which the application and the saved record carry a place.
 */
export const fieldsOf = (place: LoanPlace) => ({
  cityName: place.currentCity,
  provinceName: place.currentProvince,
  cityId: place.currentCityId,
  provinceId: place.currentProvinceId,
});
