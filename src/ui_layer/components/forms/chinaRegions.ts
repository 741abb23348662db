import { areaList } from "@vant/area-data";
import type { Region } from "./RegionPicker";

const [provinces, cities, counties] = [
  Object.entries(areaList.province_list),
  Object.entries(areaList.city_list),
  Object.entries(areaList.county_list),
];

/** A code begins with two digits for its province and two for its city. */
const within = (names: [id: string, name: string][], start: string): Region[] =>
  names.filter(([id]) => id.startsWith(start)).map(([id, name]) => ({ id, name }));

function province(id: string, name: string): Region {
  const start = id.slice(0, 2);
  // A municipality is its own one city, as the geocoder has it: 北京, 北京市, 朝阳区.
  if (name.endsWith("市")) {
    const city = { id: `${start}0100`, name, children: within(counties, start) };
    return { id, name: name.slice(0, -1), children: [city] };
  }
  const withCounties = (city: Region) => ({ ...city, children: within(counties, `${city.id}`.slice(0, 4)) });
  return { id, name, children: within(cities, start).map(withCounties) };
}

export const chinaRegions: readonly Region[] = provinces.map(([id, name]) => province(id, name));
