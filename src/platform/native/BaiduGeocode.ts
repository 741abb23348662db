import type { Coordinates } from "../position";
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

/** Asks a web service where no shell brings the module. A failed request is an answer that never comes. */
export function standInGeocode(provider: GeocodeProvider): void {
  if (!provider.address) return;
  const service = () => import("./webGeocode");
  standIn("BaiduGeocode", {
    GeoCode(city, address) {
      service()
        .then(({ findPlace }) => findPlace(provider, city, address))
        .catch(noAnswer);
    },
    ReverseGeocode(point) {
      service()
        .then(({ namePlace }) => namePlace(provider, point))
        .catch(noAnswer);
    },
  });
}

function noAnswer(): void {}
