/*
 * Asks the service for the cities with dealers, and reshapes the answer into the hot list and
 * lettered sections that a CityPicker draws. A lookup by name serves callers that know a city only
 * by what it is called.
 */
import type { CityRecord } from "@app/services/city/cities";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import type { PickerCities } from "./CityPicker";

export type DealerCity = CityRecord;

interface DealerCityList {
  /** By initial letter, in the order of display. */
  cities?: Record<string, SentList<DealerCity>>;
  hotCity?: SentList<DealerCity>;
}

/** The cities in which a brand has dealers; without a brand, those of all brands. */
export async function askForDealerCities(brandId: Id | undefined): Promise<PickerCities> {
  const address = addressOf(ApiEndpoints.AGENCY_SHOP_CITY_LIST, "getCityList");
  const sent = dataOf(await HttpClient.get<DealerCityList | undefined>(address, { brandId }));
  // An answer without cities gives no sections, which AgencyCitySelector treats like a failed
  // request.
  const letters = Object.entries(recordOf(sent?.cities ?? {}));
  return {
    hot: listOf(sent?.hotCity),
    sections: letters.map(([key, cities]) => ({ key, items: listOf(cities) })),
  };
}

/**
 * The whole name must be equal: 深圳 doesn't find 深圳市. The first match in section order is taken.
 */
export const dealerCityNamed = ({ sections }: PickerCities, name: string): DealerCity | undefined =>
  sections.flatMap(({ items }) => items).find((city) => city.name === name);
