/*
 * Plays the offer page from opening to order against the test service. Most cases tap their way
 * through the sheet, answer the pickers that open on top, and then compare the getHelp requests
 * with what was chosen. Service answers are bent, held back or refused to bring about failures,
 * late answers and double taps. Deleted addresses, users who change on the way and countdowns that
 * run out are covered too; time is moved by hand where it matters.
 */
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { moveAhead } from "@service/clock";
import { bend, hold, straighten } from "@service/control";
import { offerDetailOf } from "@service/data/help/answer";
import { helpOfferById } from "@service/data/help/offers";
import { ordersOf } from "@service/data/orders/orders";
import { addressBooks } from "@service/data/users/addresses";
import { refuse } from "@service/types";
import { fetchAddressList } from "@store/actions/fetchAddressList";
import { draw, settle } from "@test/draw";
import { drawHelp, OFFERS } from "@test/features/help";
import { arrivalAt } from "@test/navigation";
import { bodiesTo } from "@test/requests";
import { demoUser, signInAgain, signInDemoUser } from "@test/signIn";
import { pass } from "@test/time";
import { afterEach, expect, test, vi } from "vitest";
import { BottomView } from "./BottomView";

afterEach(() => {
  // Fake timers left on would stall the waits of the tests that follow.
  vi.useRealTimers();
  vi.restoreAllMocks();
});

async function offerPage(applyId: number, more = {}) {
  signInDemoUser();
  const page = await drawHelp("ActHelpDetail", { applyId, ...more });
  // The price appears once the offer has loaded, so the caller may tap at once.
  await page.shows("助力价");
  return page;
}

/** Answers the picker that is shown, as its user would, and leaves it. */
async function pickIn(key: string, picked: object, name = "callback") {
  // A picker gets its callback as a scene parameter. The test calls it directly and needn't work
  // the picker's own page.
  const callback = (await arrivalAt(key))[name];
  await settle(() => typeof callback === "function" && callback(picked));
  await settle(() => router.pop());
}

function finishedOrder() {
  // The service's clock goes two minutes ahead before the orders are read. If there is no order
  // yet the result is undefined.
  moveAhead(120_000);
  return ordersOf(demoUser())[0];
}

// An id that is unknown and an id that is missing read the same: the goods don't exist.
test.each([
  [OFFERS.perfume, ["距结束", "已售2861件", "已选 雪松 1件", "0元领"]],
  [OFFERS.coming, ["已售0件", "距开始", "01天"]],
  [OFFERS.over, ["活动已结束"]],
  [OFFERS.soldOut, ["已抢光"]],
  [404, ["商品不存在或已下架"]],
  [undefined, ["商品不存在或已下架"]],
])("offer %s shows %j", async (applyId, texts) => {
  await (await drawHelp("ActHelpDetail", { applyId })).shows(...texts);
});

test("without an answer the offer is not said to be gone", async () => {
  bend({ path: "getActivity", status: 500 });
  const page = await drawHelp("ActHelpDetail", { applyId: OFFERS.perfume });
  await page.shows("加载失败");
  // Looks inside the scene's own element. A failed load says nothing about the offer, so the words
  // for a vanished one must not appear there.
  expect(page.place.querySelector("[data-scene=ActHelpDetail]")?.textContent).not.toContain("已下架");
});

test("a service goes to the store that was chosen, and a second tap launches nothing more", async () => {
  const page = await offerPage(OFFERS.tyreFitting);
  await page.tap("0元领");
  await page.shows("数量(限购1件)");
  await page.tap("18英寸及以上");
  await page.tap("立即购买");
  // The store has no default here, so the first try to buy is stopped with a request to choose
  // one.
  expect(await page.told()).toBe("请选择门店");
  await page.tap("选择门店");
  await pickIn("SelectCityShopPage", { merchantId: "77", merchantName: "江南店", address: "江南大道9号" });
  await page.tap("立即购买");
  await page.fill({ 请输入联系人: "林芳" });
  // Keeps the first launch unanswered while the second tap on confirm comes in.
  const release = hold({ path: "getHelp" });
  await page.tap("确定");
  await page.tap("确定");
  await settle(release);
  await page.shows("继续邀请3位好友助力");

  // The lists must be equally long to match, so this also proves that a single launch went out.
  expect(bodiesTo(page.sent, "getHelp")).toMatchObject([
    {
      shoppingType: 9,
      isInvoice: false,
      orderItems: [{ skuId: 91027, performMerchantId: "77", quantity: 1 }],
    },
  ]);
  expect(finishedOrder()).toMatchObject({
    orderAmount: 0,
    items: [{ skuId: 91027 }],
    performMerchant: { name: "江南店" },
    orderExtendInfo: { reserveInfo: { contactName: "林芳", contactPhone: "13800138000" } },
  });
});

