/*
 * Passes geocoding requests to the native Baidu module and its answers to listeners. Requests
 * return nothing: the answer arrives later as an event that carries no mark of who asked, so
 * listen before asking.
 */
import { settings } from "@globals";
import { type EventPayloads, events } from "@platform/events";
import { standInGeocode } from "@platform/native/BaiduGeocode";
import { nativeModule } from "@platform/native/registry";
import type { Coordinates } from "@platform/position";
import type { Stop } from "@platform/stop";

export const BaiduGeocodeEventReceiveGeoCode = "onGetGeoCodeResult";
export const BaiduGeocodeEventReceiveReverseGeoCode = "onGetReverseGeoCodeResult";
type GeoCodeEvent = typeof BaiduGeocodeEventReceiveGeoCode | typeof BaiduGeocodeEventReceiveReverseGeoCode;

standInGeocode(settings.geocoder);

/** Finds addresses and names points. Every listener hears every answer, whoever asked. */
export const GeoCode = {
  addEventListener<N extends GeoCodeEvent>(name: N, listener: (answer: EventPayloads[N]) => void): Stop {
    // The type already limits the names; this also stops untyped callers at run time.
    if (name !== BaiduGeocodeEventReceiveGeoCode && name !== BaiduGeocodeEventReceiveReverseGeoCode) {
      throw new Error(
        "GeoCode only supports `BaiduGeocodeEventReceiveGeoCode` ,`BaiduGeocodeEventReceiveReverseGeoCode`, events",
      );
    }
    return events.on(name, listener);
  },
  removeEventListener: (subscription?: Stop): void => subscription?.(),

  geocode(city = "", address = ""): void {
    // Only the address is required; an empty city is passed on.
    if (!address) throw new Error("GeoCodo location can not null");
    nativeModule("BaiduGeocode")?.GeoCode?.(city, address);
  },

  /** The point as the device reports it. */
  reverseGeocode(point: Coordinates = { latitude: 0, longitude: 0 }): void {
    // If the module or its method is absent, nothing happens and no event comes, so callers need a
    // time limit of their own, as `CityRobot` has.
    nativeModule("BaiduGeocode")?.ReverseGeocode?.(point);
  },
};
