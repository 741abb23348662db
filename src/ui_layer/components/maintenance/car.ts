import { addMyCar } from "@app/services/user/addMyFavoriteCar";
import type { CarModel } from "@components/myCar/carPicker";
import { givenId, givenText, HelperUtils, type Id, isRecord, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";
import { toastRefusal } from "@network/refusals";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { unchanged } from "@platform/unchanged";
import type { MyCar } from "@store/slices/mycar";

/** One of the user's cars, or a picked model under the same names. Only a record has an `id`. */
export type ServicedCar = Partial<MyCar> & { engine?: string; brandId?: Id; carLevelName?: string };

export const hasRecord = (car: ServicedCar): car is ServicedCar & Pick<MyCar, "id"> => car.id !== undefined;

/** What the pickers hand over: one of the user's cars, or a model of the catalogue. */
export type PickedCar = ServicedCar | CarModel;
export const isModel = (picked: PickedCar): picked is CarModel => "name" in picked;

export const carOfModel = ({ id, name, imageUrl = "", ...model }: CarModel): ServicedCar => ({
  carModelId: id,
  carModelName: name,
  brandImgUrl: imageUrl,
  brandName: model.brandName ?? "",
  carSerialId: model.carSerialId ?? "",
  engine: model.engine ?? "",
  year: model.year ?? "",
  carLevelName: model.carLevelName ?? "",
});

/** The car among a scene's parameters. A picker hands its model over with the model's id as `id`. */
export function givenCar(car: ServicedCar | undefined): ServicedCar | undefined {
  if (!isRecord(car) || givenId(car.carModelId) === undefined) return undefined;
  const { id, ...model } = car;
  return givenId(id) === undefined || (id === car.carModelId && car.myDefault === undefined) ? model : car;
}

/** "" where the car has none. */
export const mileageOf = (car: Pick<ServicedCar, "mileage"> | undefined): string =>
  Number(car?.mileage) > 0 ? (givenText(car?.mileage) ?? "") : "";

/** Null: the user has none. */
export async function askDefaultCar(): Promise<ServicedCar | null> {
  const car = dataOf(await HttpClient.get<MyCar | undefined>(ApiEndpoints.GETDEFAULTCAR));
  return givenCar(recordOf<ServicedCar>(car ?? {})) ?? null;
}

/** The one of the user's cars that parts for a model fit; the default one if there are several. Null: he has none. */
export async function askCarOfModel(carModelId: Id | undefined): Promise<ServicedCar | null> {
  const cars = await getList<MyCar>(ApiEndpoints.MYCAR_LIST);
  const fitting = cars.filter((car) => sameId(carModelId, car.carModelId));
  return givenCar(fitting.find(({ myDefault }) => myDefault) ?? fitting[0]) ?? null;
}

/** Nothing when it was refused, which is told, or when its user has left. */
async function saved<T>(saving: Promise<ApiEnvelope<T>>): Promise<{ data: T } | undefined> {
  const isSameUser = unchanged(SessionStore.session);
  const answer = await saving;
  if (!isSameUser()) return undefined;
  if (isDone(answer)) return answer;
  toastRefusal(answer, "请检查网络");
  return undefined;
}

/** Makes a model the user's default car, and answers the record; nothing when that has failed. */
export async function addCar(model: ServicedCar): Promise<ServicedCar | undefined> {
  const record = givenCar((await saved(addMyCar({ ...model, id: model.carModelId ?? "" })))?.data);
  if (!record) return undefined;
  events.emit("YJ_UPDATE_USER_INFO_NOTIFY", 1);
  return announced({ ...model, ...record, mileage: mileageOf(model) || (record.mileage ?? "") });
}

/** Answers the car with its new mileage; nothing when that could not be saved. A guest's is only held. */
export async function saveMileage(car: ServicedCar, mileage: string): Promise<ServicedCar | undefined> {
  if (!HelperUtils.isLogin()) return { ...car, mileage };
  if (!hasRecord(car)) return addCar({ ...car, mileage });
  const lastMaintenanceMileage = givenText(car.mileage) ?? "";
  const fields = { mileage, id: car.id, myDefault: car.myDefault, lastMaintenanceMileage };
  return (await saved(HttpClient.post(ApiEndpoints.UPDATE_CARINFO, fields))) && announced(car, { mileage });
}

/** The changed car. The rest of the app hears what the service has taken. */
export function announced(car: ServicedCar, changes: ServicedCar = car): ServicedCar {
  if (car.myDefault) events.emit("defaultCarSaved", { car, changes });
  return { ...car, ...changes };
}
