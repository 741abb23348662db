/*
 * Reports no installed map app and opens a route page instead, with the whole route packed into
 * its query by `routeQuery`.
 */
import { openOutside } from "../links";
import { standIn } from "./registry";
import type { MapAppLaunchOptions } from "./shell";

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
  // Compared with undefined, so that a coordinate of 0 still counts. Without both, the destination
  // is the plain address, or the shop's name when that is empty.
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
