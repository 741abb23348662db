/*
 * Asks for the adverts of seven positions in one request and deals the answer out to named
 * sections, some of them cut to a greatest length.
 */
import type { AdPositionData } from "@app/services/adverts/adverts";
import { currentCityName, givenList } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";

/**
 * The zero is part of the text, so this pattern suits single digits only: 7 gives `MA-JRS-07`, but
 * 10 would give `MA-JRS-010`.
 */
const POSITIONS = [7, 6, 5, 4, 3, 2, 1].map((number) => ({ apCode: `MA-JRS-0${number}` }));

/** The loan home asks in a channel of its own, and without a token. */
export async function askForLoanAdverts() {
  const place = { cityName: currentCityName || "广州市", isCache: 2, channel: "NCAR_WEIXIN" };
  const address = addressOf(ApiEndpoints.GET_AD_DATA, place, ...POSITIONS);
  const { data } = await HttpClient.request<AdPositionData | undefined>(address, "get");
  // Without `most` the slice ends at undefined, which keeps the whole list.
  const at = (position: string, most?: number) => givenList(data?.[position]?.items).slice(0, most);
  return {
    carousel: at("MA-JRS-01", 5),
    brands: at("MA-JRS-02", 9),
    hot: at("MA-JRS-03"),
    subsidised: at("MA-JRS-04", 4),
    leased: at("MA-JRS-07", 4),
    banner: at("MA-JRS-05", 1),
    selected: at("MA-JRS-06"),
  };
}
