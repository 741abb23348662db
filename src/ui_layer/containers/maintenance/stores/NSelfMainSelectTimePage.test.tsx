/*
 * Plays the way from choosing a slot to paying through drawn scenes, with the service's answers
 * held back or altered where a case needs it. The clock stands at ten in the morning of 2018-03-12
 * in UTC+8 until a test moves it, and expected days and slots are counted from there. open brings
 * up the slot page and openOrder goes on to a filled payment page. Both also return the watched
 * requests, by which tests prove what was sent and what was not.
 */
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { ordersOf } from "@service/data/orders/orders";
import { carsOf, defaultCarOf } from "@service/data/users/garages";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { pick } from "@test/features/maintenance";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { beforeEach, expect, test, vi } from "vitest";
import { monthsToCome } from "./calendar";

const STORES = "getPerformMerchants";
/**
 * Given to each opening of the slot page; a test replaces single values by spreading its own after
 * these.
 */
const job = { partGroupIds: [101, 201], carModelId: 30102, merchantId: 27846010 };
/**
 * Gives null, not an empty list, when the text has no slot at all.
 */
const slotsIn = (text: string) => text.match(/\d\d:00-\d\d:00/g);

// The function returned at the end is run by vitest after each test and brings the real clock
// back.
beforeEach(() => {
  SessionStore.clearLoginInfo();
  // Faking Date alone leaves timers running, so waiting for drawings and answers still works.
  vi.useFakeTimers({ toFake: ["Date"], now: new Date("2018-03-12T10:00+08:00") });
  return () => vi.useRealTimers();
});

/**
 * Requests are watched before the scene is drawn, so the first ones are caught as well. The page
 * opens on tomorrow, which is why 3-13 is awaited.
 */
async function open(params = {}) {
  const sent = watchRequests();
  const screen = await drawScene("NSelfMainSelectTimePage", {
    ...job,
    car: defaultCarOf(demoUser()),
    ...params,
  });
  await screen.shows("3-13", "下单");
  return { screen, sent };
}

/**
 * Signing in comes first, as a guest's tap on a slot would lead to the login. The total of 313
 * already has the coupon taken off; without it the order costs 363.
 */
async function openOrder() {
  signInDemoUser();
  const { screen, sent } = await open();
  await screen.tap("下单 09:00-10:00");
  await screen.shows("2018-03-13(星期二)09:00-10:00", "到店保养券", "总计:¥ 313.00");
  await screen.fill({ 请输入联系人: "林晓", 请输入联系电话: "13900139000", 请输入车牌号码: "12345" });
  return { screen, sent };
}

test.each([
  ["广州市", 27846010, "10:00-11:00"],
  ["东莞市", 29443010, "08:00-09:00"],
])("today in %s hides what is over, unless no store is open", async (cityName, merchantId, first) => {
  const { screen } = await open({ cityName, merchantId });
  expect(slotsIn(screen.text())).toHaveLength(13);
  // At ten o'clock the slot from 10:00 still counts as open and the earlier ones are gone. In the
  // second city no store does business today, so isOver lets even 08:00-09:00 stand.
  await screen.tap("3-12");
  expect(slotsIn(screen.text())?.[0]).toBe(first);
});

test.each(["3-12", "3-13"])(
  "on a page that has stood open, %s is not booked once it is over",
  async (day) => {
    signInDemoUser();
    const { screen } = await open();
    await screen.tap(day);
    // The slot was still bookable when its button was drawn. At 11:30 on the 13th it has ended for
    // either chosen day, and buy has to notice that at the tap.
    vi.setSystemTime(new Date("2018-03-13T11:30+08:00"));
    await screen.tap("下单 10:00-11:00");
    expect(await screen.told()).toBe("当前时间段已失效");
    expect(router.shown?.key).toBe("NSelfMainSelectTimePage");
  },
);

test("a slot that was tapped before another day was picked opens nothing any more", async () => {
  signInDemoUser();
  const { screen } = await open();
  // Holding the settlement leaves time to pick another day before the answer arrives; settle must
  // then drop it.
  const release = hold({ path: "maint-mapi/settlement", times: 1 });
  await screen.tap("下单 09:00-10:00");
  await screen.tap("3-14");
  await settle(release);
  // Waits once more, because a scene that did not open proves something only after pending work
  // has had its turn.
  await settle();
  expect(router.shown?.key).toBe("NSelfMainSelectTimePage");
});

test("the day of the calendar is booked, also when today's stores have failed", async () => {
  signInDemoUser();
  // Fails one request, that of today's list, which is asked for first. The list for the other days
  // still arrives.
  bend({ path: STORES, status: 500, times: 1 });
  const { screen } = await open();
  await screen.tap("日历");
  await screen.shows("2018年6月");
  // June 9 is 89 days after March 12 and so the last day that can be booked.
  await screen.tap("6月9日");
  await arrivalAt("NSelfMainSelectTimePage");
  await screen.tap("下单 09:00-10:00");
  expect(await arrivalAt("NSelfMaintainPayment")).toMatchObject({
    performTime: "2018-06-09(星期六)09:00-10:00",
  });
});

