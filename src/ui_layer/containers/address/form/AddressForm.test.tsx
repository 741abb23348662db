/*
 * Draws the address pages as whole scenes and checks what the user is told, what is posted and
 * what the caller's callback receives. The tests tap and fill by the visible labels and hints,
 * while requests run against a service whose answers can be held back, bent or refused. The
 * phone's position and the geocoder's answers are separate steps, so a test can choose the order
 * in which they arrive. Much of the file is about that order: late or unasked answers must not
 * replace what is newer.
 */
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { PATIENCE_MS } from "@platform/patience";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";

/**
 * The mock below is hoisted above the imports, so the function that it returns has to be created
 * in a hoisted block too.
 */
const position = vi.hoisted(() => vi.fn());
vi.mock("@platform/position", () => ({ currentPosition: position }));

const home = {
  id: 501,
  name: "陈伟",
  mobile: "13800138000",
  province: "广东省",
  city: "广州市",
  county: "天河区",
  street: "石牌街道",
  streetId: 440106005,
  address: "龙口西路82号",
  default: true,
};
const typed = { 请输入收货人姓名: "李娜", 请输入手机号码: "13900139000", 请输入详细地址: "建国路1号" };

beforeEach(() => {
  signInDemoUser();
  // The position is refused unless a test overrides this, so a region appears only by a test's own
  // doing.
  position.mockRejectedValue(new Error("refused"));
  allowQuickTaps();
});

/**
 * Plays the geocoder's answer without looking whether the form has asked for one. Only the
 * district varies; the rest stays in 广州市.
 */
function geocoderAnswers(district: string) {
  const addressDetail = { province: "广东省", city: "广州市", district, streetName: "", streetNumber: "" };
  const place = { code: 0, address: "", latitude: 23, longitude: 113, addressDetail };
  return settle(() => events.emit("onGetReverseGeoCodeResult", place));
}

function watchSaves() {
  const sent = watchRequests();
  // The filter runs when the returned function is called, so it also covers what was sent after
  // the watching began. Requests other than POST are left out before their bodies are parsed.
  return () => sent.filter(({ method }) => method === "POST").map(({ body }) => JSON.parse(String(body)));
}

/** Takes the region that the wheels open on. */
async function pickRegion(form: Awaited<ReturnType<typeof drawScene>>) {
  await form.tap("所在地区");
  await form.shows("天津");
  await form.tap("确定");
  await form.shows("北京北京市朝阳区");
}

it.each([
  ["AddressAddPage", { 请输入收货人姓名: "" }, "请输入收货人姓名"],
  ["AddressAddPage", { 请输入收货人姓名: "\u3000" }, "收货人姓名不能为空格"],
  ["AddressAddPage", { 请输入手机号码: "" }, "请输入手机号"],
  ["AddressAddPage", { 请输入手机号码: "23900139000" }, "请输入正确的手机号码"],
  ["AddressAddPage", { 请输入详细地址: "" }, "详细地址不能为空"],
  ["AddressAddPage", { 请输入详细地址: "路".repeat(36) }, '抱歉！您输入的"详细地址"文字过长！'],
  ["AddressEditPage", { 请输入手机号码: "" }, "请输入正确的手机号码"],
  ["AddressEditPage", { 请输入详细地址: "" }, "请输入详细地址"],
  ["AddressEditPage", { 请输入详细地址: "  " }, "详细地址不能为空格"],
])("%s refuses %j", async (key, wrong, message) => {
  const form = await drawScene(key, { addressData: home });
  // A new address needs a region first, or the form could stop at the missing region instead of at
  // the field under test.
  if (key === "AddressAddPage") await pickRegion(form);
  // The wrong entry is spread last, so it replaces its valid counterpart and leaves exactly one
  // field at fault.
  await form.fill({ ...typed, ...wrong });
  await form.tap("保存");
  expect(await form.told()).toBe(message);
});

it.each([
  ["is refused", undefined],
  ["has a name that was lost", { latitude: 23, longitude: 113 }],
])("saves no region that nobody has chosen when the phone's position %s", async (_why, found) => {
  if (found) position.mockResolvedValue(found);
  const saves = watchSaves();
  const form = await drawScene("AddressAddPage");
  await form.fill(typed);
  await form.shows("请选择所在地区");
  // 北京 and 建外 belong to the region that the wheels open on and to its first street. Showing them
  // here would pass off a default as the user's choice.
  expect(form.text()).not.toMatch(/北京|建外/);
  await form.tap("保存");
  expect(await form.told()).toBe("请选择所在地区");
  expect(saves()).toEqual([]);
});

it("adds one address for two taps, with the first street and the county's id", async () => {
  const [saves, callback] = [watchSaves(), vi.fn()];
  const form = await drawScene("AddressAddPage", { callback });
  await pickRegion(form);
  await form.shows("建外街道");
  await form.fill(typed);
  // The held request keeps the first save unfinished while the second tap arrives. Without the
  // hold the form might be closed before that tap, and the test would prove nothing.
  const release = hold({ path: "create" });
  await form.tap("保存");
  await form.tap("保存");
  release();
  await form.shows("添加地址成功!");
  expect(saves()).toEqual([
    {
      province: "北京",
      city: "北京市",
      county: "朝阳区",
      countyId: 110105,
      street: "建外街道",
      streetId: 110105001,
      address: "建国路1号",
      mobile: "13900139000",
      name: "李娜",
    },
  ]);
  expect(callback).toHaveBeenCalledOnce();
  expect(router.shown?.key).toBe("Opener");
});

