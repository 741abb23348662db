/*
 * Drives the test-drive form the way a buyer does and checks what is shown, sent and stored. Each
 * scene comes from `open`, which returns only when the booking button is drawn, so the first
 * offer, series and model have settled by then. Answers are changed with `bend` or delayed with
 * `hold`, and `watchRequests` gathers the bodies that go out. The stored form passes from one
 * scene to the next through `STORAGE`, which the tests of remembering rely on.
 */
import { STORAGE } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { allLeads } from "@service/data/carSales/leads";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it } from "vitest";
import { forgetOldForm, storedFormOf } from "./testDriveForm";

const CONTACT = { userName: "林先生", userPhone: "13900001111" };

beforeEach(() => SessionStore.clearLoginInfo());

/**
 * Later keys win in the spread, so `params` may replace brand 3.
 */
async function open(params: object = {}) {
  const form = await drawScene("TestDrive", { brandId: 3, ...params });
  await form.shows("预约试驾");
  return form;
}

it("books the chosen series at the nearest dealer, and tells of a repeated booking", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const form = await open();
  // The first series text stands in the row and opens the sheet; the second is picked from that
  // sheet.
  for (const text of ["一个月内", "驰岳X5", "驰岳T9"]) await form.tap(text);
  await form.shows("驰岳T9 2025款");
  await form.tap("预约试驾");
  await form.shows("预约成功!");
  expect(Object.fromEntries(new URLSearchParams(String(sent.at(-1)?.body)))).toEqual({
    brandId: "3",
    brandName: "驰岳",
    carSerialId: "391",
    carSerialName: "驰岳T9",
    carModelId: "39101",
    carModelName: "驰岳T9 2025款 1.5T 舒适型",
    subDriveTime: "一个月内",
    provinceId: "27845",
    provinceName: "广东省",
    cityId: "27846",
    cityName: "广州市",
    merchantId: "27846134",
    merchantName: "广州宏泰驰岳黄埔店(广州市黄埔区机场路327号)",
    linkman: "云车主",
    mobile: "13800138000",
    customerId: "10001",
    channel: "NCAR_ANDROID",
  });
  // One request for the series that was filled in on opening, one for the series picked by hand.
  expect(sent.filter(({ url }) => url.includes("driveApi/getCarModel"))).toHaveLength(2);
  await form.tap("预约试驾");
  await form.shows("您已经预约过了，无需重复提交!");
  expect(allLeads()).toHaveLength(1);
});

it("tells of a lost booking after the buyer has left", async () => {
  const form = await open(CONTACT);
  // The answer stays back until `release` is called, so the screen is gone before the failure
  // comes in.
  const release = hold({ path: "addSubscribeDrive", status: 500 });
  await form.tap("预约试驾");
  await settle(() => router.pop());
  await settle(release);
  await form.shows("暂时无法确认");
});

it.each([
  ["getCarSerial", "请选择车系"],
  ["getCarModel", "请选择车型"],
])("books no former car when %s fails for another dealer", async (path, complaint) => {
  const form = await open(CONTACT);
  // Bent only after the form is filled, so a former series and model are there that could wrongly
  // stay with the new dealer.
  bend({ path, status: 500 });
  for (const text of ["所在城市:", "深圳市"]) await form.tap(text);
  await form.shows("加载失败");
  await form.tap("预约试驾");
  expect(await form.told()).toBe(complaint);
  straighten();
  await form.tap("加载失败，点击重试");
  await form.shows("2025款");
});

it("leads from the marked province to its first city too", async () => {
  const form = await open(CONTACT);
  for (const text of ["所在城市:", "深圳市"]) await form.tap(text);
  await form.shows("福田店");
  // The first tap opens the chooser from the row, the second picks the province that is already
  // marked in it.
  for (const text of ["广东省", "广东省"]) await form.tap(text);
  await form.shows("虎门店");
});

it("tries the brand's first city where the user's has no dealer", async () => {
  // Only the first dealer request comes back empty; the second, for the brand's first city, is
  // answered as usual.
  bend({ path: "driveApi/getMerchant", data: [], times: 1 });
  await (await open()).shows("合肥市", "驰岳X5 2025款");
});

it("tells of places that can't be had, and refuses the booking", async () => {
  bend({ path: "getCityList", status: 500 });
  const form = await open(CONTACT);
  expect(await form.told()).toBe("网络异常,加载失败");
  await form.tap("预约试驾");
  // Province and city still hold the default names and pass their checks, so the dealer is the
  // first to be complained of.
  expect(await form.told()).toBe("请选择经销商");
});

it("remembers the form for the same brand, but not its customer, and not for the next user", async () => {
  const first = await open(CONTACT);
  for (const text of ["驰岳X5", "驰岳X3"]) await first.tap(text);
  await first.shows("驰岳X3 2025款");
  await first.close();
  // Puts a foreign customer into the stored form; the booking below must still send
  // `customerId=0`.
  await STORAGE.save({
    key: "defaultreservationdata",
    data: { ...(await storedFormOf(3)), customerId: 777 },
  });
  expect(await storedFormOf(1)).toBeUndefined();

  const sent = watchRequests();
  // The brand comes as a string here, though it was stored as a number: `storedFormOf` compares
  // both as text.
  const second = await open({ brandId: "3" });
  await second.tap("预约试驾");
  await second.shows("预约成功!");
  expect(String(sent.at(-1)?.body)).toMatch(/carSerialId=390&.*customerId=0&.*mobile=13900001111/);

  signInDemoUser();
  expect(await storedFormOf(3)).toBeUndefined();
});

// The limit is 5 * 60,000 = 300,000 ms and counts as too old itself, so 290,000 is kept and
// 300,000 is not.
it.each([
  [290_000, true],
  [300_000, false],
])("%i ms after leaving, the form is kept: %s", async (ago, kept) => {
  await STORAGE.save({ key: "defaultreservationdata", data: { brandId: 3 } });
  await STORAGE.save({ key: "currentnewtimekey", data: Date.now() - ago });
  await forgetOldForm();
  expect((await storedFormOf(3)) !== undefined).toBe(kept);
});
