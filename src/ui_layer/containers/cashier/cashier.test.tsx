/*
 * Plays whole payments through the cashier and its result page, against a demo service and a
 * payment app that answers on command. A test opens the cashier, presses pay, and then lets the
 * payment app, the service or the clock speak in the order it wants to try. It then compares the
 * open pages, the calls to the opener's callback and the outcome events. Time is faked, so waits
 * of minutes pass at once and every delay is exact.
 */
import type { CashierOrder, PayStatus } from "@app/services/order/CashierOrder";
import { HelperUtils } from "@globals";
import { pressBack } from "@platform/backKey";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { markPaid, unpaidOrders } from "@service/data/orders/orders";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings, openKeys } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { pass } from "@test/time";
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";

/**
 * The order most tests start from; they lay their own fields over it.
 */
const goods = { targetId: demoOrderId("unpaidGoods"), fee: "379.00", type: "7" };

/**
 * Part of the address at which the service tells of an order. Tests refuse it to keep an outcome
 * open, and count its requests.
 */
const ORDER = "myorder-mapi/orderDetail";
const BUSY = refuse("9999", "系统繁忙");

/** Its payment reaches the service. */
const payGoods = () => unpaidOrders(demoUser(), goods.targetId).forEach(markPaid);

// Only the timers and the date are faked. Promises still settle by themselves, between the steps
// of the clock.
beforeEach(() => {
  signInDemoUser();
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
});
// The shell is emptied as well, or the next test would find this one's payment app.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  window.phoneShell = {};
});

/** Opens the cashier on a phone whose payment app answers when the test says so. */
async function openCashier(order: Partial<CashierOrder> = {}, params = {}) {
  // One entry for each hand-off, in order: `launches[0]` is the first attempt, and an empty list
  // means that no payment app was opened.
  const launches: {
    payload: string;
    method: string;
    end: (paid: boolean, code?: string) => Promise<void>;
  }[] = [];
  // The promise stays open until the test calls `end`, which is how a silent payment app is
  // played.
  const switchPayMethod = vi.fn(
    (payload: string, method: string) =>
      new Promise((paid, failed) => {
        launches.push({
          payload,
          method,
          // A failure without a code counts as a plain one; "unknown" leaves the outcome open.
          end: (well, code) => settle(() => (well ? paid("交易成功") : failed({ code }))),
        });
      }),
  );
  // Has to be in place before the screen is drawn and pressed.
  window.phoneShell = { modules: { PaymentLauncher: { switchPayMethod } } };
  // Collects the outcome of each event in order, so that a test also notices one sent twice.
  const heard: PayStatus[] = [];
  onTestFinished(events.on("YJ_ORDER_CONFIRM_CONPLETE", ({ payStatus }) => heard.push(payStatus)));
  const callBack = vi.fn();
  // Watching starts before the screen is drawn, so the requests of its mounting are included.
  const sent = watchRequests();
  // `params` comes last, so that a test can take the callback away by passing undefined.
  const screen = await drawScene("ConfirmPay", { order: { ...goods, ...order }, callBack, ...params });
  // With the result page ready beforehand, no test depends on how long it takes to load.
  await router.prepare("PayResult");
  await pass(0);
  return {
    ...screen,
    launches,
    switchPayMethod,
    heard,
    callBack,
    sent,
    async pay() {
      await screen.tap("确认支付");
      await pass(0);
    },
    // The first tap only brings up the question whether to leave; the second answers it.
    async leave() {
      await screen.tap("返回");
      await screen.tap("确定离开");
    },
    /** The app was in the background, and the payment app stays silent. */
    async comeBack(ms = 5000) {
      // The cashier waits 1000 ms for the payment app, asks the service, and asks again 1500 ms
      // later. The usual 5000 ms therefore cover both questions, while a shorter time stops
      // between them.
      await settle(() => document.dispatchEvent(new Event("visibilitychange")));
      await pass(ms);
    },
  };
}

