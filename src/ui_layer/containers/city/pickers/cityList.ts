import { cityRobot } from "@app/services/city/CityRobot";
import { type CityRecord, cityGroupOf, type SupportCityList, supportCityes } from "@app/services/city/cities";
import type { PickerCities } from "@components/city/CityPicker";
import { LoadFailure, type Reading } from "@platform/Load";

/** The list that the app holds stands in until the newest one is there. */
export const readCityList: Reading<SupportCityList> = async (preview) => {
  if (supportCityes) preview(supportCityes);
  const list = await cityRobot.loadCacheSupportCitys();
  if (!list) throw new LoadFailure();
  return list;
};

/** 1: cities with new-car business; 2: with car-life business; 3: those of them in `ids`. */
export function citiesFor(
  list: SupportCityList | undefined,
  cityType: number | undefined,
  ids: unknown,
): PickerCities {
  const allowed: readonly unknown[] = Array.isArray(ids) ? ids : [];
  const wanted = (city: CityRecord): boolean => {
    if (cityType === 2) return Boolean(city.isCarLife);
    if (cityType === 3) return Boolean(city.isCarLife) && allowed.includes(city.id);
    return Boolean(city.isNewCar);
  };
  const { hotCity, cities } = cityGroupOf(list);
  return {
    hot: hotCity.filter(wanted),
    sections: Object.entries(cities)
      .map(([key, items]) => ({ key, items: items.filter(wanted) }))
      .filter(({ items }) => items.length > 0),
  };
}
