// What the entrance to all brands asks for.
import { type AdItem, getAds } from "@app/services/adverts/adverts";
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { givenList, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, type SentList } from "@network/read";

export interface FlagshipFloor {
  brandId?: Id;
  name?: string;
  bannerLogo?: string;
  bannerBmp?: string;
}

export interface FloorPage {
  flagShipList?: SentList<FlagshipFloor>;
  totalPage?: Id;
}

export interface FlagshipArticle {
  id?: Id;
  title?: string;
}

export type ChannelAdvert = AdItem & { link?: JumpRecord };

/**
 * Serves both as the key that is asked for and as the field read from the answer, so the two have
 * to stay the same text.
 */
const SHARE_SWITCH = "flagship-share";
const CARDS = "MA-QJD-01";
const HEADLINES = 4;

/**
 * Takes the switch as number or text: 1 and "1" give true, "0" gives false. A switch that the
 * answer lacks turns into the text "undefined", parses to NaN and so counts as off.
 */
export async function askWhetherShared(): Promise<boolean> {
  const answer = await HttpClient.get<Record<string, Id> | undefined>(ApiEndpoints.CONSULTATIONSHARE, {
    keys: SHARE_SWITCH,
  });
  return Number.parseInt(String(dataOf(answer)?.[SHARE_SWITCH]), 10) === 1;
}

export async function askForCards(): Promise<ChannelAdvert[]> {
  const ads = await getAds([CARDS, "MA-QJD-02", "MA-QJD-03", "MA-QJD-04"], { isCache: 2 });
  return givenList(ads[CARDS]?.items);
}

/**
 * The page size is fixed here, so a caller that takes a short page for the last one has to measure
 * it against 5.
 */
export const askForFloors = (pageNo: number) =>
  HttpClient.get<FloorPage | undefined>(ApiEndpoints.CHANNELPAGELIST, { pageNo, pageSize: 5 });

/**
 * The cut is made after the answer has come: of six articles the first four stay, in the service's
 * order, and a list of two is returned whole.
 */
export const askForHeadlines = async (): Promise<FlagshipArticle[]> =>
  (await getList<FlagshipArticle>(ApiEndpoints.CONSULTATIONLIST)).slice(0, HEADLINES);
