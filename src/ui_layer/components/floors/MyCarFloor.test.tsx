/*
 * Checks the car strip by its text and by the scenes it opens, with the store real and the
 * transport or the router replaced. `show` draws the floor in a fresh store and adds `drive`,
 * which dispatches another default car and waits for the redraw. One test holds its requests open
 * to answer them late, the other follows a user from signed out to owning a car.
 */
import { setUser } from "@globals";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { setTransport } from "@platform/transport";
import { changeMyDefaultCar } from "@store/actions/MyCarActions";
import { createAppStore } from "@store/createAppStore";
import { draw, settle } from "@test/draw";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import MyCarFloor from "./MyCarFloor";

/**
 * Each id also gives its own model, so two ids differ in both values by which the floor tells cars
 * apart.
 */
const car = (id: number, more: object = {}) => ({
  id,
  carModelId: id * 10,
  carSerialId: 3,
  brandName: "安澜",
  carSerialName: "L7",
  mileage: 12000,
  ...more,
});

async function show() {
  const store = createAppStore({});
  const view = await draw(
    <Provider store={store}>
      <MyCarFloor />
    </Provider>,
  );
  return { ...view, drive: (next: object) => settle(() => store.dispatch(changeMyDefaultCar(next))) };
}
// The user is global, so the sign-in of one test would otherwise reach the next.
afterEach(() => setUser({}));

it("counts the maintenance of the car shown, never that of the one before", async () => {
  // One function per request, in the order asked; calling it is what lets that request finish.
  const answers: ((count: number) => Promise<void>)[] = [];
  setTransport(
    () =>
      new Promise((done) => {
        answers.push((data) =>
          settle(() => done({ ok: true, status: 200, text: JSON.stringify({ code: "0000", data }) })),
        );
      }),
  );
  const asked = (count: number) => vi.waitFor(() => expect(answers).toHaveLength(count));
  const view = await show();
  expect(view.text()).toBe("添加您的爱车");
  await view.drive(car(1));
  await asked(1);
  await answers[0]?.(3);
  expect(view.text()).toBe("安澜-L7当前里程 12000km您有3项需要保养");
  // Same id and model: this asks again for car 1, and car 2 follows while that request is still
  // open.
  await view.drive(car(1, { mileage: 13000 }));
  await view.drive(car(2));
  await asked(3);
  await answers[1]?.(4);
  expect(view.text()).toContain("您有--项");
  // Without a model nothing is asked, so the answer still due for car 2 must not fill the count.
  await view.drive(car(3, { carModelId: undefined }));
  await answers[2]?.(5);
  expect(view.text()).toContain("您有--项");
});

it("leads to sign-in, to the cars that he may have, to picking one if he has none, then to the car", async () => {
  const opened: string[] = [];
  const screen = async () => ({ default: () => null });
  router.start(
    ["MainScreen", "UserLogin", "MyCarList", "SelectBrands", "CarInfo", "NSelfMainTainPage"].map((key) => [
      key,
      screen,
    ]),
    (action) => action.type === "push" && opened.push(action.key),
  );
  const view = await show();
  await view.tap("添加您的爱车");
  setUser({ token: "t" });
  // `setUser` alone redraws nothing; the floor waits for this event.
  await settle(() => events.emit("userChanged", { signedIn: true }));
  await view.tap("我的爱车");
  await view.drive({});
  await view.tap("添加您的爱车");
  await view.drive(car(1, { carModelId: 30201, mileage: 15000 }));
  await view.tap("安澜-L7");
  await vi.waitFor(() => view.tap("您有3项需要保养"));
  expect(opened).toEqual(["UserLogin", "MyCarList", "SelectBrands", "CarInfo", "NSelfMainTainPage"]);
});
