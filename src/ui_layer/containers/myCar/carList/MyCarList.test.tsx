/*
 * Runs the car list with a real store and router, and checks picking, deleting, loading and
 * adding. Each test starts with open, which lays out the pages, sets the current car and waits for
 * the list to settle; it then taps and compares the text, the store, the shown page or the
 * requests. Where hold keeps an answer back, a second action falls in between, which is how the
 * lock and the shared records are tested.
 */
import { SessionStore } from "@network/SessionStore";
import { flushInteractions } from "@platform/interactions";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { ok } from "@service/types";
import { changeMyDefaultCar } from "@store/actions/MyCarActions";
import { createAppStore } from "@store/createAppStore";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import MyCarList, { type MyCarListParams } from "./MyCarList";

async function open(params: MyCarListParams, current = 701) {
  signInDemoUser();
  // Only the keys of the pages matter here, so each one draws nothing.
  const blank = async () => ({ default: () => null });
  const keys = ["MainScreen", "MaintainCenter", "BeforeMainterance", "MyCarList", "SelectBrands", "CarInfo"];
  router.start(keys.map((key) => [key, blank]));
  // Pushes MaintainCenter, BeforeMainterance and MyCarList in this order, so that the list has
  // pages under it to go back to.
  for (const key of keys.slice(1, 4)) router.push(key);
  const store = createAppStore({});
  // Must come before the list is drawn, which looks for this id among its cars as soon as they
  // arrive.
  store.dispatch(changeMyDefaultCar({ id: current }));
  const list = await drawScreen(
    <Provider store={store}>
      <MyCarList {...params} />
    </Provider>,
  );
  // Any of the three outcomes ends the wait, as some tests open an empty list or one that can't be
  // loaded.
  await settle(() => vi.waitFor(() => expect(list.text()).toMatch(/安澜L7|没有|加载失败/)));
  /** Taps a button of the car at this place. */
  const press = (text: string, place: number) => {
    // The place counts only buttons with exactly this text: 1 for 删除 is the second car that has
    // one.
    const buttons = [...list.place.querySelectorAll<HTMLElement>("[role=button]")];
    return settle(() => buttons.filter((button) => button.textContent === text)[place]?.click());
  };
  return { ...list, press, current: () => store.getState().mycar.data };
}

it("hands the picked car over as the default one, and goes back to who asked", async () => {
  const callBack = vi.fn();
  const list = await open({ from: "BeforeMainterance", jumpType: "1", callBack });
  await list.tap("安澜L7 2024款 1.5T 舒适型");
  // The list hands the car over only when idle, and this brings that moment about.
  flushInteractions();
  expect(callBack.mock.calls).toEqual([[expect.objectContaining({ id: 702, myDefault: true }), true]]);
  expect(router.shown?.key).toBe("MaintainCenter");
  await vi.waitFor(() => expect(list.current()).toMatchObject({ id: 702, myDefault: true }));
});

it("deletes neither the current nor the default car", async () => {
  // Here 702 is the current car while the list has another one as its default, so each half of the
  // check in remove has to refuse one.
  const list = await open({ from: "UserCenter", bottomShow: "1" }, 702);
  const sent = watchRequests();
  for (const place of [0, 1]) {
    await list.press("删除", place);
    await list.tap("确定删除");
    expect(await list.told()).toBe("无法删除使用中的车辆");
  }
  // The refusal comes before any request.
  expect(sent).toEqual([]);
});

it("keeps the current car when another one is deleted", async () => {
  const list = await open({ from: "UserCenter", bottomShow: "1" });
  await list.tap("删除");
  await list.tap("确定删除");
  await vi.waitFor(() => expect(list.text()).toContain("删除成功"));
  expect(list.text()).not.toContain("安澜L7");
  expect(list.current()).toMatchObject({ id: 701, myDefault: true });
});

it("keeps what is changed in one car while another one is being deleted", async () => {
  const list = await open({ from: "UserCenter", bottomShow: "1" });
  const release = hold({ path: "/mycar-mapi/deleteCar", times: 1 });
  for (const button of ["删除", "确定删除"]) await list.tap(button);
  await list.press("编辑", 0);
  // The editor gets the list's own record. A write to it must therefore outlast the answer to the
  // deletion, which replaces the list.
  const { carInfo } = router.shown?.params ?? {};
  Object.assign(Object(carInfo), { carModelName: "驰岳 改" });
  await settle(release);
  await list.shows("删除成功", "驰岳 改");
});

it("deletes no car while it is being made the default one", async () => {
  const list = await open({ from: "UserCenter", bottomShow: "1" });
  const sent = watchRequests();
  const release = hold({ path: "/mycar-mapi/", times: 1 });
  for (const button of ["设为默认", "删除", "确定删除"]) await list.tap(button);
  await settle(release);
  // One request only: the deletion was confirmed while the lock was taken, and is dropped rather
  // than put off.
  expect([sent.length, list.current().id]).toEqual([1, 702]);
  expect(list.text()).toContain("安澜L7");
});

it("keeps the other cars when a deletion is answered without them", async () => {
  const list = await open({ from: "UserCenter", bottomShow: "1" });
  // The deletion succeeds but brings no list, so the cars that are left must come from those
  // already shown.
  bend({ path: "/mycar-mapi/", refuse: ok(null), times: 1 });
  for (const button of ["删除", "确定删除"]) await list.tap(button);
  await list.shows("删除成功", "已设为默认");
  expect(list.current().id).toBe(701);
});

it("offers to load again what is no list of cars", async () => {
  // A success whose data is no array has to count as a failed load, not as a user without cars.
  bend({ path: "/mycar-mapi/list", refuse: ok({}), times: 1 });
  const list = await open({});
  await list.tap("重新加载");
  await list.shows("安澜L7");
});

it("shows the next user none of the last one's cars", async () => {
  const list = await open({ from: "UserCenter" });
  bend({ path: "/mycar-mapi/list", refuse: ok([]) });
  // Another login is a change of user, on which the list must drop its cars and ask again.
  await settle(() => SessionStore.saveLoginInfo({ token: "other" }));
  await vi.waitFor(() => expect(list.text()).toContain("您还没有添加爱车"));
});

it("opens the picker for an eleventh car only when there is room", async () => {
  // Ten cars already reach MOST_CARS, which is compared with >=, so the eleventh is refused.
  const cars = Array.from({ length: 10 }, (_, id) => ({ id, carModelName: "安澜L7" }));
  bend({ path: "/mycar-mapi/list", refuse: ok(cars), times: 1 });
  const full = await open({});
  await full.tap("添加爱车");
  expect(await full.told()).toBe("提示");
  expect(router.shown?.key).toBe("MyCarList");
  await full.close();
  bend({ path: "/mycar-mapi/list", refuse: ok([]), times: 1 });
  const empty = await open({});
  await empty.tap("添加爱车");
  expect(router.shown?.key).toBe("SelectBrands");
});
