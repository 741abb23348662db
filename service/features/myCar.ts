/*
 * Keeps each user's garage: listing, adding, changing and deleting cars, and choosing the default
 * one. Handlers work on the car objects held in the garage and change them in place, so a found
 * car needs no storing back. The default flag is spread over all the cars and is brought into line
 * by makeDefault after a change that sets it. The adverts and the plate rules are fixed data that
 * need no user.
 */
import type { MyCar } from "@store/slices/mycar";
import { carOf, defaultCarOf, garages } from "../data/users/garages";
import { pictureOf } from "../pictures";
import type { User } from "../state";
import { type AdPositions, ok, type Routes, refuse, signedIn } from "../types";

/**
 * Shared by all users and raised before use, so the first car added gets 801.
 */
let lastId = 800;

const MOST = 10;
const unknown = () => refuse("MYCAR0001", "该爱车不存在");
/**
 * Ids from a path or body may be text, hence the conversion: "801" finds car 801, while an
 * undefined id becomes NaN and finds nothing.
 */
const find = (user: User, id: unknown) => garages.get(user).find((car) => car.id === Number(id));

/**
 * Compares objects, not ids, so the car must be the very one held in the garage; a copy would
 * leave every car without the flag.
 */
function makeDefault(user: User, car: MyCar): void {
  for (const one of garages.get(user)) one.myDefault = one === car;
}

const update = signedIn(({ user, body }) => {
  const car = find(user, body.id);
  if (!car) return unknown();
  // The id is put back last, so that a body carrying "801" as text, or another id, cannot replace
  // the car's own.
  Object.assign(car, body, { id: car.id });
  // The body may have just switched the flag on, in which case the other cars must lose it.
  if (car.myDefault) makeDefault(user, car);
  return ok(car);
});

/** How many last characters of the engine number and of the frame number a plate's region asks for. */
const PLATE_RULES: Record<string, [engineLength: number, frameLength: number]> = {
  京: [17, 0],
  沪: [17, 17],
  粤: [4, 6],
  浙: [0, 6],
};

const advert = (text: string, picture: string, pageId: string, code?: string) => ({
  text,
  imgUrl: pictureOf(`goods/${picture}.svg`),
  jump: { pageId, code },
});
export const adverts: AdPositions = {
  "MA-MAC-01": {
    name: "我的爱车",
    items: [
      advert("保养", "oil-change", "1501"),
      advert("喷漆", "spray-booth", "1601"),
      advert("洗车", "wash-foam", "1402"),
      advert("轮胎", "tyre", "1802", "0201"),
      advert("机油", "engine-oil", "1802", "0101"),
      advert("雨刮", "wiper", "1802", "0103"),
      advert("脚垫", "floor-mat", "1802", "0401"),
      advert("更多服务", "tool-kit", "4003"),
    ],
  },
};

export const routes: Routes = {
  "GET /customer-main-mapp/mycar-mapi/list": signedIn(({ user }) => ok(garages.get(user))),
  "GET /customer-main-mapp/mycar-mapi/myDefaultCar": signedIn(({ user }) => ok(defaultCarOf(user) ?? null)),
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
    const cars = garages.get(user);
    // Checked before adding: with nine cars a tenth is accepted, with ten the request is refused
    // and no id is used up.
    if (cars.length >= MOST) return refuse("MYCAR0002", "最多可添加10辆爱车");
    lastId += 1;
    const car = carOf(lastId, body.carModelId, body);
    cars.push(car);
    // Must follow the push, since makeDefault only walks the cars already in the garage.
    if (car.myDefault) makeDefault(user, car);
    return ok(car);
  }),
  "POST /customer-main-mapp/mycar-mapi/updateCar": update,
  "POST /customer-main-mapp/mycar-mapi/updateCarByItem": update,
  "POST /customer-main-mapp/mycar-mapi/deleteCar": signedIn(({ user, query }) => {
    garages.set(
      user,
      garages.get(user).filter(({ id }) => id !== Number(query.get("carId"))),
    );
    return ok(garages.get(user));
  }),
  "GET /customer-main-mapp/violation-mapi/findCityDic": ({ query }) => {
    // Only the first character counts: "粤A" gives 4 and 6. A missing prefix or an unlisted region
    // falls back to 6 and 6.
    const [engineLength, frameLength] = PLATE_RULES[query.get("prefix")?.[0] ?? ""] ?? [6, 6];
    return ok({ engineLength, frameLength });
  },
};
