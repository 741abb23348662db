import { standIn } from "./registry";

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
