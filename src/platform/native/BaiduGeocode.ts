import { events } from "../events";
import type { Coordinates } from "../position";
import { send } from "../transport";
import { standIn } from "./registry";

/** Both operations start the work and return at once; each answer comes as an event. */
export interface BaiduGeocode {
  GeoCode?(city: string, address: string): void;
  /** The point as the device reports it (WGS-84). */
  ReverseGeocode?(point: Coordinates): void;
}

/** Answers hold positions in BD-09, the system that the services count in. */
interface GeocodeAnswer extends Coordinates {
  /** The address that was asked for, where the module tells it. */
  address?: string;
}

export interface AddressDetail {
  province: string;
  city: string;
  district: string;
  streetName: string;
  streetNumber: string;
}

export interface ReverseGeocodeAnswer extends Coordinates {
  code: number;
  address: string;
  addressDetail?: AddressDetail;
}

declare module "./registry" {
  interface NativeModules {
    BaiduGeocode: BaiduGeocode;
  }
}
declare module "../events" {
  interface EventPayloads {
    onGetGeoCodeResult: GeocodeAnswer;
    onGetReverseGeoCodeResult: ReverseGeocodeAnswer;
  }
}

/** A geocoding web service: its base address and the key that it knows the app by. */
export interface GeocodeProvider {
  address: string;
  key: string;
}

interface ProviderAnswer {
  status: number;
  result?: {
    location?: { lng: number; lat: number };
    formatted_address?: string;
    addressComponent?: Record<"province" | "city" | "district" | "street" | "street_number", string>;
  };
}

/** Asks a web service where no shell brings the module. A failed request is an answer that never comes. */
export function standInGeocode({ address: base, key }: GeocodeProvider): void {
  if (!base) return;
  const ask = async (path: string, fields: Record<string, string>): Promise<ProviderAnswer> => {
    const query = new URLSearchParams({ ...fields, output: "json", ak: key });
    const { text } = await send({ url: `${base}/${path}/v3/?${query}`, method: "GET", headers: {} });
    return JSON.parse(text);
  };
  standIn("BaiduGeocode", {
    GeoCode(city, address) {
      ask("geocoding", { address, city }).then(({ result }) => {
        const place = result?.location;
        if (place) events.emit("onGetGeoCodeResult", { address, latitude: place.lat, longitude: place.lng });
      }, noAnswer);
    },
    ReverseGeocode({ latitude, longitude }) {
      const point = { location: `${latitude},${longitude}`, coordtype: "wgs84ll" };
      ask("reverse_geocoding", point).then(
        (answer) => events.emit("onGetReverseGeoCodeResult", readPlace(answer, { latitude, longitude })),
        noAnswer,
      );
    },
  });
}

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

function noAnswer(): void {}
