import gcoord from "gcoord";
import type { Coordinates } from "../position";

/** WGS84: the device's own. BD09: the geocoder's and the services'. GCJ02: most map pictures of the country. */
type CoordinateSystem = "WGS84" | "GCJ02" | "BD09";

export function convert(
  { latitude, longitude }: Coordinates,
  from: CoordinateSystem,
  to: CoordinateSystem,
): Coordinates {
  const [east, north] = gcoord.transform([longitude, latitude], gcoord[from], gcoord[to]);
  return { latitude: north, longitude: east };
}
