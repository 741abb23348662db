// What the pages of the catalogue agree on.
import { type CityRecord, newCarCityInfo } from "@app/services/city/cities";
import { placeholderPicture } from "@app/services/goods/pictures";
import type { ShareObject } from "@app/services/ShareService";
import { Cnf, defaultCityInfo, type Id } from "@globals";
import { addressOf, type Query } from "@network/address";

/** Shown where a link names no brand. */
export const SAMPLE_BRAND = 1;

/** A brand, a series or a model. */
export interface Named {
  id?: Id | undefined;
  name?: string | undefined;
}

export const newCarCity = (): CityRecord => newCarCityInfo ?? defaultCityInfo;

export const sharedPage = (page: string, query: Query = {}): string =>
  addressOf(`${Cnf.SHARE_DOMAIN}/brand_area/${page}.html`, query);

export const carShareOf = (title: string, url: string, picture: string | undefined): ShareObject => ({
  title,
  tagName: title,
  description: "我在davo发现这款车还不错噢 询价优惠享不停！",
  url,
  thumbImage: picture || placeholderPicture,
});
