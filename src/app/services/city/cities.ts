/** A city in which business is open. Further fields of the service stay on the record. */
export interface CityRecord {
  id: number;
  name: string;
  isNewCar?: boolean;
  isCarLife?: boolean;
  pinYin?: string;
  firstLetter?: string;
}

interface CityGroup {
  /** By section key, in the service's order. */
  cities?: Record<string, CityRecord[]>;
  hotCity?: CityRecord[];
}
/** Only the first group is read. */
export interface SupportCityList {
  citiesGroups?: CityGroup[];
}

declare module "@network/SettingStorage" {
  interface SettingValues {
    NEWCAR_CITY_INFO: CityRecord;
    CARLIFE_CITY_INFO: CityRecord;
    SUPPORT_CITIES: SupportCityList;
  }
}
declare module "@platform/events" {
  interface EventPayloads {
    EVENT_MANUAL_NEWCAR_CITY_CHANGED: CityRecord;
    EVENT_REFRESH_NEWCAR_DROP: CityRecord;
    EVENT_MANUAL_CARLIFE_CITY_CHANGED: CityRecord;
    EVENT_REFRESH_CARLIFE_DROP: CityRecord;
  }
}

/** The city that new-car offers and prices depend on. Both cities are unset until the app has loaded them. */
export let newCarCityInfo: CityRecord | undefined;
/** The city that car-life goods, services and stores depend on. */
export let carLifeCityInfo: CityRecord | undefined;

export let supportCityes: SupportCityList | null = null;
export function setSupportCityes(list: SupportCityList | null): void {
  supportCityes = list;
}

interface CityKind {
  held: () => CityRecord | undefined;
  hold: (city: CityRecord) => CityRecord;
  /** Where the city is kept, and where the time of its choice. */
  key: "NEWCAR_CITY_INFO" | "CARLIFE_CITY_INFO";
  timeKey?: "CARLIFE_CITY_LAST_CACHE_TIMESTAMP";
  /** Tells pages to load for the new city. */
  changed: "EVENT_MANUAL_NEWCAR_CITY_CHANGED" | "EVENT_MANUAL_CARLIFE_CITY_CHANGED";
  /** Tells labels to show it. */
  refreshed: "EVENT_REFRESH_NEWCAR_DROP" | "EVENT_REFRESH_CARLIFE_DROP";
  /** The flag of the cities in which this business is open. */
  open: "isNewCar" | "isCarLife";
}

/** 1: the new-car city; 2: the car-life city. */
export type CityType = 1 | 2;

export const cityKinds: Record<CityType, CityKind> = {
  1: {
    held: () => newCarCityInfo,
    hold(city) {
      newCarCityInfo = city;
      return city;
    },
    key: "NEWCAR_CITY_INFO",
    changed: "EVENT_MANUAL_NEWCAR_CITY_CHANGED",
    refreshed: "EVENT_REFRESH_NEWCAR_DROP",
    open: "isNewCar",
  },
  2: {
    held: () => carLifeCityInfo,
    hold(city) {
      carLifeCityInfo = city;
      return city;
    },
    key: "CARLIFE_CITY_INFO",
    timeKey: "CARLIFE_CITY_LAST_CACHE_TIMESTAMP",
    changed: "EVENT_MANUAL_CARLIFE_CITY_CHANGED",
    refreshed: "EVENT_REFRESH_CARLIFE_DROP",
    open: "isCarLife",
  },
};

/** The group of a list that is read. The service leaves out, or sends as null, what it has nothing for. */
export function cityGroupOf(list: SupportCityList | null | undefined): Required<CityGroup> {
  const { cities, hotCity } = list?.citiesGroups?.[0] ?? {};
  const present = (section?: readonly CityRecord[]) => (section ?? []).filter(Boolean);
  const sections = Object.entries(cities ?? {}).map(([key, section]) => [key, present(section)] as const);
  return { cities: Object.fromEntries(sections), hotCity: present(hotCity) };
}

/** The hot cities are not searched. Of two cities of one name in a section, the later counts. */
export function findSupportCityFromSupportList(name: string, list: SupportCityList): CityRecord | null {
  for (const section of Object.values(cityGroupOf(list).cities)) {
    const found = section.findLast((city) => city.name === name);
    if (found) return found;
  }
  return null;
}
