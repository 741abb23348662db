/*
 * Checks that saving a mileage leaves the rest of the stored default car alone. The car passed in
 * has the older plate 8K62Q, so storing it whole would overwrite 9K999.
 */
import { changeMyDefaultCar } from "@store/actions/MyCarActions";
import { createAppStore } from "@store/createAppStore";
import { signInDemoUser } from "@test/signIn";
import { expect, it } from "vitest";
import { saveMileage } from "./car";

it("changes nothing but the mileage of a car whose plate is newer elsewhere", async () => {
  signInDemoUser();
  const { dispatch, getState } = createAppStore({});
  dispatch(changeMyDefaultCar({ id: 701, plateNum: "9K999", myDefault: true }));
  await saveMileage({ id: 701, plateNum: "8K62Q", myDefault: true }, "15000");
  expect(getState().mycar.data).toEqual({ id: 701, plateNum: "9K999", mileage: "15000", myDefault: true });
});