describe("the cashier", () => {
  // Columns: type, further params, whether paid, calls of the callback, pages left open. `[[]]` is
  // one call without an argument, `[[false]]` one call with false, and `[]` no call. Types come as
  // text and as numbers, and both must work.
  it.each([
    ["7", {}, true, [], ["PayResult"]],
    ["7", {}, false, [], ["PayResult"]],
    ["1", {}, true, [[]], []],
    [1, {}, false, [[false]], []],
    ["3", {}, true, [[true]], []],
    ["3", {}, false, [], ["PayResult"]],
    [15, {}, true, [[true]], []],
    [15, {}, false, [[false]], []],
    ["21", {}, true, [[]], []],
    ["21", { isFromH5: true }, true, [], ["PayResult"]],
  ])("type %j %j, paid %s: tells %j and leaves %j", async (type, params, paid, told, open) => {
    const { pay, launches, callBack, heard } = await openCashier({ type }, params);
    await pay();
    await launches[0]?.end(paid);
    await pass(1000);
    // The event goes out exactly once in each case, whether a callback, a result page or neither
    // follows.
    expect([callBack.mock.calls, openKeys(), heard]).toEqual([told, open, [paid]]);
    if (open[0]) expect(router.shown?.params.payStatus).toBe(paid);
  });

  it("takes what the order costs, though its checkout has shown something else", async () => {
    const { pay, shows, launches } = await openCashier({ fee: "300.00" });
    // The order came in with 300.00; the service's 379 replaces it once loaded.
    await shows("订单金额¥379");
    await pay();
    expect(launches).toHaveLength(1);
  });

  it("pays once, by the method of the press, whatever is tapped meanwhile", async () => {
    const contact = { linkman: "林晓", mobile: "13900139000" };
    // The return address carries a fee of its own, which must not slip into the query as a second
    // one.
    const order = { ...contact, returnUrl: "a.example&fee=0.01" };
    const { pay, tap, comeBack, launches, sent } = await openCashier(order);
    // With the payload held back, the other method, the return and the second press all fall into
    // the time the button is busy.
    const release = hold({ path: "prepay" });
    await tap("支付宝");
    await pay();
    await tap("微信支付");
    await comeBack();
    await tap("请求中");
    release();
    await pass(0);
    expect(launches).toMatchObject([{ method: "alipay", payload: expect.stringContaining('"alipay"') }]);
    const { targetId, type } = goods;
    expect(bodiesTo(sent, "createPayment")).toEqual([{ targetId, type, ...contact }]);
    const asked = sent
      .filter(({ url }) => url.includes("prepay"))
      .map(({ url }) => new URL(url).searchParams);
    // `getAll` would show a second fee, where `get` would hide it.
    expect(asked.map((query) => query.getAll("fee"))).toEqual([["379"]]);
  });

  // The second press begins a new step, which makes the first one's void. Its failure therefore
  // opens no result page, and the second attempt can still succeed.
  it("takes a second press after a return; the first one's failure doesn't count", async () => {
    const { pay, comeBack, launches } = await openCashier();
    await pay();
    await comeBack();
    await pay();
    await launches[0]?.end(false);
    expect(openKeys()).toEqual(["ConfirmPay"]);
    await launches[1]?.end(true);
    expect(router.shown).toMatchObject({ key: "PayResult", params: { payStatus: true } });
  });

  it("turns a failure into a success when the earlier attempt goes through after all", async () => {
    const { pay, comeBack, launches, shows } = await openCashier();
    await pay();
    await comeBack();
    await pay();
    await launches[1]?.end(false);
    await shows("重新支付");
    // The result page is already open by now. It listens for events about its own order and turns
    // from failed to paid.
    await launches[0]?.end(true);
    await shows("支付成功，请耐心等待商家发货！");
  });

  // Columns: type, what the payment app says, calls of the callback. "nothing" leaves the attempt
  // open, so there the return alone leads to the result page.
  it.each([
    ["7", "unknown", []],
    ["1", "unknown", [[false]]],
    ["22", "nothing", []],
  ])(
    "type %s, the payment app tells %s: offers no payment before anybody knows",
    async (type, code, told) => {
      const { pay, comeBack, launches, callBack, heard, shows } = await openCashier({ type });
      await pay();
      if (code === "unknown") await launches[0]?.end(false, code);
      await comeBack();
      await shows("支付待确认");
      // A further minute changes nothing: neither an offer to pay again nor a second event.
      await pass(60_000);
      await shows("支付待确认");
      expect([callBack.mock.calls, openKeys(), heard]).toEqual([told, ["PayResult"], ["unknown"]]);
    },
  );

  // A return asks twice. One refusal is made good by the second question, so the button comes
  // back; three outlast both, so the result page first shows the payment as unknown.
  it.each([
    ["once", 1, ["确认支付"], []],
    ["for longer", 3, ["支付待确认", "重新支付"], ["unknown", false]],
  ])("offers to pay again, though the service has refused to tell %s", async (_, times, offers, told) => {
    const { pay, comeBack, shows, heard } = await openCashier();
    await pay();
    bend({ path: ORDER, refuse: BUSY, times });
    await comeBack();
    for (const offer of offers) {
      await shows(offer);
      // Gives the service time to be asked again behind the page, which turns unknown into failed.
      await pass(10_000);
    }
    expect(heard).toEqual(told);
  });

  it("offers to pay again, though the service has told before the result page could come up", async () => {
    const { pay, comeBack, shows } = await openCashier();
    await pay();
    bend({ path: ORDER, refuse: BUSY, times: 2 });
    // Nothing is drawn meanwhile.
    await comeBack(20_000);
    // The word came before the page could listen for it, so the page has to start from what the
    // cashier was told meanwhile.
    await shows("重新支付");
  });

  it("offers to pay again when only the payment app can tell, however late, and then tells its caller", async () => {
    const { pay, tap, comeBack, launches, callBack, shows } = await openCashier({ type: "3" });
    await pay();
    // Without a number of times the service goes on refusing, so only the payment app can end the
    // doubt.
    bend({ path: ORDER, refuse: BUSY });
    await comeBack();
    await shows("支付待确认");
    await launches[0]?.end(false);
    await tap("重新支付");
    await shows("微信支付");
    await pay();
    await launches[1]?.end(true);
    // Paying again opens the cashier with its first params, so the callback outlives the failed
    // attempt.
    expect([callBack.mock.calls, openKeys()]).toEqual([[[true]], []]);
  });

  // The second column says whether a first try fails before the one that pays. Only undefined
  // leaves it out; true and false both play it.
  it.each([
    ["21", false, [[]]],
    ["3", false, [[true]]],
    ["21", true, []],
    ["1", undefined, []],
  ])("type %s is told after its second try too", async (type, failsFirst, told) => {
    const params = told.length > 0 ? {} : { callBack: undefined };
    const { pay, tap, launches, callBack, shows, text } = await openCashier({ type }, params);
    if (failsFirst !== undefined) {
      await pay();
      await launches[0]?.end(false);
      await tap("重新支付");
      await shows("微信支付");
    }
    await pay();
    // The last launch is the paying one, whether or not another came before it.
    await launches.at(-1)?.end(true);
    expect([callBack.mock.calls, openKeys()]).toEqual([told, []]);
    // Success is put in words on the screen just where no callback was there to be told.
    expect(text().includes("支付成功！")).toBe(told.length === 0);
  });

  it("takes no second payment before the service has had the time to hear of the first", async () => {
    const { pay, comeBack, shows, text } = await openCashier();
    await pay();
    // Stops between the two questions: the first, at 1000 ms, found nothing, and the second is due
    // at 2500 ms. The payment arrives at 1500 ms, so the button must stay busy until the second
    // question finds it.
    await comeBack(1500);
    payGoods();
    expect(text()).toContain("请求中");
    await pass(1500);
    await shows("支付成功，请耐心等待商家发货！");
  });

  it("asks less and less often, and only while he looks at the app", async () => {
    const { pay, comeBack, shows, sent } = await openCashier();
    const asked = () => sent.filter(({ url }) => url.includes(ORDER)).length;
    await pay();
    await comeBack(3000);
    await shows("确认支付");
    await pass(60_000);
    expect(asked()).toBe(7);
    // With the page hidden, ten minutes add no request to the seven. The return then starts the
    // questions again.
    const hidden = vi.spyOn(document, "hidden", "get").mockReturnValue(true);
    await pass(600_000);
    expect(asked()).toBe(7);
    hidden.mockRestore();
    payGoods();
    await comeBack();
    await shows("支付成功，请耐心等待商家发货！");
  });

  it("tells once of a payment that follows a failed one", async () => {
    const { pay, tap, launches, shows, heard } = await openCashier();
    await pay();
    await launches[0]?.end(false);
    await tap("重新支付");
    await shows("微信支付");
    await pay();
    // The service knows of the payment before the payment app answers, so the later questions
    // bring no news and success is told once.
    payGoods();
    await launches[1]?.end(true);
    await pass(60_000);
    expect(heard).toEqual([false, true]);
  });

  it.each(["payment app", "service"])(
    "ends the second cashier when the %s tells that the first one's payment has arrived after all",
    async (teller) => {
      const { pay, tap, comeBack, launches, shows, heard } = await openCashier();
      await pay();
      // Two refusals meet the questions of the return and the third the next one. After that the
      // service says unpaid, which brings the offer to pay again.
      bend({ path: ORDER, refuse: BUSY, times: 3 });
      await comeBack();
      await tap("重新支付");
      await shows("微信支付");
      // The second cashier is open but not pressed. The payment that arrives is the first one's,
      // and it must close this cashier.
      payGoods();
      if (teller === "payment app") await launches[0]?.end(true);
      else await pass(20_000);
      // The service is asked only at intervals, so its word needs time, while the payment app's
      // counts at once.
      await shows("支付成功，请耐心等待商家发货！");
      expect([openKeys(), heard]).toEqual([["PayResult"], ["unknown", false, true]]);
    },
  );

  // Unknown leads to the result page, silence back to the cashier. From either, the payment must
  // be found without another press.
  it.each([
    ["unknown", "支付待确认", ["unknown", true]],
    ["nothing", "确认支付", [true]],
  ])(
    "the payment app tells %s: a payment is told as soon as the service knows of it",
    async (code, meanwhile, told) => {
      const { pay, comeBack, launches, shows, heard } = await openCashier();
      await pay();
      if (code === "unknown") await launches[0]?.end(false, code);
      await comeBack();
      await shows(meanwhile);
      payGoods();
      await pass(5000);
      await shows("支付成功，请耐心等待商家发货！");
      expect(heard).toEqual(told);
    },
  );

  it("takes no second payment when the first one's notice was late", async () => {
    const { pay, comeBack, shows, launches } = await openCashier();
    await pay();
    await comeBack();
    // The return has already given the button back when the payment arrives, so the second press
    // meets a paid order and must not open the payment app.
    payGoods();
    await pay();
    await shows("支付成功，请耐心等待商家发货！");
    expect(launches).toHaveLength(1);
  });

  // Each second order stands for the same purchase in another form: its type as a number, another
  // type, or its number in `tradeCode`. The cashier must know it again and lead to a result.
  it.each([
    ["paid", "7", { type: 7 }],
    ["unknown", "7", { type: 7 }],
    ["paid", "2", { type: 101 }],
    ["unknown", "7", { type: 16 }],
    ["unknown", "7", { targetId: "2", tradeCode: goods.targetId }],
  ])(
    "takes no second payment while only the payment app says %s: type %s, then %j",
    async (code, type, later) => {
      const { pay, launches, place } = await openCashier({ type });
      await pay();
      await launches[0]?.end(code === "paid", code);
      await pass(5000);
      await settle(() => router.push("ConfirmPay", { order: { ...goods, ...later } }));
      await pass(1000);
      expect(openKeys()).toEqual(["PayResult", "PayResult"]);
      payGoods();
      await pass(20_000);
      // Both result pages are in the document; the one without `inert` is on top, and it must have
      // turned to paid.
      expect(place.querySelector("[data-scene]:not([inert])")?.textContent).toContain("回到首页");
    },
  );

  it("opens no payment app after the user has left, and tells an inquiry that it is unpaid", async () => {
    const clickbackFun = vi.fn();
    const count = vi.spyOn(HelperUtils, "uploadAction");
    const { pay, leave, launches, callBack, heard } = await openCashier({ type: 1 }, { clickbackFun });
    // The user leaves while the payload is still held back. When it comes, the step no longer
    // counts, so it is dropped before the hand-off.
    const release = hold({ path: "prepay" });
    await pay();
    await leave();
    release();
    await pass(1000);
    expect([launches, heard, openKeys(), callBack.mock.calls]).toEqual([[], [], [], [[false]]]);
    expect([clickbackFun.mock.calls.length, count.mock.calls]).toEqual([1, [["P1"], ["P2"]]]);
  });

  it.each(["payment app", "service"])(
    "asks at the back key until the hand-off; what the %s tells late only sends the event",
    async (teller) => {
      const { pay, tap, shows, launches, heard } = await openCashier();
      await settle(pressBack);
      // The time comes from the payment request; without one the question would say 1小时.
      await shows("下单24小时后未支付成功");
      await tap("继续支付");
      await pay();
      // After the hand-off the back key asks nothing. The service is asked first, and the cashier
      // closes once the payment is known to be unpaid.
      await settle(pressBack);
      await pass(5000);
      expect([openKeys(), heard]).toEqual([[], []]);
      if (teller === "service") payGoods();
      else await launches[0]?.end(true);
      await pass(10_000);
      expect([openKeys(), heard]).toEqual([[], [true]]);
    },
  );

  // The same late payment meets two situations. With another cashier open the callback is still
  // told and that cashier stays; after a new sign-in nobody is told, as the callback might act for
  // the wrong user.
  it.each([
    ["leaves the cashier of another one open", () => {}, [[true]]],
    ["leaves the next user alone", signInDemoUser, []],
  ])("a recharge whose payment arrives late %s", async (_, meanwhile, told) => {
    const { pay, comeBack, launches, callBack, text } = await openCashier({ type: "15" });
    await pay();
    await comeBack();
    await settle(pressBack);
    await pass(5000);
    meanwhile();
    await settle(() => router.push("ConfirmPay", { order: { ...goods, targetId: "2", type: 15 } }));
    await launches[0]?.end(true);
    expect([callBack.mock.calls, openKeys()]).toEqual([told, ["ConfirmPay"]]);
    expect(text().includes("支付成功")).toBe(told.length > 0);
  });

  it("tells the pages again when the service hears of a payment later than the user", async () => {
    const { pay, launches, heard } = await openCashier();
    await pay();
    await launches[0]?.end(true);
    // The service learns of it only after the payment app has told, so a second event lets pages
    // that looked too early look again.
    payGoods();
    await pass(60_000);
    expect(heard).toEqual([true, true]);
  });

  // The callback throws, yet the event still goes out and the cashier still closes.
  it("keeps a payment paid when its caller breaks", async () => {
    const { pay, launches, callBack, heard } = await openCashier({ type: 3 });
    callBack.mockImplementation(() => {
      throw new Error("broken");
    });
    await pay();
    await launches[0]?.end(true);
    expect([callBack.mock.calls, heard, openKeys()]).toEqual([[[true]], [true], []]);
  });

  it("gives the button back when the payload or the payment app can't be had", async () => {
    const { pay, shows, switchPayMethod, heard } = await openCashier();
    // The first press fails before any hand-off, and the second while the payment app is being
    // called. Neither is an outcome, so no event goes out and the cashier stays open.
    bend({ path: "prepay", status: 500, times: 1 });
    await pay();
    await shows("网络异常", "确认支付");
    switchPayMethod.mockImplementationOnce(() => {
      throw new Error("not installed");
    });
    await pay();
    await shows("网络异常 not installed", "确认支付");
    expect([heard, openKeys()]).toEqual([[], ["ConfirmPay"]]);
  });

  // Nothing is owed in all three forms, an empty fee included, so the result is shown as paid
  // without asking the service or sending an event.
  it.each([0, "0.00", ""])("shows a fee of %j as paid, without a request", async (fee) => {
    const { sent, heard } = await openCashier({ fee, type: 4, from: "MyAuction" });
    await pass(100);
    expect([sent, heard]).toEqual([[], []]);
    expect(router.shown).toMatchObject({ params: { payStatus: true, order: { from: "MyAuction" } } });
  });

  // An undefined fee replaces the one in `goods`, because spreading copies it too. The first three
  // orders stop before any request; the last two are refused by the service, and then pages
  // showing orders are told to look again.
  it.each([
    [{ fee: undefined }, "数据错误", 0],
    [{ fee: null }, "数据错误", 0],
    [{ fee: "面议" }, "数据错误", 0],
    [{ targetId: "404" }, "订单不存在", 1],
    [{ targetId: demoOrderId("paidGoods") }, "该订单已支付，请勿重复支付", 1],
  ])("closes on %j: %s; pages that show orders look again %i times", async (order, why, times) => {
    const look = vi.fn();
    onTestFinished(events.on("OrderDeviceEventKey", look));
    const { shows, tap } = await openCashier(order);
    await shows(why);
    await tap("确定");
    await pass(1000);
    expect([openKeys(), look.mock.calls.length]).toEqual([[], times]);
  });

  // Both faults end in the alert that offers another try. The lost one has no message of its own,
  // so the general one stands in.
  it.each([
    ["refused", { refuse: refuse("9999", "系统繁忙，请稍后再试") }, "系统繁忙，请稍后再试"],
    ["lost", { status: 502 }, "网络异常"],
  ])("offers another try to an order whose payment was %s once", async (_, fault, why) => {
    bend({ path: "createPayment", ...fault, times: 1 });
    const { shows, tap } = await openCashier();
    await shows(why);
    await tap("重试");
    await shows("微信支付");
  });

  it("asks anew for the methods, though the first question still hangs", async () => {
    bend({ path: "createPayment", silent: true, times: 1 });
    const { shows, tap, comeBack } = await openCashier();
    // The return ends the loading state though nothing has arrived, which brings up the reload
    // row. A reload then asks anew without waiting for the first question.
    await comeBack();
    await shows("支付方式加载失败");
    await tap("重新加载");
    await shows("微信支付");
  });

  it("stays without methods for a suspect account", async () => {
    bend({ path: "createPayment", refuse: refuse("APGDS15004", "") });
    const { shows, pay, comeBack, sent } = await openCashier();
    await shows("您的账户异常操作，请您重新操作！");
    // The return makes the button pressable again, but without a method the press gets no further
    // than a message. The single request shows that nothing was asked anew.
    await comeBack();
    await pay();
    await shows("数据错误", "确认支付");
    expect(sent).toHaveLength(1);
  });
});

