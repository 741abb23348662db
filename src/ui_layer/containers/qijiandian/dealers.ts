import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import { newCarCity } from "./catalogue";

/** A brand's dealers in a city. */
export const askForDealers = (query: { cityId: Id; brandId: Id }): Promise<AgencyInfo[]> =>
  HttpClient.get<SentList<AgencyInfo>>(ApiEndpoints.INQUIRYMERCHANT, query).then(dataOf).then(listOf);

export const openDealer = (dealer: AgencyInfo, brandId: Id): boolean =>
  openScene("AgencyDetailContainer", {
    agencyInfo: { ...dealer, brandId },
    cityName: newCarCity().name,
  });
