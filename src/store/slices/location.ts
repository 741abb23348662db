/*
 * Holds the current location record. A change is merged by its top fields only, so an
 * addressDetail in it replaces the former one whole.
 */
import type { LocationRecord } from "@globals";
import { ActionTypes } from "../ActionTypes";
import { slice } from "./slice";

const initial: LocationRecord = {
  code: 0,
  addressDetail: { district: "荔湾区", streetNumber: "", province: "广东省", city: "广州市", streetName: "" },
  latitude: 37.791484,
  longitude: 122.4,
  address: "",
};

export const location = slice(initial, {
  [ActionTypes.LOCATION_CHANGE]: (_, action: { location: Partial<LocationRecord> }) => action.location,
});
