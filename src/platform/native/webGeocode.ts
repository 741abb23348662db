/*
 * Does the geocoding over HTTP: `findPlace` turns an address into a position, `namePlace` a
 * position into an address. Both go through `ask` and answer by event, so their promises carry no
 * result. They reject when the request or the parsing fails, and then no event is emitted.
 */
import { events } from "../events";
import type { Coordinates } from "../position";
import { send } from "../transport";
import type { GeocodeProvider } from "./BaiduGeocode";
import type { ReverseGeocodeAnswer } from "./shell";

interface ProviderAnswer {
  status: number;
  result?: {
    location?: { lng: number; lat: number };
    formatted_address?: string;
    addressComponent?: Record<"province" | "city" | "district" | "street" | "street_number", string>;
  };
}

async function ask(
  { address: base, key }: GeocodeProvider,
  path: string,
  fields: Record<string, string>,
): Promise<ProviderAnswer> {
  // `output` and `ak` come after the spread, so no field can replace them.
  const query = new URLSearchParams({ ...fields, output: "json", ak: key });
  const { text } = await send({ url: `${base}/${path}/v3/?${query}`, method: "GET", headers: {} });
  return JSON.parse(text);
}

export async function findPlace(provider: GeocodeProvider, city: string, address: string): Promise<void> {
  const { result } = await ask(provider, "geocoding", { address, city });
  const place = result?.location;
  // An address that was not found raises no event. The address goes along to tell which question
  // this answers.
  if (place) events.emit("onGetGeoCodeResult", { address, latitude: place.lat, longitude: place.lng });
}

export async function namePlace(
  provider: GeocodeProvider,
  { latitude, longitude }: Coordinates,
): Promise<void> {
  // Latitude comes first here. The device's point is WGS-84, and `coordtype` says so.
  const point = { location: `${latitude},${longitude}`, coordtype: "wgs84ll" };
  const answer = await ask(provider, "reverse_geocoding", point);
  events.emit("onGetReverseGeoCodeResult", readPlace(answer, { latitude, longitude }));
}

/**
 * Unlike in `findPlace`, an answer without a result is still passed on: `code` carries the status,
 * the address is empty and `addressDetail` is left out.
 */
function readPlace({ status, result }: ProviderAnswer, asked: Coordinates): ReverseGeocodeAnswer {
  const parts = result?.addressComponent;
  return {
    code: status,
    address: result?.formatted_address ?? "",
    latitude: result?.location?.lat ?? asked.latitude,
    longitude: result?.location?.lng ?? asked.longitude,
    ...(parts && {
      addressDetail: {
        province: parts.province,
        city: parts.city,
        district: parts.district,
        streetName: parts.street,
        streetNumber: parts.street_number,
      },
    }),
  };
}