test("goods go to no address that was deleted after it had been picked", async () => {
  const page = await offerPage(OFFERS.perfume);
  await page.tap("已选 雪松 1件");
  await page.tap("立即购买");
  await page.tap("陈伟，13800138000");
  const book = addressBooks.get(demoUser());
  // Picks the second address, which book.pop() below then takes out of the service's book.
  await pickIn("AddressListPage", book[1] ?? {});
  await page.shows("新港东路");
  book.pop();
  // The page learns of the deletion when the list is loaded again. The goods then go to the
  // address that is left.
  await settle(() => page.store.dispatch(fetchAddressList()));
  await page.tap("确定");
  await page.shows("继续邀请");
  expect(bodiesTo(page.sent, "getHelp")).toMatchObject([
    { deliveryInfo: { address: "龙口西路82号8栋1203房" } },
  ]);
});

test("goods go nowhere once the only address was deleted after it had been picked", async () => {
  const page = await offerPage(OFFERS.perfume);
  for (const text of ["已选 雪松 1件", "立即购买", "陈伟，13800138000"]) await page.tap(text);
  const book = addressBooks.get(demoUser());
  await pickIn("AddressListPage", book[0] ?? {});
  // Empties the very array the service works with; a new array in this variable would change
  // nothing there.
  book.length = 0;
  await settle(() => page.store.dispatch(fetchAddressList()));
  await page.shows("添加新收货地址");
  await page.tap("确定");
  expect(await page.told()).toBe("请添加收货地址");
});

// Both users reach the address picker without a valid session: one still sees his old address in
// the row, the other is invited to add one.
test.each([
  ["whose ticket has run out", signInDemoUser, "陈伟，13800138000", signInAgain],
  ["who was a guest", SessionStore.clearLoginInfo, "添加新收货地址", signInDemoUser],
])("a user %s signs in on the way, and his goods go where he has picked", async (_, begin, row, signIn) => {
  begin();
  const page = await drawHelp("ActHelpDetail", { applyId: OFFERS.perfume });
  for (const text of ["已选 雪松 1件", "立即购买", row]) await page.tap(text);
  await arrivalAt("AddressListPage");
  // The sign-in happens while the picker is open, so the sheet below has to outlive the change of
  // user.
  await settle(signIn);
  await pickIn("AddressListPage", addressBooks.get(demoUser())[1] ?? {});
  await page.shows("信息确认", "新港东路");
  await settle(signInAgain);
  // Waits until the list is loaded after the second sign-in, as this reload could put the default
  // address in place of the picked one. The county below belongs to the picked one.
  await vi.waitFor(() => expect(page.store.getState().addresslist.data).toHaveLength(2));
  await page.tap("确定");
  await page.shows("继续邀请");
  expect(bodiesTo(page.sent, "getHelp")).toMatchObject([{ deliveryInfo: { countyName: "海珠区" } }]);
});

test("a service for the car carries plate, address, car and mileage", async () => {
  const page = await offerPage(OFFERS.cleaning);
  await page.tap("已选 五座 1件");
  await page.tap("立即购买");
  await page.shows("龙口西路");
  // Four characters are refused, while "1234学" passes. The order further down holds 粤A1234学, so
  // the form adds the front part itself.
  await page.fill({ 请输车牌号码: "1234" });
  await page.tap("确定");
  expect(await page.told()).toBe("请输入正确的车牌号");
  await page.fill({ 请输车牌号码: "1234学", 请填写行驶里程: "15000" });
  await page.tap("请选择车辆");
  // This picker answers through "callBack", spelt with a capital B, unlike the address picker.
  await pickIn("SelectBrands", { id: 1, name: "青羽 2025款" }, "callBack");
  await page.tap("确定");
  await page.shows("继续邀请");
  // Name, phone and address were not typed in this test; they come from the address shown on the
  // sheet.
  expect(finishedOrder()?.orderExtendInfo?.customerInfoModel).toEqual({
    customerName: "陈伟",
    mobile: "13800138000",
    plateNumber: "粤A1234学",
    address: "广东省广州市天河区石牌街道龙口西路82号8栋1203房",
    carModelName: "青羽 2025款",
    prevMaintailMileage: "15000",
  });
});

test("who has a going task is led to its invitation; other refusals are alerts", async () => {
  const page = await offerPage(OFFERS.pillow);
  // Refuses one request. The second tap meets the service's own answer, which knows of a going
  // task for this offer.
  bend({ path: "validateHelp", refuse: refuse("X", "今日次数已用完"), times: 1 });
  await page.tap("0元领");
  expect(await page.told()).toBe("今日次数已用完");
  await page.tap("0元领");
  await page.shows("继续邀请3位好友助力");
  expect(page.text()).not.toContain("立即购买");
});

