import { currentCityName } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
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

/** The service's whole answer, for screens that tell "none" from "failed". */
export const askForAds = (codes: readonly string[], options?: Options) =>
  HttpClient.get<AdPositionData | undefined>(
    options?.template ? ApiEndpoints.GET_TEMPLATE_AD_DATA : ApiEndpoints.GET_AD_DATA,
    queryFor(codes, options),
  );

/** The adverts of some positions. Nothing when they can't be had. */
export async function getAds(codes: readonly string[], options?: Options): Promise<AdPositionData> {
  const answer = await askForAds(codes, options);
  return (isSuccess(answer) && answer.data) || {};
}

/** The first advert of a position, asked for without a token. Rejects when the service refuses. */
export async function firstAdvert(code: string, options?: Options): Promise<AdItem | undefined> {
  const query = queryFor([code], options);
  const answer = await HttpClient.request<AdPositionData | undefined>(ApiEndpoints.GET_AD_DATA, "get", query);
  return answer.data?.[code]?.items?.[0];
}
