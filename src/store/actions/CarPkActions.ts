import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { ActionOf } from "../rootReducer";
import type { CarModelId, CarPkEntry } from "../slices/carpk";
import type { CarPkResult } from "../slices/carpkres";

/** Takes this list as the comparison, and adds what the service remembers of a signed-in user. */
export const fetchCarPk = (selectCar: readonly CarPkEntry[]): CallApiAction => ({
  types: [ActionTypes.CARPK_FETCH, ActionTypes.CARPK_SUCC, ActionTypes.CARPK_FAIURE],
  callAPI: () => HttpClient.get(ApiEndpoints.GETMY_CARPK),
  payload: { selectCar },
});

/** Puts cars at the front of the comparison. */
export const addCarPk = (carData: readonly CarPkEntry[]): ActionOf<"CARPK_ADD"> => ({
  type: ActionTypes.CARPK_ADD,
  carData,
});

export const delCarPk = (ids: readonly CarModelId[], isDelAll?: boolean): ActionOf<"CARPK_DEL"> => ({
  type: ActionTypes.CARPK_DEL,
  ids,
  isDelAll,
});

/** Ticks or unticks one car; without an id all of them. */
export const selectCarPk = (id: CarModelId | undefined, select: boolean): ActionOf<"CARPK_SELECT"> => ({
  type: ActionTypes.CARPK_SELECT,
  id,
  select,
});

/** Loads the parameters of the compared cars side by side. */
export const fetchCarPkRes = (query: { id: CarModelId[] }): CallApiAction<CarPkResult> => ({
  types: [ActionTypes.CARPK_RES_FETCH, ActionTypes.CARPK_RES_SUCC, ActionTypes.CARPK_RES_FAIURE],
  callAPI: () => HttpClient.get(ApiEndpoints.CARPK_RES, query),
});

/** Takes a car out of the parameters and out of the comparison. @public */
export const delCarPkRes = (id: CarModelId): ActionOf<"CARPK_RES_DEL"> => ({
  type: ActionTypes.CARPK_RES_DEL,
  id,
});

/** Hides the rows in which the cars are alike, or shows them again. */
export const hideSameCarPkRes = (
  needHide?: boolean,
): ActionOf<"CARPK_RES_HIDE"> & { needHide?: boolean } => ({
  type: ActionTypes.CARPK_RES_HIDE,
  needHide,
});
