/*
 * Plays through buying a car wash against a simulated service: the store list with its filters,
 * signing in, the cart, the order form, coupons and sending. `openList` draws the list and records
 * the requests, and `openOrder` builds on it by fixing the clock, signing in the demo user and
 * tapping the first wash. `bend` and `hold` change or delay single answers, so that refusals and
 * late answers can be staged. Checks look both at the text on the screen and at the bodies that
 * were sent.
 */
import { cacheCustomerInfo } from "@app/services/user/customer";
import { SessionStore } from "@network/SessionStore";
import { UserAddressService } from "@network/UserAddressService";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { ordersOf } from "@service/data/orders/orders";
import { defaultCarOf } from "@service/data/users/garages";
import { redeemable } from "@service/data/wallet/kinds";
import { grant } from "@service/data/wallet/wallet";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { afterEach, beforeEach, expect, test, vi } from "vitest";

const SEARCH = "/life-main-mapp/beauty-mapi/wash/search";
const ORDER = "/life-main-mapp/cart-mapi/order";
const [NAME, PHONE, PLATE] = ["请输入联系人", "请输入联系电话", "请输车牌号码"];
/**
 * The form keeps province and letter apart from the number, so this plate is sent as 粤A1234学.
 */
const GOOD = { [NAME]: "林晓", [PHONE]: "13900139000", [PLATE]: "1234学" };

beforeEach(() => void allowQuickTaps());
// Tests set the clock or fake the timers; without this the next test would inherit their time.
afterEach(() => void vi.useRealTimers());

async function openList() {
  // Recording has to begin before the screen is drawn, or the first search would be missed.
  const sent = watchRequests();
  const screen = await drawScene("CarWashDetail");
  await screen.shows("davo养车（天河店）");
  // Many rows carry the same button text, so this clicks the first exact match. If there is none,
  // nothing is clicked and the test fails only at its next wait.
  const first = (text: string) =>
    settle(() =>
      [...screen.place.querySelectorAll<HTMLElement>("[role=button]")]
        .find((one) => one.textContent === text)
        ?.click(),
    );
  return { ...screen, sent, first };
}

/** The first wash of the nearest store, for 35 yuan. */
async function openOrder(time = "2026-06-05T10:30") {
  // The offset fixes the same moment whatever the machine's time zone. As no fake timers are in
  // use, only Date is mocked and real timeouts go on running.
  vi.setSystemTime(new Date(`${time}+08:00`));
  signInDemoUser();
  const screen = await openList();
  await screen.first("购买");
  await screen.shows("需支付: ￥35.00");
  const ticked = () => screen.place.querySelector("[role=radio][aria-checked=true]")?.textContent;
  // `ticked` and `orders` are functions because they must read the page and the requests at the
  // time of the check, not when the screen opens.
  return { ...screen, ticked, orders: () => bodiesTo(screen.sent, ORDER) };
}

test("the filters add up, and each load folds the rows", async () => {
  const screen = await openList();
  await screen.first("点击展开");
  await screen.shows("点击收起");
  await screen.tap("附近");
  await screen.tap("海珠区");
  await screen.shows("davo养车（海珠店）");
  expect(screen.text()).not.toMatch(/点击收起|天河店/);

  for (const text of ["全部店铺", "4S店", "全部服务", "打蜡"]) {
    await settle(() =>
      [...screen.place.querySelectorAll<HTMLElement>("[role=tab], [role=radio]")]
        .findLast((one) => one.textContent === text)
        ?.click(),
    );
  }
  // The last request carries the district picked earlier together with both new choices, wax and
  // type 1. Sorting was not touched and goes out empty.
  expect(decodeURI(screen.sent.at(-1)?.url ?? "")).toContain("?category=wax&cityName=海珠区&orderBy=&type=1");
  await vi.waitFor(() => expect(screen.text().match(/购买/g)).toHaveLength(1));
});

test("a failed search leaves neither the former stores nor the word that there are none", async () => {
  const screen = await openList();
  // The refusal is set up after the list has opened, so the first search succeeds and there are
  // stores on the screen that have to go.
  bend({ path: SEARCH, refuse: refuse("9999", "系统繁忙") });
  await screen.tap("附近");
  await screen.tap("海珠区");
  await screen.shows("系统繁忙");
  expect(screen.text()).not.toMatch(/天河店|暂无符合条件的店铺/);
});