test("the calendar offers ninety days, and names the near ones before the festivals", () => {
  // Chosen so that the four months cross into a new year and New Year's Day falls on the day after
  // tomorrow.
  vi.setSystemTime(new Date("2018-12-30T12:00+08:00"));
  const months = monthsToCome(4);
  const open = months.flatMap(({ cells }) => cells).filter(({ isEffectivity }) => isEffectivity);
  expect(months.map(({ title }) => title)).toEqual(["2018年12月", "2019年1月", "2019年2月", "2019年3月"]);
  // December 1, 2018 is a Saturday, so six blanks come before it.
  expect(months[0]?.cells.findIndex(({ day }) => day === 1)).toBe(6);
  expect(open).toHaveLength(90);
  // Two days ahead is January 1, yet it reads 后天 because near names go first; 46 days ahead is
  // February 14.
  expect([0, 1, 2, 3, 46].map((days) => open[days]?.dateDesc)).toEqual(["今天", "明天", "后天", "2", "情人"]);
});

test("the former city's stores stay away", async () => {
  // Both lists of the first city are held, today's and the other days', and let go once the new
  // city's stores are on the screen.
  const release = hold({ path: STORES, times: 2 });
  const screen = await drawScene("NSelfMainSelectTimePage", { ...job, merchantId: undefined });
  await screen.tap("广州市");
  await pick({ name: "北京市" });
  await screen.shows("朝阳店");
  await settle(release);
  expect(screen.text()).not.toContain("天河店");
});

test("a guest's model becomes his car once, and gets the plate", async () => {
  const { screen } = await open({ car: { carModelId: 30102, carModelName: "驰岳X5", mileage: "5000" } });
  await screen.tap("下单 09:00-10:00");
  await arrivalAt("UserLogin");
  await settle(() => {
    signInDemoUser();
    router.pop();
    // The notice is sent twice to show that keepCar adds the car a single time.
    for (const _ of [1, 2]) events.emit("HAS_LOGIN_NOTIFY", {});
  });
  await screen.tap("下单 09:00-10:00");
  await screen.shows("车牌:粤A");
  await screen.fill({ 请输入联系人: "林晓", 请输入联系电话: "13900139000", 请输入车牌号码: "12345" });
  await screen.tap("去支付");
  await arrivalAt("ConfirmPay");
  // The first two cars are skipped. toMatchObject also compares the length of the list, so a
  // second added car would fail here.
  expect(carsOf(demoUser()).slice(2)).toMatchObject([{ mileage: "5000", plateNumC: "A", plateNum: "12345" }]);
});

test("orders once, at the price without the coupon that was cleared, and leaves both pages", async () => {
  const { screen, sent } = await openOrder();
  const release = hold({ path: "settlement" });
  await screen.tap("到店保养券");
  await screen.shows("使用优惠券");
  await screen.tap("到店保养券");
  await screen.tap("确定");
  // Tapped while the price without the coupon is still held back. The single order body checked
  // further down shows that this tap sent none.
  await screen.tap("去支付");
  await settle(release);
  await screen.shows("1张优惠券", "总计:¥ 363.00");
  // Two taps at once must still make one order.
  await Promise.all([screen.tap("去支付"), screen.tap("去支付")]);

  const { order } = await arrivalAt("ConfirmPay");
  const placed = ordersOf(demoUser()).find(({ orderAmount }) => orderAmount === 363);
  expect(order).toMatchObject({ targetId: placed?.id, fee: "363.00", type: "9" });
  expect(bodiesTo(sent, "submitOrder")).toMatchObject([
    { selectedCoupon: null, customerInfo: { customerName: "林晓", plateNumber: "粤A12345" } },
  ]);
  // Going back from the cashier page reaches the opener, so neither the payment nor the slot page
  // is left beneath it.
  await settle(() => router.pop());
  expect(router.shown?.key).toBe("Opener");
});

test("a refused plate orders nothing, the next tap redeems the coupon, and who has left is not led away", async () => {
  const { screen, sent } = await openOrder();
  bend({ path: "updateCarByItem", refuse: refuse("X", "车牌有误"), times: 1 });
  await screen.tap("去支付");
  expect(await screen.told()).toBe("车牌有误");
  expect(bodiesTo(sent, "submitOrder")).toEqual([]);

  const release = hold({ path: "submitOrder" });
  await screen.tap("去支付");
  // The page is left only after the order has gone out; its answer then arrives with nobody there
  // to be led on.
  await vi.waitFor(() => expect(bodiesTo(sent, "submitOrder")).toHaveLength(1));
  await settle(() => router.pop());
  await settle(release);
  expect(router.shown?.key).toBe("NSelfMainSelectTimePage");
  expect(ordersOf(demoUser()).some(({ orderAmount }) => orderAmount === 313)).toBe(true);
});

test("a price that has changed since it was shown is told before the order", async () => {
  const { screen, sent } = await openOrder();
  // Each later settlement now says 333 while the page shows 313, so the tap has to end in the
  // notice and not in an order.
  bend({ path: "maint-mapi/settlement", data: { totalPrice: 333 } });
  await screen.tap("去支付");
  await screen.shows("商品信息已更新", "总计:¥ 333.00", "去支付");
  expect(bodiesTo(sent, "submitOrder")).toEqual([]);
});
