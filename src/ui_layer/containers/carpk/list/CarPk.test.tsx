/*
 * Runs the comparison list through its scene with storage, account and service in play. The tests
 * follow where cars come from, namely the scene's parameter, the phone and the account, and where
 * they may go when the user signs in, signs out or changes. Timers are faked, so a delayed save
 * happens only when a test moves the clock.
 */
import { signOut } from "@app/services/account/signOut";
import { STORAGE } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { lookAgain } from "@platform/askingAgain";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

const key = "YJCarPK";
const car = (id: number | string, checked = false) => ({
  id,
  name: `车${id}`,
  checked,
  brandImgUrl: "",
  brandName: "",
});
/**
 * A load that fails counts as nothing stored, so tests can simply expect undefined.
 */
const stored = () => STORAGE.load({ key }).catch(() => undefined);
const saveDue = () => settle(() => vi.advanceTimersByTimeAsync(500));

async function open(selectCar?: unknown) {
  const sent = watchRequests();
  const screen = await drawScene("CarPk", { selectCar });
  await screen.shows("添加对比车型");
  return {
    ...screen,
    cars: () => screen.store.getState().carpk.data,
    // Decoded, so that the commas between ids can be compared as plain text.
    posts: () =>
      sent
        .filter(({ url }) => url.includes("storeCarModelInfo"))
        .map(({ body }) => decodeURIComponent(String(body))),
    async deleteTicked() {
      for (const text of ["编辑", "删除", "确定"]) await screen.tap(text);
      await saveDue();
    },
  };
}

beforeEach(() => {
  // Just these two are faked; promises and the other timers run as usual.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  SessionStore.clearLoginInfo();
});
afterEach(() => void vi.useRealTimers());

it("joins the handed car, the phone's and the account's, and saves only after a change", async () => {
  // Car 7 is both stored and handed over, and must appear once, first and ticked. The handed
  // entries without an id drop out, and the stored id stays a string.
  await STORAGE.save({ key, data: [car("30201"), car(7)] });
  signInDemoUser();
  const list = await open([{ name: "没有编号" }, "车", { id: 7, name: "车7" }]);
  expect(list.cars().map(({ id, checked }) => [id, checked])).toEqual([
    [7, true],
    ["30201", false],
    [30102, false],
  ]);
  await saveDue();
  // Joining the three lists is no change by the user, so nothing is posted until he deletes car 7.
  expect(list.posts()).toEqual([]);
  await list.deleteTicked();
  expect(list.posts()).toEqual(["carModelIds=30201,30102"]);
  expect(await stored()).toEqual(list.cars());
});

it("leaves the account's list alone when it could not be had, and joins it when the user looks again", async () => {
  await STORAGE.save({ key, data: [car(1, true), car(2)] });
  signInDemoUser();
  // Without a limit on times, the refusal lasts until straighten is called.
  bend({ path: "getCarModelInfo", refuse: refuse("9999", "系统繁忙") });
  const list = await open();
  await list.deleteTicked();
  // The deletion still reaches the phone. Posting the one car left would put it in place of an
  // account list that was never read.
  expect(await stored()).toEqual([car(2)]);
  expect(list.posts()).toEqual([]);
  straighten();
  await settle(() => lookAgain());
  await list.shows("驰岳X5");
});

it("gives a guest's cars to his account, and nothing to whoever comes after a sign-out", async () => {
  // Nobody is signed in yet, and the car is handed over as a single object instead of a list.
  const list = await open({ id: 1, name: "车1" });
  await settle(signInDemoUser);
  await list.shows("车1", "驰岳X5");
  await list.deleteTicked();
  // The account's answer is released only after the sign-out, and must then fill neither the list
  // nor the storage.
  const answer = hold({ path: "getCarModelInfo" });
  await settle(signInDemoUser);
  await settle(signOut);
  await settle(answer);
  await list.shows("车型库空空的");
  expect(await stored()).toBeUndefined();
});

it("doesn't call a list empty that it could not have", async () => {
  signInDemoUser();
  // Refused once, so the tap on reload gets a proper answer.
  bend({ path: "getCarModelInfo", refuse: refuse("9999", "系统繁忙"), times: 1 });
  const list = await drawScene("CarPk");
  await list.shows("加载失败");
  await list.tap("重新加载");
  await list.shows("驰岳X5");
});

// A guest's cars move into the account that he signs in to, but these already belong to a user.
// They must go in both cases, even when his session has ended without a sign-out.
it.each([
  ["is still signed in", () => {}],
  ["has lost his ticket", SessionStore.lapse],
])("keeps a user's cars from whoever signs in while he %s", async (_, meanwhile) => {
  await STORAGE.save({ key, data: [car(1)] });
  signInDemoUser();
  const list = await open();
  await list.shows("车1");
  meanwhile();
  await settle(signInDemoUser);
  await list.shows("驰岳X5");
  expect(list.text()).not.toContain("车1");
  expect(await stored()).toBeUndefined();
});

it("compares two ticked cars or more, and keeps the ticks", async () => {
  await STORAGE.save({ key, data: [car(1), car(2), car(3)] });
  const list = await open();
  await list.tap("开始对比");
  await list.shows("请选择车辆");
  // The tick is found by its label, the name of the car, and clicked directly.
  const tick = (name: string) =>
    settle(() => list.place.querySelector<HTMLElement>(`[aria-label=${name}]`)?.click());
  await tick("车3");
  await list.tap("开始对比");
  await list.shows("请选择至少两款车型进行对比");
  await tick("车1");
  await list.tap("开始对比");
  // The ids follow the order of the list, not that of the ticks: car 3 was ticked first.
  expect(router.shown).toMatchObject({ key: "CarPkMain", params: { ids: [1, 3] } });
  expect(await stored()).toEqual([car(1, true), car(2), car(3, true)]);
});