test("a guest is asked to sign in before anything is bought", async () => {
  SessionStore.clearLoginInfo();
  const screen = await openList();
  await screen.first("购买");
  await arrivalAt("UserLogin");
  // The cart must not have been asked for: signing in comes before the request, not after its
  // refusal.
  expect(bodiesTo(screen.sent, "addCar")).toEqual([]);
});

test("while one wash hangs, another can be bought", async () => {
  signInDemoUser();
  const screen = await openList();
  // Only the first request for the cart is left without an answer; the second is served as usual.
  bend({ path: "addCar", silent: true, times: 1 });
  await screen.first("购买");
  await screen.tap("加载中");
  await screen.tap("购买");
  // The two bodies must differ, which shows that the second tap bought another wash, and the order
  // screen must open with that second one.
  const [hanging, bought] = bodiesTo(screen.sent, "addCar");
  expect(bought).not.toEqual(hanging);
  expect(await arrivalAt("WashCarOrder")).toMatchObject({ goods: { id: bought.addItems[0].skuId } });
});

test("a wash is ordered for tomorrow with both coupons, and the car learns its plate", async () => {
  // The coupon is granted before `openOrder` sets the clock, so the same moment is set here first.
  vi.setSystemTime(new Date("2026-06-05T10:30+08:00"));
  for (const kind of [redeemable.get("TIANHE5")]) if (kind) grant(demoUser(), kind);
  const screen = await openOrder();
  expect(bodiesTo(screen.sent, "addCar")).toEqual([
    {
      cityName: "广州市",
      shoppingType: "4",
      addItems: [{ itemType: "1", skuId: 278460100, merchantId: 27846010, quantity: "1" }],
    },
  ]);
  for (const text of ["预约时间", "明天 (6月6日)", "08:00-09:00", "确定"]) await screen.tap(text);
  // Each coupon is picked and confirmed on its own page; afterwards the row's title is followed
  // directly by the coupon's name, hence `row + coupon`.
  for (const [row, coupon] of [
    ["店铺优惠", "davo养车天河店洗车券"],
    ["优惠劵", "洗车美容券"],
  ] as const) {
    await screen.tap(row);
    await screen.shows(coupon);
    await screen.tap(coupon);
    await screen.tap("确定");
    await screen.shows(row + coupon);
  }
  // The wash costs 35.00, and both coupons together take off 15.00, which leaves 20.00. The
  // payment screen below must be given the same amount.
  await screen.shows("优惠:-￥15.00", "需支付: ￥20.00");
  await screen.fill(GOOD);
  await screen.tap("去支付");
  await arrivalAt("ConfirmPay");

  expect(router.shown?.params.order).toMatchObject({ fee: "20.00", type: "8" });
  expect(screen.orders()).toMatchObject([
    { shoppingType: 4, bespeakInfo: "明天 (6月6日) 08:00-09:00", customerInfo: { plateNumber: "粤A1234学" } },
  ]);
  // The saved car holds the bare number, without 粤A.
  expect(defaultCarOf(demoUser())?.plateNum).toBe("1234学");
});

test.each([
  ["once it has ended", "2026-06-05T11:00"],
  ["after midnight", "2026-06-06T08:00"],
])("a slot of today can't be ordered %s", async (_when, time) => {
  const screen = await openOrder();
  // At 10:30 the slot 09:00-10:00 is already over, so the last tap must leave 10:00-11:00 ticked.
  for (const text of ["预约时间", "今天 (6月5日)", "10:00-11:00", "09:00-10:00"]) await screen.tap(text);
  expect(screen.ticked()).toBe("10:00-11:00");
  // The clock moves on while the screen stays open. 11:00 is the very end of the slot and already
  // counts as too late. At 08:00 the next day the hour alone would still lie before the slot, so
  // the day has to be compared too.
  vi.setSystemTime(new Date(`${time}+08:00`));
  await screen.tap("去支付");
  expect(await screen.told()).toBe("当前时间段已失效");
});

test("after closing time the sheet opens on tomorrow, and any time stays chosen", async () => {
  // The last evening of June also tests the turn of the month: tomorrow must be 7月1日.
  const screen = await openOrder("2026-06-30T21:00");
  await screen.tap("预约时间");
  expect(screen.place.querySelector("[role=tab][aria-selected=true]")?.textContent).toBe("明天 (7月1日)");
  expect(screen.ticked()).toBeUndefined();
  await screen.tap("任意时段");
  expect(screen.ticked()).toBe("有效期为60天");
});

