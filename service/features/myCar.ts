import type { MyCar } from "@store/slices/mycar";
import { carModelById } from "../cars";
import { remembered, type User } from "../state";
import { ok, type Routes, refuse, signedIn } from "../types";

type Fields = Readonly<Record<string, unknown>>;
const text = (value: unknown): string => String(value ?? "");

/** A car as the service keeps it: what its model says, and what the user has entered. */
function carOf(id: number, modelId: unknown, fields: Fields): MyCar {
  const model = carModelById(modelId);
  return {
    id,
    carModelId: Number(modelId),
    carModelName: model?.name ?? "",
    carSerialId: model?.carSerialId ?? text(fields.carSerialId),
    carSerialName: model?.carSerialName ?? "",
    brandName: model?.brandName ?? "",
    brandImgUrl: model?.brandImgUrl ?? "",
    displacement: text(fields.displacement || model?.engine),
    year: text(fields.year || model?.year),
    purchaseTime: text(fields.purchaseTime),
    mileage: text(fields.mileage),
    plateNumP: text(fields.plateNumP),
    plateNumC: text(fields.plateNumC),
    plateNum: text(fields.plateNum),
    engineNumber: text(fields.engineNumber),
    vin: text(fields.vin),
    lastMaintenanceMileage: text(fields.lastMaintenanceMileage),
    lastMaintenanceTime: text(fields.lastMaintenanceTime),
    cityId: text(fields.cityId),
    myDefault: fields.myDefault === true,
  };
}

/** The cars of each user. */
const garages = remembered(
  (): Record<User["id"], MyCar[]> => ({
    "10001": [
      carOf(701, 30102, {
        purchaseTime: "2025-03-18",
        mileage: 12600,
        plateNumP: "粤",
        plateNumC: "A",
        plateNum: "8K62Q",
        lastMaintenanceMileage: 10000,
        lastMaintenanceTime: "2025-09-06",
        myDefault: true,
      }),
      carOf(702, 30201, {
        purchaseTime: "2024-06-02",
        mileage: 28400,
        plateNumP: "粤",
        plateNumC: "A",
        plateNum: "3F57D",
      }),
    ],
  }),
);
const carsOf = ({ id }: User): MyCar[] => {
  garages[id] ??= [];
  return garages[id];
};
let lastId = 800;

const MOST = 10;
const unknown = () => refuse("MYCAR0001", "该爱车不存在");
const find = (user: User, id: unknown) => carsOf(user).find((car) => car.id === Number(id));

function makeDefault(user: User, car: MyCar): void {
  for (const one of carsOf(user)) one.myDefault = one === car;
}

const update = signedIn(({ user, body }) => {
  const car = find(user, body.id);
  if (!car) return unknown();
  Object.assign(car, body, { id: car.id });
  if (car.myDefault) makeDefault(user, car);
  return ok(car);
});

export const routes: Routes = {
  "GET /customer-main-mapp/mycar-mapi/list": signedIn(({ user }) => ok(carsOf(user))),
  "GET /customer-main-mapp/mycar-mapi/myDefaultCar": signedIn(({ user }) =>
    ok(carsOf(user).find(({ myDefault }) => myDefault) ?? null),
  ),
  "GET /customer-main-mapp/mycar-mapi/detail/:id": signedIn(({ user, params }) => {
    const car = find(user, params.id);
    return car ? ok(car) : unknown();
  }),
  "POST /customer-main-mapp/mycar-mapi/setDefault/:id": signedIn(({ user, params }) => {
    const car = find(user, params.id);
    if (!car) return unknown();
    makeDefault(user, car);
    return ok(car);
  }),
  "POST /customer-main-mapp/mycar-mapi/addMyCar": signedIn(({ user, body }) => {
    const cars = carsOf(user);
    if (cars.length >= MOST) return refuse("MYCAR0002", "最多可添加10辆爱车");
    lastId += 1;
    const car = carOf(lastId, body.carModelId, body);
    cars.push(car);
    if (car.myDefault) makeDefault(user, car);
    return ok(car);
  }),
  "POST /customer-main-mapp/mycar-mapi/updateCar": update,
  "POST /customer-main-mapp/mycar-mapi/updateCarByItem": update,
  "POST /customer-main-mapp/mycar-mapi/deleteCar": signedIn(({ user, query }) => {
    garages[user.id] = carsOf(user).filter(({ id }) => id !== Number(query.get("carId")));
    return ok(carsOf(user));
  }),
};