test("a purchase takes the number that the sheet shows, also a corrected one", async () => {
  const page = await offerPage(OFFERS.perfume, { skuId: "91006" });
  await page.tap("直接购买");
  // Starts from 1, so four taps make 5, which a direct purchase allows.
  for (const _ of [2, 3, 4, 5]) await page.tap("增加");
  await page.tap("关闭");
  // Opening the sheet from the row brings the 5 down to 3, and a further tap is refused. The
  // purchase must then carry 3, not the 5 from before.
  await page.tap("已选 白茶 5件");
  await page.shows("已选 白茶 3件");
  await page.tap("增加");
  await page.shows("超过限购数量");
  await page.tap("直接购买");
  await page.tap("立即购买");
  expect(await arrivalAt("RealgoodsSettlement")).toMatchObject({
    skuId: 91006,
    quantity: 3,
    shoppingType: 6,
  });
  // The quantity reaches the service in one request, so confirming doesn't send it twice.
  expect(page.sent.filter(({ body }) => String(body).includes('"quantity":3'))).toHaveLength(1);
});

test("a choice that no SKU carries can't be confirmed", async () => {
  const page = await offerPage(OFFERS.childSeat);
  await page.tap("已选 活力红 硬接口 标准版 1件");
  await page.tap("通风版");
  await page.tap("立即购买");
  // The options can be tapped one by one, but together they name no SKU, so the sheet must not go
  // on to the confirmation.
  await page.shows("暂无此商品");
  expect(page.text()).not.toContain("信息确认");
});

test("each of two open offers launches its own goods, whichever answer comes last", async () => {
  signInDemoUser();
  // Holds back just the first offer's answer. The second offer loads normally, and the late answer
  // arrives while that one is on top.
  const release = hold({ path: "getActivity", times: 1 });
  const page = await drawHelp("ActHelpDetail", { applyId: OFFERS.perfume });
  await settle(() => router.push("ActHelpDetail", { applyId: OFFERS.seatCover }));
  await page.shows("9.9元领");
  await settle(release);
  await settle(() => router.pop());
  await page.shows("已选 雪松");
  await page.tap("0元领");
  await page.tap("立即购买");
  await page.shows("龙口西路");
  await page.tap("确定");
  await page.shows("继续邀请");
  // The launch carries the id and SKU of the first offer, though the second was the last to be
  // opened.
  expect(bodiesTo(page.sent, "getHelp")).toMatchObject([{ applyId: OFFERS.perfume, goodsSkuId: 90006 }]);
});

test("the end of the time loads once, and leaves an open purchase a purchase", async () => {
  // The faked clock also moves along with real time, so waits that poll still come to an end.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const offer = helpOfferById(OFFERS.perfume);
  const withTime = (timeLeft: number) => {
    // Lifts the former bend first, so that one answer is in force at a time.
    straighten();
    const detail = offer && offerDetailOf(offer);
    bend({ path: "getActivity", data: { ...detail, activity: { ...detail?.activity, timeLeft } } });
  };
  withTime(5000);
  const page = await offerPage(OFFERS.perfume);
  // Applies to the next load: the page on screen still counts down from 5000 ms, and its reload
  // will bring 0.
  withTime(0);
  await pass(3000);
  await page.tap("直接购买");
  // 3000 and 3500 ms make 6500, so the 5000 ms run out while the purchase sheet is open.
  await pass(3500);
  const loads = () => page.sent.filter(({ url }) => url.includes("getActivity")).length;
  // One load at the start and one at the end of the time. The reload brings no time left, which
  // must not set off a third, even 5 seconds later.
  expect(loads()).toBe(2);
  await pass(5000);
  expect(loads()).toBe(2);
  await page.tap("立即购买");
  // Arriving at the settlement shows that the reload hasn't turned the open sheet from a purchase
  // into a launch.
  await arrivalAt("RealgoodsSettlement");
});

test("the time until the start runs on while a sold-out SKU is shown", async () => {
  vi.useFakeTimers();
  const actInfo = { status: 1, timeLeft: 60_000 };
  const foot = (isSale: boolean) => (
    <BottomView isSale={isSale} actInfo={actInfo} goodsSku={{ id: 1 }} bottomAction={() => {}} />
  );
  // The same component is redrawn with another isSale, not drawn anew, so a countdown it keeps can
  // run on.
  const { redraw, text } = await draw(foot(true));
  await redraw(foot(false));
  expect(text()).toContain("已抢光");
  await pass(20_000);
  await redraw(foot(true));
  // 60 seconds less the 20 that passed while sold out was shown. A countdown started afresh would
  // show a full minute.
  expect(text()).toContain("00:00:40");
});
