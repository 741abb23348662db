/*
 * Draws the booking page over an opener, fills in a company as the registrant, and submits orders
 * to a service whose answers can be bent or held. The tests compare the bodies that were sent with
 * the scenes the router then shows: the cashier after success, the same page after a refusal.
 * Between them they cover the picked store and coupon, the terms, leaving during a submission, and
 * flash sales. Here the router really navigates, so its stack is part of what is checked.
 */
import type { BookOrderParams, NewCarOrderDraft } from "@components/booking/draft";
import { askForCoupons } from "@components/booking/fixedPrice";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { LICENSE, registerCompany } from "@test/features/booking";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, onTestFinished, vi } from "vitest";

const SKU = 16_020_101;
const path = "/submit";

/**
 * A fixed-price order that is ready to submit; draft and params replace single fields of it. The
 * orderData returned is the very object handed to the page, so a test can see what the page writes
 * into it.
 */
async function open(draft: NewCarOrderDraft = {}, params: Partial<BookOrderParams> = {}) {
  signInDemoUser();
  const orderData: NewCarOrderDraft = {
    goodsId: 60_201,
    goodsSkuId: SKU,
    merchantId: 21,
    cityId: 27_846,
    buyTpye: 0,
    isGenEContract: true,
    totalPrice: 146_800,
    orderPrice: 999,
    endPrice: 145_801,
    addressObj: { id: 7, name: "旧店", address: { address: "旧街1号" } },
    ...draft,
  };
  // Asked for before the watching starts, so this request is not among those recorded.
  const availableCoupons = await askForCoupons(60_201, 21, SKU);
  const sent = watchRequests();
  const scene = await drawScene("BookOrder", { orderData, availableCoupons, brandId: 1, ...params });
  await registerCompany(scene);
  const opened = (key: string) => vi.waitFor(() => expect(router.shown?.key).toBe(key));
  // orders is a function, so it reads what has been sent by the time it is called.
  return { ...scene, orderData, opened, orders: () => bodiesTo(sent, path) };
}

it("books once, with the picked store and coupon, and hands the rest of the deposit to the cashier", async () => {
  const { tap, shows, opened, orders, orderData } = await open();
  const store = { id: 27_846_011, name: "新店", address: { address: "新街2号" } };
  await tap("旧街1号");
  // The store list receives its callback as a scene parameter. The test calls that directly
  // instead of tapping a store, after popping the list so that the booking page is on top again.
  const { commitFun } = router.shown?.params ?? {};
  await settle(() => typeof commitFun === "function" && router.pop() && commitFun(store));
  await tap("1张可用");
  await shows("使用优惠券");
  await tap("新车购车券");
  await tap("确定");
  // The deposit still reads 999, while the total to pay is 999 − 500 = 499.00.
  await shows("提车地址新街2号", "定金:￥999", "￥499.00");

  await tap("davo电子合同");
  // The contract page has to get the store just picked, not the 旧店 that the order came with.
  expect(router.shown?.params).toMatchObject({
    idCard: LICENSE,
    carInfo: { orderData: { addressObj: store } },
  });
  await settle(() => router.pop());

  // While the answer is held the button reads 请求中, and tapping it must not send a second order;
  // the list of orders below has one entry.
  const release = hold({ path });
  await tap("提交订单");
  await tap("请求中");
  release();
  await opened("ConfirmPay");
  // The cashier sits directly on the opener, so going back from it can't return to an order that
  // has already been placed.
  expect(router.stack).toMatchObject([{}, { params: { order: { fee: "499.00", type: "2" } } }]);
  // On leaving, the page wrote the picked store into the opener's own address object.
  expect(orderData.addressObj).toEqual(store);
  // The amount stays the full deposit of 999 and the coupon's 500 goes beside it. Subtracting it
  // is done for the cashier's fee alone.
  expect(orders()).toEqual([
    {
      merchantShopId: store.id,
      amount: 999,
      merchantId: 21,
      goodsSkuId: SKU,
      remark: "",
      receiverName: "远帆贸易",
      contactMobile: "13900139000",
      couponCode: expect.any(String),
      couponAmount: 500,
      contractModel: {
        isGenEContract: true,
        customerType: 2,
        isAgent: 0,
        linkman: "远帆贸易",
        mobile: "13900139000",
        carCode: LICENSE,
        agentName: "李娜",
        agentMobile: "13800138000",
      },
    },
  ]);
});

