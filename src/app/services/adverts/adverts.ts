import { currentCityName } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { plainRequest } from "@network/plainRequest";
import { dataOf } from "@network/read";
import type { JumpRecord } from "../jumps/JumpRecord";

export interface AdItem {
  imgUrl?: string;
  /** Where a tap leads. */
  jump?: JumpRecord;
  /** The advert's code in the statistics. */
  subCode?: string;
  id?: string | number;
  name?: string;
  title?: string;
  text?: string;
}

/** Adverts by the code of their position, in the order of display. */
export type AdPositionData = Record<
  string,
  { name?: string; items?: AdItem[] /** On template positions only. */; subTemplates?: AdItem[] } | undefined
>;

interface Options {
  /** In place of the user's current city. */
  cityName?: string;
  isCache?: 1 | 2;
  channel?: string;
  /** The positions are templates: their adverts are `subTemplates`. */
  template?: boolean;
}

const queryFor = (
  codes: readonly string[],
  { cityName = currentCityName, isCache = 1, channel = "DODU_DIZ" }: Options = {},
) => ({
  cityName,
  isCache,
  channel,
  apCode: [...codes],
});

/** The service's whole answer, for what is kept on the device. */
export const askForAds = (codes: readonly string[], options?: Options) =>
  HttpClient.get<AdPositionData | undefined>(
    options?.template ? ApiEndpoints.GET_TEMPLATE_AD_DATA : ApiEndpoints.GET_AD_DATA,
    queryFor(codes, options),
  );

/** The adverts of some positions, for a load. */
export const getAds = async (codes: readonly string[], options?: Options): Promise<AdPositionData> =>
  dataOf(await askForAds(codes, options)) ?? {};

/** The first advert of a position, asked for without a token. */
export async function firstAdvert(code: string, options?: Options): Promise<AdItem | undefined> {
  const body = queryFor([code], options);
  const answer = await plainRequest<AdPositionData | undefined>({
    url: ApiEndpoints.GET_AD_DATA,
    method: "get",
    body,
    isReading: true,
  });
  return dataOf(answer)?.[code]?.items?.[0];
}
