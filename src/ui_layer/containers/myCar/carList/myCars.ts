import { alertRefusal } from "@network/refusals";
import "@app/services/user/notices";
import { sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type Done, isDone, isLost } from "@network/envelope";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { listOf, type SentList } from "@network/read";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { unchanged } from "@platform/unchanged";
import type { MyCar } from "@store/slices/mycar";

/** Makes a car the one that the whole app reads, also when the list has closed meanwhile. */
type MakeCurrent = (car: MyCar | undefined) => void;

/**
 * A record that is known already takes what has come, and stays the same one: the editor may have it open, and
 * writes into it.
 */
export async function getMyCarList(known: readonly MyCar[] = []): Promise<MyCar[]> {
  const cars = await getList<MyCar>(ApiEndpoints.MYCAR_LIST);
  return cars.map((car) => Object.assign(recordOf(car, known), car));
}

const recordOf = (car: MyCar, known: readonly MyCar[]): MyCar =>
  known.find(({ id }) => sameId(id, car.id)) ?? car;

/** Answers whether the car is the default one now. */
export async function setDefaultCar(car: MyCar, makeCurrent: MakeCurrent): Promise<boolean> {
  const done = await order(addressOf(ApiEndpoints.MYCAR_DEFAULT, car.id));
  if (done) makeCurrent({ ...car, myDefault: true });
  return done !== undefined;
}

/** Answers the cars that are left; nothing when the car stays. */
export async function deleteCar(
  { id }: MyCar,
  cars: readonly MyCar[],
  makeCurrent: MakeCurrent,
): Promise<MyCar[] | undefined> {
  const done = await order<SentList<MyCar>>(addressOf(ApiEndpoints.MYCAR_INFO_DEL, { carId: id }));
  if (!done) return undefined;
  const left = Array.isArray(done.data)
    ? listOf<MyCar>(done.data).map((car) => recordOf(car, cars))
    : cars.filter((car) => car.id !== id);
  makeCurrent(left.find(({ myDefault }) => myDefault));
  return left;
}

/** Nothing when it was refused, which is told, or when its user has left. */
async function order<T>(address: string): Promise<Done<T> | undefined> {
  const isSameUser = unchanged(SessionStore.session);
  const answer = await HttpClient.post<T>(address);
  if (!isSameUser()) return undefined;
  if (isDone(answer)) return answer;
  alertRefusal(answer);
  if (isLost(answer)) events.emit("UPDATE_MY_FAVORITE_CAR_LIST_NOTIFY", {});
  return undefined;
}
