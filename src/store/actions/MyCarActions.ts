import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { ActionOf } from "../rootReducer";
import type { MyCar } from "../slices/mycar";

type CarFields = Partial<Omit<MyCar, "id" | "myDefault">> & { id: MyCar["id"] };
/** A model picked from the catalogue, whose engine is the displacement, or a car with such fields. */
export type NewCar = Omit<CarFields, "displacement"> & { engine?: string };
type ExistingCar = CarFields & { myDefault?: boolean | null };

export const changeMyDefaultCar = (carInfo?: Partial<MyCar> | null): ActionOf<"CHANGE_MYCAR"> => ({
  type: ActionTypes.CHANGE_MYCAR,
  carInfo,
});

export const clearMyCar = (): ActionOf<"ADD_MYCAR_CLEAR"> => ({ type: ActionTypes.ADD_MYCAR_CLEAR });

const SENT = [
  "vin",
  "mileage",
  "plateNumP",
  "plateNumC",
  "plateNum",
  "engineNumber",
  "purchaseTime",
  "lastMaintenanceMileage",
  "lastMaintenanceTime",
  "cityId",
  "year",
] as const;

/** The service wants every field, the series apart; what a car lacks is sent as "". */
const bodyOf = (
  car: Omit<CarFields, "displacement">,
  displacement: string | undefined,
  myDefault: boolean,
) => ({
  ...Object.fromEntries(SENT.map((field) => [field, car[field] || ""])),
  carSerialId: car.carSerialId || undefined,
  displacement: displacement || "",
  myDefault,
});

function saveRequest<Body extends { myDefault: boolean }>(address: string, body: Body): CallApiAction<MyCar> {
  return {
    types: [ActionTypes.ADD_MYCAR_FETCH, ActionTypes.ADD_MYCAR_SUCC, ActionTypes.ADD_MYCAR_FAIURE],
    callAPI: () => HttpClient.post(address, body),
    payload: { myDefault: body.myDefault },
  };
}

/** Adds a car as the user's default one. */
export const saveMyCar = (car: NewCar) =>
  saveRequest(ApiEndpoints.NEW_MYCAR_INFO_ADD, { carModelId: car.id, ...bodyOf(car, car.engine, true) });

export const updateMyCar = (car: ExistingCar) =>
  saveRequest(ApiEndpoints.MYCAR_INFO_UPDATE, {
    id: car.id,
    ...bodyOf(car, car.displacement, car.myDefault ?? false),
  });