test("wrong entries are told one by one, and late answers leave them as they were typed", async () => {
  // This car differs from the form's 粤A in province and letter, so if the late answer overwrote
  // the plate, the order sent would show it.
  const elsewhere = { ...defaultCarOf(demoUser()), plateNumP: "京", plateNumC: "B" };
  // Both answers are held back before the form opens and are let go only after everything has been
  // typed.
  const releases = [
    hold({ path: "/customer-main-mapp/custinfo-mapi/custInfo" }),
    hold({ path: "/customer-main-mapp/mycar-mapi/myDefaultCar", data: elsewhere }),
  ];
  const screen = await openOrder();
  await screen.fill(GOOD);
  for (const [entry, message] of [
    [{ [NAME]: "" }, "请输入联系人"],
    [{ [NAME]: "林😀" }, "联系人包含非法表情，请您重新输入！"],
    [{ [PHONE]: "" }, "请输入手机号"],
    [{ [PHONE]: "23900139000" }, "请输入正确的手机号码"],
    [{ [PLATE]: "" }, "请输入车牌号"],
    [{ [PLATE]: "A-12" }, "请输入正确的车牌号"],
  ] as const) {
    await screen.fill(entry);
    await screen.tap("去支付");
    expect(await screen.told()).toBe(message);
    // Restoring the valid entries leaves each round with a single mistake, so the message can only
    // come from that one.
    await screen.fill(GOOD);
  }
  await settle(() => releases.map((release) => release()));
  // The refusal has no message of its own, which makes the page fall back on its own words and the
  // code.
  bend({ path: ORDER, refuse: refuse("9999", "") });
  await screen.tap("去支付");
  expect(await screen.told()).toBe("提交失败，9999");
  // The late car still supplies its model name, though its province and letter stay out of the
  // typed plate.
  expect(screen.orders()).toMatchObject([
    {
      bespeakInfo: "任意时段(时段可选)",
      customerInfo: {
        mobile: "13900139000",
        plateNumber: "粤A1234学",
        carModelName: defaultCarOf(demoUser())?.carModelName,
      },
    },
  ]);
});

test.each([
  ["", "陈伟"],
  ["林晓", "林晓"],
])(
  "a contact that the phone learns after the form has opened: typed %j, ordered %j",
  async (typed, customerName) => {
    const screen = await openOrder();
    if (typed) await screen.fill({ [NAME]: typed });
    // Both caches are filled only now, with the form already open: an untouched name must take 陈伟
    // over, a typed one must stay.
    await settle(() => Promise.all([UserAddressService.updateCacheAddressList(), cacheCustomerInfo()]));
    await vi.waitFor(() => expect(screen.place.querySelector("input")?.value).toBe(customerName));
    // A refused order keeps the user on the form, and its body has been recorded all the same.
    bend({ path: ORDER, refuse: refuse("9999", "") });
    await screen.tap("去支付");
    await screen.told();
    expect(screen.orders()).toMatchObject([{ customerInfo: { customerName } }]);
  },
);

test("an order is sent once, and waits among the orders when the user leaves meanwhile", async () => {
  const screen = await openOrder();
  const before = ordersOf(demoUser()).length;
  await screen.fill(GOOD);
  const release = hold({ path: ORDER });
  // The answer comes while the screen is still sliding out.
  router.transitionMs = 500;
  // The second tap on 去支付 falls while the first order is still held, and 返回 then leaves the screen
  // before any answer.
  for (const text of ["去支付", "去支付", "返回"]) await screen.tap(text);
  await arrivalAt("CarWashDetail");

  vi.useRealTimers();
  // Only setTimeout and Date are faked, so promises settle as usual, and advancing by 1000 ms runs
  // the timeouts set from here on.
  vi.useFakeTimers({ toFake: ["setTimeout", "Date"], now: new Date("2026-06-05T10:31+08:00") });
  await settle(release);
  await settle(() => vi.advanceTimersByTimeAsync(1000));
  // Two taps have made one order, and the late answer must not pull the user from the list to the
  // payment screen.
  expect(ordersOf(demoUser())).toHaveLength(before + 1);
  expect(router.shown?.key).toBe("CarWashDetail");
});
