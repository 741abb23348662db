/*
 * Fetches a brand's dealers in a city and opens the scene of a single dealer.
 */
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";
import { newCarCity } from "./catalogue";

/** A brand's dealers in a city. */
export const askForDealers = (query: { cityId: Id; brandId: Id }): Promise<AgencyInfo[]> =>
  getList<AgencyInfo>(ApiEndpoints.INQUIRYMERCHANT, query);

/**
 * The brandId given here replaces one the dealer carries. The city name comes from newCarCity, not
 * from the dealer.
 */
export const openDealer = (dealer: AgencyInfo, brandId: Id): boolean =>
  openScene("AgencyDetailContainer", {
    agencyInfo: { ...dealer, brandId },
    cityName: newCarCity().name,
  });
