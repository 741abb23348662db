import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";

/** The channels show the offers of one city, wherever the user is. */
export const CHANNEL_CITY_ID = 27833;

export const askChannel = <T>(endpoint: string) =>
  HttpClient.get<T | undefined>(addressOf(endpoint, { cityId: CHANNEL_CITY_ID }));
