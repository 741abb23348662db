import type { RegionCity } from "@components/city/regions";
import { type Id, sameId } from "@globals";
import type { Filter } from "./DropDownFilters";
import { OptionList } from "./OptionList";

interface CityChoice<P, C> {
  provinces: readonly P[];
  cityId: Id | undefined;
  /** Whose cities are offered where the list doesn't hold the city; without it the first province's. */
  provinceId?: Id;
  /** Province and city, where the list doesn't hold the city. */
  names: readonly [string, string];
  /** Hears of another city; of another province its first. */
  onPick: (city: C, province: P) => void;
  /** The marked province leads to its first city too; else a tap on it changes nothing. */
  backToFirst?: boolean;
}

/** The two halves of a `DropDownFilters` bar that picks a city. */
export function cityFilters<P extends RegionCity & { children: readonly RegionCity[] }>({
  provinces,
  cityId,
  provinceId,
  names,
  onPick,
  backToFirst = false,
}: CityChoice<P, P["children"][number]>): Filter[] {
  const isCurrent = ({ id }: RegionCity) => sameId(id, cityId);
  const province = provinces.find(({ children }) => children.some(isCurrent));
  const city = province?.children.find(isCurrent);
  const cities = province ?? provinces.find(({ id }) => provinceId === undefined || sameId(id, provinceId));
  const pick = (one: P["children"][number] | undefined, of: P | undefined) =>
    one && of && !isCurrent(one) && onPick(one, of);
  return [
    half(province?.name ?? names[0], provinces, province, (one) =>
      one === province && !backToFirst ? undefined : pick(one.children[0], one),
    ),
    half(city?.name ?? names[1], cities?.children ?? [], city, (one) => pick(one, cities)),
  ];
}

const half = <R extends RegionCity>(
  label: string,
  regions: readonly R[],
  chosen: R | undefined,
  pick: (one: R) => void,
): Filter => ({
  label,
  panel: (close) => (
    <OptionList
      options={regions}
      nameOf={({ name }) => name}
      chosen={chosen ? regions.indexOf(chosen) : -1}
      onPick={(region) => {
        pick(region);
        close();
      }}
    />
  ),
});
