import { currentCityName } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { AdPositionData } from "./AdvertisementService";

/** The service's whole answer, for screens that tell "none" from "failed". */
export function askForAds(codes: readonly string[], cityName = currentCityName) {
  const address = addressOf(ApiEndpoints.GET_AD_DATA, { cityName, isCache: 1, channel: "DODU_DIZ" });
  const positions = codes.map((code) => `&apCode=${code}`).join("");
  return HttpClient.get<AdPositionData | null>(address + positions);
}

/** The adverts of some positions in a city. Nothing when they can't be had. */
export async function getAds(codes: readonly string[], cityName?: string): Promise<AdPositionData> {
  const answer = await askForAds(codes, cityName);
  return (isSuccess(answer) && answer.data) || {};
}
