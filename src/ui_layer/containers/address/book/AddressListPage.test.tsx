/*
 * Drives the address book through its scene, against a service whose answers can be held back,
 * refused or broken. Most cases start from `openToChoose`, which opens the book as a picker with
 * two spied callbacks and waits for both demo addresses. They check which address reaches the
 * caller, when the default tick moves, and what stays on show after a failure.
 */
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { signIn } from "@service/state";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, vi } from "vitest";

/**
 * The demo user's rows in the order shown: 501, the default at first, then 502.
 */
const [HOME, OFFICE] = ["龙口西路82号8栋1203房", "新港东路1088号6楼前台"];
const NO_ADDRESSES = "您还没有收货地址哦！";

beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

/** `tap` takes the last of its kind, so the office's row. */
async function openToChoose() {
  const [callback, haveSetDefaultAddr] = [vi.fn(), vi.fn()];
  const book = await drawScene("AddressListPage", { callback, haveSetDefaultAddr });
  await book.shows(HOME, OFFICE);
  // Reads the ticks in row order, so ["false", "true"] means that the office is the default.
  const ticks = () =>
    [...book.place.querySelectorAll("[role=radio]")].map((box) => box.getAttribute("aria-checked"));
  async function editOffice() {
    await book.tap("编辑");
    await book.shows("所在地区");
    await book.fill({ 请输入详细地址: "阅江中路380号" });
    await book.tap("保存");
    // The form closes after a save, but the list has not been asked for again by then.
    await vi.waitFor(() => expect(router.shown?.key).toBe("AddressListPage"));
  }
  const listed = () => book.store.getState().addresslist.data.map(({ address }) => address);
  // The book reloads only a second after a save, which is as long as `waitFor` waits by default;
  // hence the longer limit.
  const editArrives = () => vi.waitFor(() => expect(listed()).toEqual([HOME, "阅江中路380号"]), 5000);
  return { ...book, callback, haveSetDefaultAddr, ticks, editOffice, editArrives };
}

it("hands back exactly the address tapped, whatever was opened or deleted before", async () => {
  const book = await openToChoose();
  await book.tap("编辑");
  await book.shows("所在地区");
  await book.tap("返回");
  await book.tap("删除");
  await book.tap("确定");
  await vi.waitFor(() => expect(book.text()).not.toContain(OFFICE));
  // Neither a form left without saving nor a deletion may count as a choice.
  expect(book.callback).not.toHaveBeenCalled();

  await book.tap(HOME);
  expect(book.callback.mock.calls).toMatchObject([[{ id: 501, countyId: 440106 }]]);
  expect(router.shown?.key).toBe("Opener");
});

it("hands back an edited address once, also when the book is left at once", async () => {
  const book = await openToChoose();
  await book.editOffice();
  // Leaves while the reload after the save is still to come; the callback must run all the same.
  await settle(() => router.pop());
  await book.editArrives();
  expect(book.callback.mock.calls).toMatchObject([[{ id: 502, address: "阅江中路380号" }]]);
});

it("lets no edit overtake the address that was tapped after it", async () => {
  const book = await openToChoose();
  // Holding the list keeps the edit unfinished until after HOME is tapped. Its late arrival must
  // not add a second call for 502.
  const release = hold({ path: "address-mapi/list" });
  await book.editOffice();
  await book.tap(HOME);
  release();
  await book.editArrives();
  expect(book.callback.mock.calls).toMatchObject([[{ id: 501 }]]);
});

it("ticks a new default at once, and takes the tick back when it is refused", async () => {
  const book = await openToChoose();
  // Held first, so the tick can be seen before the answer, and refused once only, so the second
  // tap goes through.
  const release = hold({ path: "setDefault", refuse: refuse("9999", "系统繁忙"), times: 1 });
  await book.tap("设为默认");
  expect(book.ticks()).toEqual(["false", "true"]);
  release();
  await book.shows("系统繁忙");
  expect(book.ticks()).toEqual(["true", "false"]);
  expect(book.haveSetDefaultAddr).not.toHaveBeenCalled();

  await book.tap("设为默认");
  await book.shows("设置成功!");
  expect(book.ticks()).toEqual(["false", "true"]);
  expect(book.haveSetDefaultAddr.mock.calls).toMatchObject([[{ id: 502 }]]);
  // Setting a default does not close the book, whereas tapping a row does.
  expect(router.shown?.key).toBe("AddressListPage");
});

it("keeps a new default one when it is edited before the book has come again", async () => {
  // Watching starts before the scene is drawn, so no request is missed.
  const [sent, book] = [watchRequests(), await openToChoose()];
  // With the list failing, the rows still carry the old default. Only the page's own tick knows
  // better, and the edit must send that.
  bend({ path: "address-mapi/list", status: 500 });
  await book.tap("设为默认");
  await book.shows("网络异常");
  await book.editOffice();
  expect(bodiesTo(sent, "address-mapi/update")).toMatchObject([{ id: 502, default: true }]);
});

it("keeps its rows when a deletion or a later load fails", async () => {
  const book = await openToChoose();
  bend({ path: "delete", refuse: refuse("9999", "地址使用中") });
  await book.tap("删除");
  await book.tap("确定");
  await book.shows("地址使用中", OFFICE);

  // The reopened book fails to load, yet shows the rows that the store still holds, along with the
  // message.
  bend({ path: "address-mapi/list", status: 500 });
  await settle(() => router.pop());
  await settle(() => router.push("AddressListPage"));
  await book.shows("网络异常", HOME, OFFICE);
});

it("tells a failed load from an empty book, and shows each user his own", async () => {
  // Nothing has been loaded yet, so the failure takes the place of the rows and must not read as
  // an empty book.
  bend({ path: "address-mapi/list", status: 500 });
  const book = await drawScene("AddressListPage");
  await book.shows("加载失败");
  expect(book.text()).not.toContain(NO_ADDRESSES);
  straighten();
  await book.tap("重新加载");
  await book.shows(HOME);

  const newcomer = { id: "2", mobile: "13900139000", password: "", nickname: "" };
  // Another user signs in while the book is open; the first user's rows must go.
  await settle(() => SessionStore.saveLoginInfo(signIn(newcomer)));
  await book.shows(NO_ADDRESSES);
});
