/*
 * Asks the service for the streets of a region, the id of a county and the regions above a street.
 * A request that rejects reaches the callers of fetchStreets and fetchAncestry, while getCountyId
 * turns it into undefined.
 */
import { givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { inTime } from "@platform/patience";

export interface RegionNames {
  province: string;
  city: string;
  county: string;
}

export interface StreetRecord {
  id: Id;
  name: string;
  /** The county's id. */
  parentId?: Id;
}

export async function fetchStreets({ province, city, county }: RegionNames): Promise<StreetRecord[]> {
  const query = { cityName: city, countyName: county, province };
  const streets = await getList<StreetRecord>(ApiEndpoints.ADDRESSCHILDREGION, query);
  // Makes the name a text in each record, "" at the least, as StreetRecord promises.
  return streets.map((street) => ({ ...street, name: givenText(street.name) ?? "" }));
}

interface Area {
  id: Id;
  name: string;
  parent?: Area;
}

/** "" without a city or a county; nothing when the service doesn't know it, or doesn't answer soon. */
export async function getCountyId(cityName?: string, countyName?: string): Promise<Id | undefined> {
  if (!cityName || !countyName) return "";
  const asked = getList<Area>(ApiEndpoints.GETCOUNTBYCITY, { cityName });
  // A failure or a wait that is too long leaves an empty list, in which find gives undefined. That
  // keeps it apart from the "" for a name that was not given.
  const counties = await inTime(asked).catch(() => []);
  return counties.find(({ name }) => name === countyName)?.id;
}

/** A street with all the regions that it lies in, or nothing. */
export async function fetchAncestry(regionId: Id) {
  const answer = await HttpClient.get<Area | undefined>(ApiEndpoints.GETCITYNAME, { regionId });
  const street = isDone(answer) ? answer.data : undefined;
  // The answer nests upwards, from street to province. A gap at any step leaves the steps above it
  // undefined, and the result is then nothing instead of half a chain.
  const county = street?.parent;
  const city = county?.parent;
  const province = city?.parent;
  return street && county && city && province ? { street, county, city, province } : undefined;
}
