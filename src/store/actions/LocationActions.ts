/*
 * Builds the action that hands the store a location, whole or in part.
 */
import type { LocationRecord } from "@globals";
import { ActionTypes } from "../ActionTypes";
import type { ActionOf } from "../rootReducer";

export const changeLocation = (location: Partial<LocationRecord>): ActionOf<"LOCATION_CHANGE"> => ({
  type: ActionTypes.LOCATION_CHANGE,
  location,
});
