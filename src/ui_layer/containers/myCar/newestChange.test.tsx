/*
 * Checks that the later of two overlapping changes to a user's cars stands, at the service as well
 * as in the store. Each case holds one request back, runs its steps meanwhile, then releases it
 * and waits for the expected outcome. A step is an async function of the drawn app, and steps run
 * strictly in turn, so their order in a case is the order of the changes.
 */
import { back } from "@globals";
import { flushInteractions } from "@platform/interactions";
import { PATIENCE_MS } from "@platform/patience";
import { router } from "@platform/router/Router";
import { type Bend, hold } from "@service/control";
import { carsOf } from "@service/data/users/garages";
import { refuse } from "@service/types";
import { settle, write } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { typeMileage } from "@test/features/maintenance";
import { demoUser, signInAgain, signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { expect, it, vi } from "vitest";

type App = Awaited<ReturnType<typeof drawScene>>;
type Step = (app: App) => Promise<unknown>;

/**
 * Each tap is awaited before the next, as a later text may only appear through an earlier tap.
 */
const tap =
  (...texts: string[]): Step =>
  async (app) => {
    for (const text of texts) await app.tap(text);
  };
const goBack: Step = async () => {
  // Read before going back, because afterwards `router.shown` no longer names the scene that must
  // be gone.
  const left = router.shown?.key ?? "";
  await settle(back);
  await pass(100);
  expect(document.querySelector(`[data-scene=${left}]`)).toBeNull();
};
/** The caller has the car then. */
const pickSecond: Step = async (app) => {
  await app.tap("安澜L7 2024款 1.5T 舒适型");
  // Work put off until after interactions has to run first, or the scene checked below could still
  // be the list.
  await settle(flushInteractions);
  expect(router.shown?.key).toBe("PersonalInfo");
};
const drive =
  (mileage: string): Step =>
  (app) =>
    typeMileage(app, "12600km", mileage);

const enter =
  (label: string, text: string): Step =>
  async () => {
    const field = await vi.waitFor(async () => {
      await settle();
      const found = document.querySelector<HTMLInputElement>(`input[aria-label=${label}]`);
      // The throw makes `waitFor` try again, so a field that is drawn only after loading is still
      // found.
      if (!found) throw new Error(`no ${label}`);
      return found;
    });
    await write(field, text);
    // The entry ends with the field gaining and losing focus, as when a user moves on from it.
    await settle(() => {
      field.focus();
      field.blur();
    });
  };
const newPlate = enter("车牌号码", "9K999");
/** Of the car that stands last in the list. */
const edit = (...steps: Step[]): Step[] => [tap("编辑"), ...steps, goBack];

const REFUSAL = "车牌号有误";
const save = { path: "/updateCar" };
const choice = { path: "/setDefault" };
/**
 * What holds where a case names no change. Mileage is read from the first car and plate from the
 * second. The first case overrides `current` and `plate`, so it expects 702, "12600", "9K999" and
 * no refusal told.
 */
const UNTOUCHED = { current: 701, mileage: "12600", plate: "3F57D", told: false };

// Each row gives the name, the scene to start from, the request to hold, the steps, and what
// differs from `UNTOUCHED`.
it.each<[string, string, Bend, Step[], Partial<typeof UNTOUCHED>]>([
  [
    "a car is picked while its plate is being saved",
    "PersonalInfo",
    save,
    [tap("我的爱车", "管理"), ...edit(newPlate), pickSecond],
    { current: 702, plate: "9K999" },
  ],
  [
    "another car becomes the default one while a mileage is being saved",
    "UserCenter",
    save,
    [drive("15000"), tap("我的爱车"), () => pass(PATIENCE_MS), tap("设为默认")],
    { current: 702, mileage: "15000" },
  ],
  [
    "a mileage is entered while another car is becoming the default one",
    "UserCenter",
    choice,
    [tap("我的爱车", "设为默认"), goBack, drive("15000")],
    { current: 702, mileage: "15000" },
  ],
  [
    "a plate is changed while its car is becoming the default one",
    "UserCenter",
    choice,
    [tap("我的爱车", "设为默认"), ...edit(newPlate)],
    { current: 702, plate: "9K999" },
  ],
  [
    "a plate is changed after a new sign-in, and then another field",
    "UserCenter",
    save,
    [tap("我的爱车"), ...edit(signInAgain, () => pass(10), newPlate), ...edit(enter("发动机号", "7788"))],
    { plate: "9K999" },
  ],
  [
    "a car is picked while its plate is being refused",
    "PersonalInfo",
    { ...save, refuse: refuse("MYCAR0003", REFUSAL) },
    [tap("我的爱车", "管理"), ...edit(newPlate), pickSecond],
    { current: 702, told: true },
  ],
])("the newest change stands when %s", async (_, scene, held, steps, changed) => {
  stopTimers();
  signInDemoUser();
  const app = await drawScene(scene);
  await app.shows("我的爱车");
  // Set up only once the scene is drawn, and for a single request, so later saves on the same path
  // are not held.
  const release = hold({ ...held, times: 1 });
  for (const step of steps) await step(app);
  await settle(release);

  await vi.waitFor(async () => {
    await pass(10);
    const [first, second] = carsOf(demoUser());
    const current = [first, second].find((car) => car?.myDefault);
    const { data } = app.store.getState().mycar;
    const outcome = { current: current?.id, mileage: first?.mileage, plate: second?.plateNum };
    expect({ ...outcome, told: app.text().includes(REFUSAL) }).toEqual({ ...UNTOUCHED, ...changed });
    // The store is compared with the service's current car, not with the case's values, so a store
    // left on the former car fails even when the service is right.
    expect(data).toMatchObject({ id: current?.id, plateNum: current?.plateNum, mileage: current?.mileage });
  });
});