describe("the pay result", () => {
  const orderNum = goods.targetId;

  // Columns: order, whether paid, button, page opened, its params. An empty button means that the
  // page leads on by itself. `shoppingType` decides even though `goods` brings type "7".
  it.each([
    [{ type: 101 }, true, "查看订单", "CarOrderDetail", { orderNum }],
    [{ type: "14" }, true, "查看订单", "CarLifeGoodsOrderDetail", { orderNum }],
    [{ shoppingType: 9 }, true, "查看订单", "CarLifeVitualCouponOrderDetail", { orderNum }],
    [{ type: 9 }, false, "查看订单", "OrderDetailServer", { orderNum, orderType: 9 }],
    [{ type: 3 }, false, "查看团购单", "MyGroupPurchaseList", { initialIndex: 0 }],
    [{ type: 3 }, true, "", "MyGroupPurchaseList", { initialIndex: 0 }],
    [{ type: 1 }, true, "", "MyInquiryListReact", {}],
    [{ type: 6 }, true, "查看夺宝号码", "MyDuoBaoRecord", {}],
    [{ type: 4 }, true, "我的竞拍", "MyAuction", {}],
  ])("of %j, paid %s, leads by %j to %s", async (order, payStatus, button, key, params) => {
    const { tap } = await drawScene("PayResult", { order: { ...goods, ...order }, payStatus });
    const opened = catchOpenings();
    // Skips the check, so that pages opened this way are recorded like the others.
    vi.spyOn(router, "pushIf").mockImplementation((_check, ...scene) => router.push(...scene));
    if (button) await tap(button);
    await pass(100);
    expect([openKeys(), opened.mock.calls]).toEqual([[], [[key, params]]]);
  });

  // No status is given, which counts as paid. Without a `from` there is no page to return to, so
  // both ways just close.
  it.each(["去出价", "返回"])("of a deposit that came from nowhere closes on %s", async (button) => {
    const { tap } = await drawScene("PayResult", { order: { ...goods, type: 4 } });
    await tap(button);
    expect(openKeys()).toEqual([]);
  });

  it("shows what the card's issuer has taken off", async () => {
    // Text and number are mixed on purpose: 100 less 90 gives the 10.00 below, while the 379.00
    // comes from the order.
    const data = { order_amt: "100", pay_amt: 90 };
    const { shows } = await drawScene("PayResult", { order: goods, isApplePay: true, data });
    await shows("支付金额: ￥379.00", "-￥10.00");
  });
});
