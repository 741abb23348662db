/*
 * Drives the SelectTime scene for a demo user at a fixed time, 18:00 on a Friday, and checks which
 * payment scene a booking opens and with what, or what the user is told instead. `cart` builds
 * params that already hold the slots, while `advert` builds params from which the screen has to
 * fill the cart itself. Some tests move the clock between drawing and tapping, to reach the check
 * that is made at the tap.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, test, vi } from "vitest";

const cart = (...reserveSchedule: string[]) => ({ sever: true, data: { bespeakInfo: { reserveSchedule } } });
const advert = (record = {}) => ({
  from: "AD",
  obj: { merchantId: "27846010", carModelId: "30102", maintenanceTemplateIds: [1], ...record },
});

beforeEach(() => {
  // Only `Date` is faked, so real timers still run for whatever is awaited. The offset in the
  // string fixes the same instant in every time zone of the machine.
  vi.useFakeTimers({ toFake: ["Date"], now: new Date("2026-06-12T18:00+08:00") });
  signInDemoUser();
  // Vitest runs a function returned from `beforeEach` as the cleanup after each test.
  return () => vi.useRealTimers();
});

// At 18:00 the first slot has ended, so the screen starts on Saturday. The second ends at 00:00,
// which has to count as the end of Friday and not its beginning, so Friday stays.
test.each([
  ["16:30-17:30", "6月13日 (周六) 16:30-17:30"],
  ["23:00-00:00", "6月12日 (周五) 23:00-00:00"],
])("starts on the first day on which %s is still to come", async (slot, bespeakTime) => {
  const screen = await drawScene("SelectTime", cart(slot));
  await screen.tap("下单");
  expect(await arrivalAt("MaintainPayment")).toMatchObject({ bespeakTime });
});

test("a slot that has run out since it was drawn opens nothing", async () => {
  const screen = await drawScene("SelectTime", cart("18:00-19:00"));
  // The row was drawn while its slot was still open, so the refusal has to come from the check at
  // the tap. 19:00 is the very end of the slot and already counts as over.
  vi.setSystemTime(new Date("2026-06-12T19:00+08:00"));
  await screen.tap("下单");
  expect(await screen.told()).toBe("当前时间段已失效");
  expect(router.shown?.key).toBe("SelectTime");
});

test.each(["明天", "周日"])("a card books nothing on %s once that day is there", async (day) => {
  const screen = await drawScene("SelectTime", { yearCard: true, ...cart("18:00-19:00") });
  await screen.tap(day);
  // It is now the first minute of Sunday: Saturday is past, and Sunday has become today, on which
  // a card books nothing although the slot is still 18 hours away.
  vi.setSystemTime(new Date("2026-06-14T00:00+08:00"));
  await screen.tap("下单");
  expect(await screen.told()).toBe("当前时间段已失效");
  expect(router.shown?.key).toBe("SelectTime");
});

test("a card has seven days from tomorrow, whose morning is closed in the evening", async () => {
  const screen = await drawScene("SelectTime", { yearCard: true, data: cart("08:00-09:00").data });
  // The pattern lets the first tab follow the title directly and the slot follow the last tab, so
  // a tab for today or for an eighth day would break it.
  expect(screen.text()).toMatch(/选择时段明天6月13日.*周五6月19日08:00/);
  await screen.tap("下单");
  expect(router.shown?.key).toBe("SelectTime");
  await screen.tap("周日");
  await screen.tap("下单");
  expect(await arrivalAt("YearCarMaintainPayment")).toMatchObject({
    bespeakTime: "6月14日 (周日) 08:00-09:00",
  });
});

test("an advert fills the cart with its packages", async () => {
  const screen = await drawScene("SelectTime", advert());
  await screen.shows("davo养车（天河店）");
  await screen.tap("下单 20:00-21:00");
  expect(await arrivalAt("MaintainPayment")).toMatchObject({ from: "AD", carModelId: 30102 });
  await screen.shows("机油 全合成 5W-30 4L¥ 268.00x1", "更换机油¥ 50.00");
});

// The first model belongs to one of the user's cars, so the edited plate is saved to it and the
// order carries its name. For the second he has no car: the order goes out with the model's id and
// an empty name.
test.each([
  [30204, "修改成功", { carModelId: 30204, carModelName: "安澜L7 2024款 1.5T 舒适型" }],
  [30401, "您的爱车中没有此保养套餐适用的车型，是否继续下单？", { carModelId: 30401, carModelName: "" }],
])(
  "an advert for model %i orders for the user's car of it, or tells that he has none",
  async (carModelId, told, customerInfo) => {
    allowQuickTaps();
    const sent = watchRequests();
    const screen = await drawScene("SelectTime", advert({ carModelId }));
    await screen.tap("下单 20:00-21:00");
    await screen.shows("联系电话：13800138000");
    await screen.tap("编辑用户信息");
    await screen.shows("提交");
    await screen.fill({ 请输入联系人: "林晓", 请输车牌号码: "12345" });
    await screen.tap("提交");
    await screen.shows("车牌：粤A12345");
    await screen.tap("去支付");
    expect(await screen.told()).toBe(told);
    await arrivalAt("ConfirmPay");
    expect(bodiesTo(sent, "cart-mapi/order")).toMatchObject([{ customerInfo }]);
  },
);

test.each([
  [{ maintenanceTemplateIds: [99] }, "请选择保养项"],
  [{ merchantId: 1 }, "暂无符合条件的店铺"],
])("an advert with %o says why it can't be booked", async (record, cause) => {
  const screen = await drawScene("SelectTime", advert(record));
  await screen.shows(cause, "重新加载");
});

test("an advert for a model without data offers another car", async () => {
  const heard = vi.fn();
  events.on("ON_EXCHANGE_CAR", heard);
  const screen = await drawScene("SelectTime", advert({ carModelId: 1 }));
  expect(await screen.told()).toBe("很抱歉，暂无该车型的保养数据哦！我们会尽快录入滴！");
  expect(heard).toHaveBeenCalledOnce();
});
