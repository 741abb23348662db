import { currentCityName, givenList, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import type { PickupStore } from "@store/slices/fourShop";

export interface PickupCity {
  id: number;
  name: string;
}

export interface PickupProvince extends PickupCity {
  children?: SentList<PickupCity>;
}

/** Where a car can be picked up, in display order. */
export type ProvinceCityList = SentList<PickupProvince>;

export interface Place {
  currentProvince: string;
  currentCity: string;
  currentCityId: number;
}

/** In place of a city's id: none has been chosen. */
export const NO_CITY = -1;

export const provincesOf = (list: ProvinceCityList) =>
  givenList(list).map((province) => ({ ...province, children: givenList(province.children) }));

/** Every city with its province, in the list's order. */
export const placesOf = (list: ProvinceCityList): Place[] =>
  provincesOf(list).flatMap(({ name, children }) =>
    children.map((city) => ({ currentProvince: name, currentCity: city.name, currentCityId: city.id })),
  );

/** The first city of the first province, if that has any. */
export const firstPlace = (list: ProvinceCityList): Place | undefined =>
  placesOf(givenList(list).slice(0, 1))[0];

/** The city that was chosen before, or for `NO_CITY` the app's own; else the first. */
export function defaultPlace(list: ProvinceCityList, cityId: number | undefined): Place | undefined {
  const isWanted = ({ currentCity, currentCityId }: Place) =>
    currentCity && (cityId === NO_CITY ? currentCity === currentCityName : currentCityId === cityId);
  return placesOf(list).find(isWanted) ?? firstPlace(list);
}

/** Where a seller hands over the cars of a brand. */
export const askForCities = (merchantId: Id, brandId: Id | undefined): Promise<PickupProvince[]> =>
  HttpClient.get<ProvinceCityList>(addressOf(ApiEndpoints.GETCITYLIST, merchantId, { brandId }))
    .then(dataOf)
    .then(listOf);

export const askForStores = getList<PickupStore>;
