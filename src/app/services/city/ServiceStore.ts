/** A store that washes, paints or maintains cars. */
export interface ServiceStore {
  name?: string;
  /** In BD-09; missing or 0 where it is not known. */
  latitude?: number | string;
  longitude?: number | string;
  /** "1" for a 4S store; anything else is a community store. */
  merchantType?: string;
  /** The number of good reviews. */
  positive?: number;
  imageList?: readonly string[] | null;
  provinceName?: string;
  cityName?: string;
  countyName?: string;
  address?: string;
  /** Kilometres from the user. */
  distance?: number | string;
}

export const fullAddressOf = ({ provinceName, cityName, countyName, address }: ServiceStore): string =>
  [provinceName, cityName, countyName, address].filter((part) => typeof part === "string").join("");
