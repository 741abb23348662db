/*
 * Asks the service for brands' own pages, the adverts in their sections and the user's follow
 * state. An area from either list request goes into `askForSections`, which turns its slots into
 * advert codes, fetches them all in one call and files the adverts by section number. Following
 * works on the area's id, not the brand's.
 */
import { type AdItem, getAds } from "@app/services/adverts/adverts";
import type { ShareObject } from "@app/services/ShareService";
import { Cnf, givenList, type Id, shareIcon } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

export interface BrandAreaAdSlot {
  /** The section that it fills, 1 to 4. */
  banner?: Id;
  /** Only the first counts. */
  adPositionCodes?: readonly string[];
}

/** A brand's own pages. */
export interface BrandArea {
  id?: Id;
  brandId?: Id;
  brandName?: string;
  name?: string;
  logoApp?: string;
  describe?: string;
  adPositionModel?: SentList<BrandAreaAdSlot>;
}

export interface BrandFollowInfo {
  folowCount?: Id;
  userFollowStatus?: unknown;
}

/** Adverts by the number of their section. */
export type BrandSections = ReadonlyMap<number, readonly AdItem[]>;

export const askForAreas = (brandId: Id): Promise<BrandArea[]> =>
  getList<BrandArea>(ApiEndpoints.BRANDDETAIL, { brandId });

export const askForAllAreas = () => getList<BrandArea>(ApiEndpoints.BRANDDETAIL2);

/** Of two slots for one section the later counts. */
export async function askForSections({ adPositionModel }: BrandArea): Promise<BrandSections> {
  const slots = givenList(adPositionModel).flatMap(({ banner, adPositionCodes }) => {
    const code = adPositionCodes?.[0];
    // A slot with banner "4" and codes ["a", "b"] becomes section 4 with code "a"; one without a
    // first code is dropped. The number is parsed because `banner` may come as text, while the
    // map's keys are numbers.
    return code ? [{ section: Number.parseInt(String(banner), 10), code }] : [];
  });
  const codes = slots.map(({ code }) => code);
  const adverts = await getAds(codes, { isCache: 2 });
  // The map keeps the last entry for a key, so [4, a] followed by [4, b] leaves the adverts of b.
  // This holds even when b brought none: the earlier slot is no fallback.
  return new Map(slots.map(({ section, code }) => [section, givenList(adverts[code]?.items)]));
}

const flagship = (path: string) => `${Cnf.API_DOMAIN}/ncar-flagship-mapp/${path}`;

export const askForFollowInfo = (brandAreaId: Id, customerId: Id) =>
  HttpClient.get<BrandFollowInfo | undefined>(flagship("brandAreaApi/getBrandAreaFollowInfo"), {
    brandAreaId,
    customerId,
  });

/**
 * `follows` is the state wanted after the call, not the present one. Unlike the request for the
 * follow info, this one sends no customer id.
 */
export const sendFollow = (brandAreaId: Id, follows: boolean) =>
  HttpClient.get(flagship(`verify/followApi/${follows ? "follow" : "unFollow"}`), { brandAreaId });

export const brandShareOf = (title: string, description: string, url: string): ShareObject => ({
  title,
  tagName: "经销商首页",
  description,
  titleWechatTimeline: description,
  url,
  thumbImage: shareIcon,
});