it("saves without the county's id when that is long in coming", async () => {
  const saves = watchSaves();
  const form = await drawScene("AddressEditPage", { addressData: home });
  // Timers stop only after the form is drawn, so that drawing it can still use real time. From
  // here the clock moves by pass() alone.
  stopTimers();
  // The lookup of the county's id never gets an answer. The save has to go ahead by itself once
  // PATIENCE_MS has gone by.
  bend({ path: "getCountyByCity", silent: true });
  await form.tap("保存");
  await pass(PATIENCE_MS);
  expect(saves()).toMatchObject([{ id: 501, street: "石牌街道" }]);
});

it("takes only the position that it has asked for, and only the newest county's street", async () => {
  const form = await drawScene("AddressEditPage", { addressData: home });
  // Nobody has tapped 定位 yet, so this answer must be ignored and 天河区 must stay.
  await geocoderAnswers("越秀区");
  await form.shows("广东省广州市天河区", "石牌街道");

  // Only the next request for streets is held, which is the one for 越秀区. The one for 海珠区 is
  // answered at once, so the older list arrives last and must not replace 赤岗街道.
  const release = hold({ path: "getChildRegion", times: 1 });
  await form.tap("定位");
  await geocoderAnswers("越秀区");
  await form.tap("定位");
  await geocoderAnswers("海珠区");
  await form.shows("赤岗街道");
  await settle(release);
  await form.shows("广东省广州市海珠区", "赤岗街道");
});

it.each([
  [false, "广东省广州市越秀区"],
  [true, "北京北京市朝阳区"],
])(
  "moves a new address to the phone's position, unless the user has picked a region: %s",
  async (picks, region) => {
    const ReverseGeocode = vi.fn();
    standIn("BaiduGeocode", { ReverseGeocode });
    onTestFinished(() => standIn("BaiduGeocode", undefined));
    position.mockResolvedValue({ latitude: 23, longitude: 113 });
    const form = await drawScene("AddressAddPage");
    // Waits until the form has asked the geocoder, because an answer that comes before the
    // question would be dropped in both cases.
    await vi.waitFor(() => expect(ReverseGeocode).toHaveBeenCalledWith({ latitude: 23, longitude: 113 }));
    // The pick falls between the question and its answer, so the answer for 越秀区 comes too late to
    // move the region.
    if (picks) await pickRegion(form);
    await geocoderAnswers("越秀区");
    await form.shows(region);
  },
);

it("locates a known address too when the phone's position comes only after the tap", async () => {
  const ReverseGeocode = vi.fn();
  standIn("BaiduGeocode", { ReverseGeocode });
  onTestFinished(() => standIn("BaiduGeocode", undefined));
  // Starts as an empty function and is replaced by the promise's resolver, which lets the test
  // deliver the position after the tap.
  let tell = (_: object) => {};
  position.mockReturnValue(new Promise((found) => (tell = found)));
  const form = await drawScene("AddressEditPage", { addressData: home });
  await form.tap("定位");
  await settle(() => tell({ latitude: 23, longitude: 113 }));
  expect(ReverseGeocode).toHaveBeenLastCalledWith({ latitude: 23, longitude: 113 });
});

it("never offers or saves the street of a former county", async () => {
  const saves = watchSaves();
  const form = await drawScene("AddressEditPage", { addressData: home });
  await form.tap("街道");
  await form.shows("猎德街道");
  await form.tap("猎德街道");

  // The request hangs until the release and then fails, so the rows pass through 加载中 and 加载失败. In
  // neither state may 猎德街道, a street of 天河区, be on offer.
  const release = hold({ path: "getChildRegion", status: 500 });
  await form.tap("定位");
  await geocoderAnswers("越秀区");
  await form.tap("街道");
  expect(form.text()).toContain("加载中");
  release();
  await form.shows("加载失败");
  expect(form.text()).not.toContain("猎德街道");

  // The refusal comes after the body has been sent, so the posted entries can still be checked:
  // the new county with its own id, and no street from the former one.
  bend({ path: "update", refuse: refuse("9999", "") });
  await form.tap("保存");
  await form.shows("新增地址失败");
  expect(await form.told()).toBe("错误");
  expect(saves()).toEqual([{ ...home, county: "越秀区", countyId: 440104, street: "", streetId: "" }]);
});

it("asks before a change is lost", async () => {
  const form = await drawScene("AddressEditPage", { addressData: home });
  await form.fill({ 请输入收货人姓名: "李娜" });
  await form.tap("返回");
  expect(await form.told()).toBe("放弃修改地址?");
  expect(router.shown?.key).toBe("Opener");
});

it.each([
  [{}, "   建国路1号"],
  [home, "广东省 广州市 天河区 石牌街道 建国路1号"],
])("hands an order's contact address back without saving it", async (addressData, str) => {
  const [saves, callback] = [watchSaves(), vi.fn()];
  const form = await drawScene("AddressEditVirtualGoodPage", { addressData, callback });
  // Filling in the detail is enough even for the empty start, since this page checks neither a
  // name, a mobile nor a region.
  await form.fill({ 请输入详细地址: "建国路1号" });
  await form.tap("保存");
  expect(callback.mock.calls).toMatchObject([[{ address: "建国路1号", str }]]);
  expect(saves()).toEqual([]);
});
