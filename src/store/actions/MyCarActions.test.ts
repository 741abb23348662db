/*
 * Runs the car actions against a real store and looks at both the body sent and the current car
 * afterwards. The demo user signs in before a new store is made for each test.
 */
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, test } from "vitest";
import { type AppStore, createAppStore } from "../createAppStore";
import { changeMyDefaultCar, saveMyCar, updateMyCar } from "./MyCarActions";

let store: AppStore;
beforeEach(() => {
  signInDemoUser();
  store = createAppStore({});
});
const current = () => store.getState().mycar.data;

test("a picked model becomes the user's default car", async () => {
  const sent = watchRequests();
  await store.dispatch(saveMyCar({ id: 30301, engine: "纯电动", mileage: 0 }));
  // `engine` goes out as `displacement`. Mileage 0 is falsy and so becomes "", while the undefined
  // `carSerialId` vanishes in the JSON.
  expect(JSON.parse(String(sent[0]?.body))).toEqual({
    carModelId: 30301,
    displacement: "纯电动",
    myDefault: true,
    vin: "",
    mileage: "",
    plateNumP: "",
    plateNumC: "",
    plateNum: "",
    engineNumber: "",
    purchaseTime: "",
    lastMaintenanceMileage: "",
    lastMaintenanceTime: "",
    cityId: "",
    year: "",
  });
  expect(current()).toMatchObject({ carModelName: "云棹E3 2025款 纯电动 长续航版", myDefault: true });
});

test("changing another car leaves the current one", async () => {
  store.dispatch(changeMyDefaultCar({ id: 701, mileage: "12600" }));
  await store.dispatch(updateMyCar({ id: 702, mileage: 30000 }));
  expect(current()).toEqual({ id: 701, mileage: "12600" });
  await store.dispatch(updateMyCar({ id: 701, mileage: 13000 }));
  expect(current()).toMatchObject({ id: 701, mileage: 13000 });
  await store.dispatch(updateMyCar({ id: 702, myDefault: true }));
  expect(current()).toMatchObject({ id: 702 });
});

test("a change leaves the rest of the car as the store has heard it last", async () => {
  const sent = watchRequests();
  store.dispatch(changeMyDefaultCar({ id: 701, plateNum: "9K999", myDefault: true }));
  await store.dispatch(updateMyCar({ id: 701, plateNum: "8K62Q", vin: "A12345" }, { mileage: 13000 }));
  // Three layers make the body: the car passed in, over it the store's car 701, over that the
  // changes. So the stored 9K999 beats 8K62Q, the vin survives because the store has none, and the
  // mileage comes from the changes.
  const whole = { plateNum: "9K999", vin: "A12345", mileage: 13000, myDefault: true };
  expect(JSON.parse(String(sent[0]?.body))).toMatchObject(whole);
});
