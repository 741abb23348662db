import { sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { ApiEnvelope } from "@network/envelope";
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

const saveRequest = (
  callAPI: CallApiAction<MyCar>["callAPI"],
  myDefault: ExistingCar["myDefault"],
): CallApiAction<MyCar> => ({
  types: [ActionTypes.ADD_MYCAR_FETCH, ActionTypes.ADD_MYCAR_SUCC, ActionTypes.ADD_MYCAR_FAIURE],
  callAPI,
  payload: { myDefault },
});

/** Adds a car as the user's default one. */
export const saveMyCar = (car: NewCar) => {
  const body = { carModelId: car.id, ...bodyOf(car, car.engine, true) };
  return saveRequest(() => HttpClient.post(ApiEndpoints.NEW_MYCAR_INFO_ADD, body), true);
};

const updateBody = (car: ExistingCar) => ({
  id: car.id,
  ...bodyOf(car, car.displacement, car.myDefault ?? false),
});

/** Replaces the whole record of one of the user's cars. */
export const updateMyCar = (car: ExistingCar) => {
  const body = updateBody(car);
  return saveRequest(() => HttpClient.post(ApiEndpoints.MYCAR_INFO_UPDATE, body), car.myDefault);
};

/** Changes only some of it: the rest goes along as it is when the changes before this one have been answered. */
export const changeMyCar = (
  car: ExistingCar,
  changes: Partial<ExistingCar>,
  hear?: (answer: ApiEnvelope<MyCar>) => void,
): CallApiAction<MyCar> => ({
  ...saveRequest((getState) => {
    const before = getState().mycar.data;
    const body = () => updateBody({ ...sinceThen(car, before, getState().mycar.data), ...changes });
    return HttpClient.post(ApiEndpoints.MYCAR_INFO_UPDATE, body);
  }, changes.myDefault),
  afterCallAPISucc(_, answer) {
    hear?.(answer);
  },
});

/** What is known of the car by now. The current one is the default one. */
function sinceThen(car: ExistingCar, before: Partial<MyCar>, now: Partial<MyCar>): ExistingCar {
  if (now === before || now.id === undefined) return car;
  return { ...car, ...(sameId(now.id, car.id) ? now : { myDefault: false }) };
}
