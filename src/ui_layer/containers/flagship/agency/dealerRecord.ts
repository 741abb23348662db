// Reads the dealers' records, any field of which may be missing.
import { placeholderPicture } from "@app/services/goods/pictures";
import type { AgencyExtraInfo, AgencyInfo } from "@components/lead/AgencyInfo";
import { amountOf, givenId, givenText, recordIn, settings } from "@globals";
import type { AgencyAdvert, Named } from "./records";

/** The id and the name in what a caller, which may be a link, has handed over. */
export const givenNamed = (given: Named | undefined): Named => ({
  id: givenId(given?.id),
  name: givenText(given?.name),
});

/** The dealer that a screen was opened for. */
export const givenDealer = (given: AgencyInfo | undefined): AgencyInfo => ({
  ...givenNamed(given),
  brandId: givenId(given?.brandId),
  address: givenText(given?.address),
});

/** The dealer that a screen was opened for; a sample where it was opened for none. */
export const givenOrSample = (given: AgencyInfo | undefined): AgencyInfo =>
  given ? givenDealer(given) : settings.dealers.sample;

export function convertAgencyInfo(info: AgencyInfo): AgencyInfo {
  const { extraInfo } = info;
  if (typeof extraInfo !== "string") return info;
  return { ...info, extraInfo: recordIn<AgencyExtraInfo>(extraInfo) ?? extraInfo };
}

export const extraInfoOf = ({ extraInfo }: AgencyInfo): AgencyExtraInfo =>
  (typeof extraInfo === "object" && extraInfo) || {};

export const getAgencyName = ({ name }: AgencyInfo): string => givenText(name) ?? "";
export const getAgencyAddress = ({ address }: AgencyInfo): string => givenText(address) ?? "";
export const getAgencyTelPhone = ({ mobile }: AgencyInfo): string => givenText(mobile) ?? "";
export const getAgencyScore = ({ allScore }: AgencyInfo): number => amountOf(allScore) ?? 0;

export const getAgencyDistance = ({ distance }: AgencyInfo): string =>
  distance === "0km" ? "附近" : (givenText(distance) ?? "");

export function getAgencyImageList(info: AgencyInfo): string[] {
  const pictures = extraInfoOf(info).basic?.merchImages;
  return Array.isArray(pictures) && pictures.length > 0 ? pictures.map(pictureOr) : [placeholderPicture];
}

export const getSaleYearCardStatus = ({ businessHours }: AgencyInfo): boolean =>
  Boolean(businessHours?.length);

export const pictureOr = (address: unknown): string => givenText(address) || placeholderPicture;

export const pictureOfAdvert = ({ imgsfirst }: AgencyAdvert): string =>
  pictureOr(recordIn<{ imgsfirst1?: string }>(imgsfirst)?.imgsfirst1);
