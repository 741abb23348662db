import { openOutside } from "../links";
import type { Coordinates } from "../position";
import { standIn } from "./registry";

/** A route for a map app. Positions are in BD-09. */
export interface MapAppLaunchOptions extends Partial<Coordinates> {
  /** Empty: none is installed. */
  mapName: string;
  shopName: string;
  address: string;
  province: string;
  city: string;
  district: string;
  startAddress: string;
  startLatitude: number;
  startLongitude: number;
}

/** The map apps of the phone. */
interface MapApps {
  installed(answer: (names: string[]) => void): void;
  /** Shows the route. Without the shop's position the app finds its address. */
  open(options: MapAppLaunchOptions): void;
}

declare module "./registry" {
  interface NativeModules {
    MapApps: MapApps;
  }
}

/** A page knows of no installed app; a route page of the web serves. */
export function standInMapApps(routePage: string): void {
  standIn("MapApps", {
    installed: (answer) => answer([]),
    open: (options) => openOutside(`${routePage}?${routeQuery(options)}`),
  });
}

function routeQuery(options: MapAppLaunchOptions): URLSearchParams {
  const { startLatitude, startLongitude, startAddress, latitude, longitude, city, shopName, address } =
    options;
  const placed = latitude !== undefined && longitude !== undefined;
  return new URLSearchParams({
    origin: `latlng:${startLatitude},${startLongitude}|name:${startAddress}`,
    destination: placed ? `latlng:${latitude},${longitude}|name:${shopName}` : address || shopName,
    region: city || "全国",
    mode: "driving",
    coord_type: "bd09ll",
    output: "html",
    src: "webapp.yunjuchefu",
  });
}