it("the link opens the terms, and only the box unticks them", async () => {
  const { tap, opened } = await open();
  await tap("《交易条款》");
  await opened("YJWebPage");
  expect(router.shown?.params).toMatchObject({
    sourceUrl: expect.stringContaining("/staticpage/service_agreement.html?device=RN&channelId=rezaz"),
    barTitle: "交易条款",
  });
  await settle(() => router.pop());
  // Neither the link nor this text may untick the box. The order going through afterwards proves
  // that the terms still count as accepted.
  await tap("我已经阅读并同意");
  await tap("提交订单");
  await opened("ConfirmPay");
});

it("sends nothing without the terms", async () => {
  const { tap, told, orders } = await open();
  // The box starts ticked, so one tap on it withdraws the consent.
  await tap("同意交易条款");
  await tap("提交订单");
  expect(await told()).toBe("请认真阅读协议");
  expect(orders()).toEqual([]);
});

// The first two codes have words of their own although the service sends none; the third passes on
// the service's message. The last is a successful answer without an order in it, which must not
// count as placed.
it.each([
  [{ refuse: refuse("APGDS15006", "") }, "车辆抢光了，下次赶早啊"],
  [{ refuse: refuse("APGDS15007", "") }, "很遗憾，活动已结束"],
  [{ refuse: refuse("9999", "系统繁忙") }, "系统繁忙"],
  [{ status: 500 }, "网络异常"],
  [{ data: {} }, "暂时无法确认是否提交成功"],
])("after %j tells %s, and may be sent again", async (answer, words) => {
  const { tap, shows, text, told } = await open();
  bend({ path, ...answer });
  await tap("提交订单");
  await shows(words, "提交订单");
  // Some of these messages come in a dialog that waits for 确定, and others do not, so it is dealt
  // with where it is present.
  if (text().endsWith("确定")) await told();
  expect(router.shown?.key).toBe("BookOrder");
});

it("can't give up what is sent: the page just closes, and no cashier comes while it slides out", async () => {
  const { tap, text, orders } = await open();
  const release = hold({ path });
  await tap("提交订单");
  await vi.waitFor(() => expect(orders()).toHaveLength(1));
  // Switched after the order has gone out, since the wait above needs real timers. Only setTimeout
  // is faked; other clocks go on as usual.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  onTestFinished(() => {
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
  });
  // With a slide of 60 seconds and the clock moved on by 1, the page is still leaving when the
  // answer is dealt with.
  router.transitionMs = 60_000;
  await tap("返回");
  expect(text()).not.toContain("放弃提交订单?");
  await settle(release);
  await settle(() => vi.advanceTimersByTimeAsync(1000));
  expect(router.scenes.map(({ key, phase }) => `${key} ${phase}`)).toEqual([
    "Opener resting",
    "BookOrder leaving",
  ]);
});

// With a loan application the sale page is not told to reload, so the event is expected 0 times
// instead of once.
it.each([
  [{}, "购车方式分期", 1],
  [{ loanApplyNum: 5, loanData: { rate: 30, year: 3 } }, "分期：首付30%3年还清", 0],
])("a flash sale with %j offers no coupon and pays the whole deposit", async (loan, way, reloads) => {
  const reload = vi.fn();
  // on returns the function that takes the listener off again, and it runs when the test ends.
  onTestFinished(events.on("HAS_POPTO_REFRESH", reload));
  const sale = { activityId: 3, applyId: 4 };
  const { tap, text, opened, orders } = await open(
    { type: 1, buyTpye: 1, addressObj: null, ...sale },
    { sku: {}, ...loan },
  );
  expect(text()).toContain(way);
  expect(text()).not.toContain("优惠券");
  bend({ path: "/seckill/submit", data: { oid: "77" } });
  await tap("提交订单");
  await opened("ConfirmPay");
  // No coupon applies, so the whole 999 goes to the cashier, with the order type of a flash sale.
  expect(router.stack).toMatchObject([
    {},
    { params: { order: { targetId: "77", fee: "999.00", type: "5" } } },
  ]);
  expect(orders()).toMatchObject([
    { ...sale, cityId: 27_846, goodsSkuId: SKU, merchantShopId: 1, couponCode: null, isLoan: true },
  ]);
  expect(reload).toHaveBeenCalledTimes(reloads);
});
