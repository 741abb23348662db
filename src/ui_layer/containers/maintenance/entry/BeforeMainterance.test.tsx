/*
 * Plays the page that settles the car and its mileage before a maintenance. The tests follow a
 * guest, a card holder and a user without a car to the scene each reaches, and check which mileage
 * goes along. Others hold or refuse the saving of a mileage, to see that neither a refusal nor a
 * late answer leaves a wrong value on the page.
 */
import { forgetYearCards } from "@app/services/user/yearCard";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { defaultCarOf } from "@service/data/users/garages";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { pick, pickedModel, typeMileage } from "@test/features/maintenance";
import { arrivalAt } from "@test/navigation";
import { demoUser, signInDemoUser } from "@test/signIn";
import { beforeEach, expect, test } from "vitest";

// Each test begins as a guest with no year cards remembered from the one before; those that need a
// user sign in themselves.
beforeEach(() => {
  SessionStore.clearLoginInfo();
  forgetYearCards();
});

test("a guest goes on with a model and a mileage, and gets back what he changes there", async () => {
  const screen = await drawScene("BeforeMainterance");
  await screen.tap("请选择您的爱车");
  await pick(pickedModel);
  await screen.tap("去保养");
  // With a model but no mileage the page asks for one and goes no further.
  await screen.shows("请输入里程");
  await typeMileage(screen, "编辑", "9000");
  await screen.tap("去保养");
  const { car, jumpType } = await arrivalAt("NSelfMainTainPage");
  expect([car, jumpType]).toEqual([
    expect.objectContaining({ carModelId: 30401, mileage: "9000" }),
    undefined,
  ]);
  await screen.shows("您的爱车有 3 项需要保养");
  // Changed on the page that follows, so the 4000 seen after going back shows that the change was
  // handed back to the first page.
  await typeMileage(screen, "9000km", "4000");
  await settle(() => router.pop());
  await screen.shows("行驶里数4000km");
});

// Only a store that is named without a year card leads to the page of packages, with jump type 2.
// No store at all, or one that has the card, leads to the centre with 1.
test.each([
  [{}, "MaintainCenter", 1],
  [{ merchantId: 27846011, shopHaveYearCard: true }, "MaintainCenter", 1],
  [{ merchantId: 27846011 }, "NSelfMainTainPage", 2],
])("a card holder with %o comes to %s", async (params, scene, jumpType) => {
  signInDemoUser();
  const screen = await drawScene("BeforeMainterance", params);
  // Waits for the user's car, so that the tap does not come before it has loaded.
  await screen.shows("12600km");
  await screen.tap("去保养");
  expect(await arrivalAt(scene)).toMatchObject({ jumpType, car: { id: 701 } });
});

test("an emptied mileage is not saved", async () => {
  signInDemoUser();
  const screen = await drawScene("BeforeMainterance");
  await screen.shows("12600km");
  await typeMileage(screen, "12600km", "");
  await screen.shows("请输入里程", "12600km");
  // The service must keep the old value too, not just the page.
  expect(defaultCarOf(demoUser())?.mileage).toBe("12600");
});

test("a mileage that is refused leads nowhere", async () => {
  signInDemoUser();
  const screen = await drawScene("BeforeMainterance");
  await screen.shows("12600km");
  const release = hold({ path: "updateCarByItem", refuse: refuse("X", "里程有误"), times: 1 });
  await typeMileage(screen, "12600km", "13000");
  // Tapped while the save is still unanswered. The refusal then has to cancel this step, not only
  // put the old mileage back.
  await screen.tap("去保养");
  await settle(release);
  await screen.shows("里程有误", "12600km");
  expect(router.shown?.key).toBe("BeforeMainterance");
  // The refusal was for one request, so a second tap goes through, carrying the restored 12600.
  await screen.tap("去保养");
  expect(await arrivalAt("MaintainCenter")).toMatchObject({ car: { mileage: "12600" } });
});

test("the model that a user without a car picks becomes his car", async () => {
  signInDemoUser();
  // The default car comes back empty, which makes the demo user look like one without a car.
  bend({ path: "myDefaultCar", data: {} });
  const screen = await drawScene("BeforeMainterance");
  await screen.tap("请选择您的爱车");
  await pick(pickedModel);
  await screen.shows(pickedModel.name);
  expect(defaultCarOf(demoUser())?.carModelId).toBe(30401);
});

test("late answers undo neither the mileage typed last nor the car picked since, and hold up neither", async () => {
  signInDemoUser();
  const screen = await drawScene("BeforeMainterance");
  await screen.shows("12600km");
  // One hold for each of the two saves that follow, 13000 and then 14000.
  const releases = [1, 2].map(() => hold({ path: "updateCarByItem", times: 1 }));
  await typeMileage(screen, "12600km", "13000");
  await typeMileage(screen, "13000km", "14000");
  await screen.tap("驰岳X5");
  await screen.shows("安澜L7");
  // Picks the same car again, so the page comes back to it with both saves still open.
  await screen.tap("驰岳X5");
  await arrivalAt("BeforeMainterance");
  // The later hold is let go first, so the answers arrive out of order. The page must still end on
  // 14000, the mileage typed last.
  for (const release of releases.reverse()) await settle(release);
  await screen.shows("14000km");

  // This save stays open while another car is picked. Going on with car 702 must not wait for it.
  const release = hold({ path: "updateCarByItem" });
  await typeMileage(screen, "14000km", "15000");
  await screen.tap("驰岳X5");
  await screen.tap("安澜L7");
  await arrivalAt("BeforeMainterance");
  await screen.tap("去保养");
  expect(await arrivalAt("MaintainCenter")).toMatchObject({ car: { id: 702 } });
  await settle(release);
  await settle(() => router.pop());
  // The late answer belonged to the former car: the page shows the 28400 of the new one, not
  // 15000.
  await screen.shows("28400km");
});
