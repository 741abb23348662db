/*
 * Asks once for all the wanted positions in one city and hands back their adverts by position. An
 * unsuccessful answer, or one without data, becomes an empty record.
 */
import { currentCityName } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { AdPositionData } from "./AdvertService";

/** The adverts of some positions in a city. Nothing when they can't be had. */
export async function getAds(codes: readonly string[], cityName = currentCityName): Promise<AdPositionData> {
  const address = addressOf(ApiEndpoints.GET_AD_DATA, { cityName, isCache: 1, channel: "DODU_DIZ" });
  // The same field repeats for each code, ["a", "b"] giving "&apCode=a&apCode=b", and continues
  // the query begun above.
  const positions = codes.map((code) => `&apCode=${code}`).join("");
  const answer = await HttpClient.get<AdPositionData | null>(address + positions);
  return (isSuccess(answer) && answer.data) || {};
}
