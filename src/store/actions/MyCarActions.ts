import { sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { toastRefusal } from "@network/refusals";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";
import type { ActionOf, AppState } from "../rootReducer";
import type { MyCar } from "../slices/mycar";

type CarFields = Partial<Omit<MyCar, "id" | "myDefault">> & { id: MyCar["id"] };
/** A model picked from the catalogue, whose engine is the displacement, or a car with such fields. */
export type NewCar = Omit<CarFields, "displacement"> & { engine?: string };
type ExistingCar = CarFields & { myDefault?: boolean | undefined };

export const changeMyDefaultCar = (carInfo?: Partial<MyCar> | undefined): ActionOf<"CHANGE_MYCAR"> => ({
  type: ActionTypes.CHANGE_MYCAR,
  carInfo,
});

/** @public */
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
  hear: (answer: ApiEnvelope<MyCar>) => void = tellRefusal,
): CallApiAction<MyCar> => ({
  types: [ActionTypes.ADD_MYCAR_FETCH, ActionTypes.ADD_MYCAR_SUCC, ActionTypes.ADD_MYCAR_FAIURE],
  callAPI,
  payload: { myDefault },
  afterCallAPISucc: (_, answer) => void hear(answer),
});

/** The picker has closed by then: without a word the car would seem saved. */
function tellRefusal(answer: ApiEnvelope<MyCar>): void {
  if (!isDone(answer)) toastRefusal(answer);
}

/** Adds a car as the user's default one. */
export const saveMyCar = (car: NewCar) => {
  const body = { carModelId: car.id, ...bodyOf(car, car.engine, true) };
  return saveRequest(() => HttpClient.post(ApiEndpoints.NEW_MYCAR_INFO_ADD, body), true);
};

/** Changes one of the user's cars. The rest goes along as it is when the changes before this one are answered. */
export const updateMyCar = (
  car: ExistingCar,
  changes: Partial<ExistingCar> = car,
  hear?: (answer: ApiEnvelope<MyCar>) => void,
): CallApiAction<MyCar> => {
  const bodyBy = (current: Partial<MyCar>) => {
    const changed = { ...asKnown(car, current), ...changes };
    return { id: car.id, ...bodyOf(changed, changed.displacement, changed.myDefault ?? false) };
  };
  const send = (getState: () => AppState) =>
    HttpClient.post<MyCar>(ApiEndpoints.MYCAR_INFO_UPDATE, () => bodyBy(getState().mycar.data));
  return saveRequest(send, changes.myDefault, hear);
};

/** The store has heard all of the current car, which is the default one. */
function asKnown(car: ExistingCar, current: Partial<MyCar>): ExistingCar {
  if (current.id === undefined) return car;
  return { ...car, ...(sameId(current.id, car.id) ? current : { myDefault: false }) };
}
