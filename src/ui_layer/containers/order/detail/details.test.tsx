/*
 * Runs the order detail pages against an in-process service and checks their text, the requests
 * they send and the scenes they open. Most tests go through open, which draws a page on a demo
 * order or on a made-up record and returns tools to press, count requests and read the last
 * opening. Time is faked, so pages move on only when a test lets time pass. Expected strings often
 * join neighbouring texts, which proves that nothing stands between them.
 */
import { ChatService } from "@app/services/ChatService";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { User } from "@globals";
import { events } from "@platform/events";
import { openOutside } from "@platform/links";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { markPaid, orderById } from "@service/data/orders/orders";
import { drawQrCode } from "@service/drawing/qrCode";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { inProcess } from "@test/inProcess";
import { catchOpenings } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { buttonsOf } from "./olderCar/CarOrderBar";

// Keeps the real module except for openOutside, so a phone call is recorded and not made.
vi.mock(import("@platform/links"), async (load) => ({ ...(await load()), openOutside: vi.fn(() => true) }));

const GOODS = "CarLifeGoodsOrderDetail";
const VIRTUAL = "CarLifeVitualGoodsOrderDetail";
const COUPON = "CarLifeVitualCouponOrderDetail";
const SERVICE = "OrderDetailServer";
const CAR = "OrderDetailNewCar";
const OLDER_CAR = "CarOrderDetail";
const FINES = "OrderDetailBreakRules";
/**
 * Matched as a part of the address, both to change the service's answer and to count loads.
 */
const DETAIL = "orderDetail/";

// The guard against hasty taps outlives a test, so time must not go back.
beforeEach(() => {
  // Installed once and left on between tests. Only the timers named here and Date are faked.
  if (!vi.isFakeTimers())
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  signInDemoUser();
  // The mock belongs to the module and outlives a test, so its earlier calls have to be forgotten.
  vi.mocked(openOutside).mockClear();
});
afterEach(() => void vi.restoreAllMocks());

/**
 * The second, short step lets timers run that were started by what the first one brought.
 */
const pass = async (ms = 1000) => {
  await settle(() => vi.advanceTimersByTimeAsync(ms));
  await settle(() => vi.advanceTimersByTimeAsync(10));
};

/** Opens a detail on a demo order, or on a record that the service is made to answer. */
async function open(scene: string, order: Parameters<typeof demoOrderId>[0] | object, params = {}) {
  // The given fields come last and so can replace the id or mallType set here. The record is put
  // in place before the page is drawn, because drawing already loads it.
  if (typeof order === "object") bend({ path: DETAIL, data: { id: "77", mallType: "2", ...order } });
  // Watching starts before the draw, so the page's first load counts: one reload makes two
  // requests.
  const requests = watchRequests();
  const orderNum = typeof order === "object" ? "77" : demoOrderId(order);
  const screen = await drawScene(scene, { orderNum, ...params });
  await pass();
  // Catching starts after the draw, so opened tells only of what the test itself sets off, and is
  // undefined if nothing was opened.
  const push = catchOpenings();
  return {
    ...screen,
    orderNum,
    opened: () => push.mock.lastCall,
    // Filters at the time of the call, so the same function can be asked again after each step.
    sent: (path: string) => requests.filter(({ url }) => url.includes(path)).map(({ url }) => url),
    async press(text: string) {
      await screen.tap(text);
      await pass();
    },
  };
}

/**
 * Reports a successful payment for the given order without waiting for the reload it may cause.
 */
const paymentOf = (targetId: string) =>
  settle(() =>
    events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order: { targetId, fee: 1, type: 7 }, payStatus: true }),
  );
/**
 * Doesn't let time pass either, so two changes in a row can leave two loads running at once.
 */
const changed = () => settle(() => events.emit("OrderDeviceEventKey", undefined));

describe("every detail", () => {
  it.each([GOODS, VIRTUAL, COUPON, SERVICE, CAR, OLDER_CAR, FINES])(
    "%s shows its own payment, and keeps the order when a reload fails",
    async (scene) => {
      const { text, orderNum, sent } = await open(scene, "unpaidCar");
      expect(text()).toContain("请尽快完成付款");
      // The order is paid on the service behind the page's back, so the page can learn of it only
      // by loading again.
      const order = orderById(demoUser(), orderNum);
      if (order) markPaid(order);

      // A payment for some other order must not cause a load, hence still one request.
      await paymentOf("another order");
      expect(sent(DETAIL)).toHaveLength(1);
      await paymentOf(orderNum);
      await pass();
      expect(text()).toContain("等待商户接车");
      expect(text()).not.toContain("取消订单");

      bend({ path: DETAIL, status: 500 });
      await changed();
      await pass();
      // One request for opening, one after the payment and two for the failing reload, which is
      // tried a second time. The last good order stays on show.
      expect(sent(DETAIL)).toHaveLength(4);
      expect(text()).toContain("等待商户接车");
    },
  );

  it("tells of a failed load under its title, and loads again", async () => {
    // Two failures use up the first load and its repeat, so the press on the reload button gets a
    // proper answer.
    bend({ path: DETAIL, status: 500, times: 2 });
    const { text, press } = await open(OLDER_CAR, "bookedCar");
    expect(text()).toMatch(/订单详情加载失败/);
    await press("重新加载");
    expect(text()).toContain("等待您到店签到");
  });

  it("drops an answer that a newer one has overtaken", async () => {
    const { text } = await open(GOODS, "shippedGoods");
    // Only the first reload is held back, with status 1 as its answer. The second overtakes it,
    // and when the first is let go its unpaid status must not replace the shipped one.
    const release = hold({ path: DETAIL, data: { status: 1 }, times: 1 });
    await changed();
    await changed();
    await settle(release);
    await pass();
    expect(text()).toContain("商户已发货");
  });

  it("keeps an order number from a link inside its own address", async () => {
    // Put into the address as it stands, this number would climb out of the detail's path and
    // reach the one that deletes orders. That the order still exists at the end shows it was
    // treated as plain data.
    const orderNum = `../../../life-main-mapp/order-mapi/deleteOrder?orderId=${demoOrderId("cancelledGoods")}`;
    const { text } = await open(GOODS, "cancelledGoods", { orderNum });
    expect(text()).toContain("订单不存在");
    expect(orderById(demoUser(), demoOrderId("cancelledGoods"))).toBeDefined();
  });

  // Under an hour the display is minutes and seconds, from an hour on hours and minutes. So 3599
  // gives 59:59 and 3600 gives 01:00, and hours run on past a day.
  it.each([
    [3599, "付款59:59"],
    [3600, "付款01:00"],
    [25 * 3600, "付款25:00"],
  ])("counts %d seconds down as %s", async (payEndAtSec, shown) => {
    expect((await open(GOODS, { type: 7, status: 1, payEndAtSec })).text()).toContain(shown);
  });

  it.each([0, 3])(
    "reloads once when %d seconds to pay are over and the order stays unpaid",
    async (payEndAtSec) => {
      const { sent, text } = await open(SERVICE, { type: 8, status: 1, payEndAtSec });
      straighten();
      // The reload again answers that no time is left. Were the page to reload whenever the time
      // is over, it would go on for ever.
      bend({ path: DETAIL, data: { id: "77", mallType: "2", type: 8, status: 1, payEndAtSec: 0 } });
      // Twenty separate steps give the page a chance to redraw and reload after each second. The
      // total must stay at two: the opening and one reload.
      for (let second = 0; second < 20; second++) await pass();
      expect(sent(DETAIL)).toHaveLength(2);
      // The end of the pattern shows that no time is left after the word on the pay button.
      expect(text()).toMatch(/取消订单付款$/);
    },
  );

  // The fields sent to the payment page differ by layout: the older car page sends its type as a
  // number and asks for the deposit, and the virtual goods page adds a shoppingType.
  it.each([
    [GOODS, 7, "付款", { type: "7", fee: "50.00" }],
    [VIRTUAL, 18, "付款", { type: "7", fee: "50.00", shoppingType: 10 }],
    [CAR, 1, "付款", { type: "101", fee: "50.00" }],
    [OLDER_CAR, 1, "立即付款", { type: 101, fee: "20.00" }],
  ])("%s pays an order of type %d", async (scene, type, button, order) => {
    // The two amounts differ so that the fee shows which one was taken: 50.00 for the whole order,
    // 20.00 for the deposit.
    const amounts = { orderAmount: 50, prepaidAmount: 20, payEndAtSec: 600 };
    const detail = await open(scene, {
      mallType: type === 1 ? "1" : "2",
      type,
      status: 1,
      isVisibled: true,
      ...amounts,
    });
    await detail.press(button);
    expect(detail.opened()).toMatchObject(["ConfirmPay", { order: { targetId: "77", ...order } }]);
  });

  // The record has no isVisibled, and that alone must keep the bar away from a closed order.
  it.each([VIRTUAL, COUPON, OLDER_CAR])("%s has no bar unless the order says so", async (scene) => {
    expect((await open(scene, { type: 16, status: 201 })).text()).not.toContain("删除订单");
  });
});

describe("goods", () => {
  const line = (id: number, more = {}) => ({ id, orderId: "77", skuName: `商品${id}`, ...more });

  it("offers a refund of several lines in the bar, and of one on its line", async () => {
    // The first line may be returned, the second is already on its way back, so each offers
    // something different on its own row.
    const items = [
      line(1, { goodsCanApplyRefund: true }),
      line(2, { returnDesc: "退款中", returnIds: [5, 6] }),
    ];
    const flags = { isCanApplyRefund: true, isCanApplyAfterSale: true };
    const { press, opened, sent } = await open(GOODS, {
      type: 7,
      status: 30,
      items,
      refundableItems: items,
      ...flags,
    });

    // With two refundable lines the bar leads to the page for several, while the button on a line
    // leads to the page for that one.
    await press("申请退款");
    expect(opened()).toMatchObject([
      "CarLifeGoodsOrderBatchRefund",
      { showTitle: "申请售后", fromOrderDetail: 1 },
    ]);
    await press("退款");
    expect(opened()).toMatchObject([
      "CarLifeGoodsApplyRefund",
      { showTitle: "申请退款", items: [{ id: 1 }] },
    ]);
    // The function is handed over as a parameter of the opened page. Calling it plays the part of
    // a finished application, after which the order must be loaded a second time.
    const { backSuccessFunc } = opened()?.[1] ?? {};
    await settle(() => typeof backSuccessFunc === "function" && backSuccessFunc());
    expect(sent(DETAIL)).toHaveLength(2);
    // A line being returned opens the list of its own returns, found by its two returnIds.
    await press("退款中");
    expect(opened()).toMatchObject(["CarLifeGoodsCancelList", { orderId: "77", returnIds: [5, 6] }]);
  });

  it("has no refund in the bar for a single line", async () => {
    // The order may be refunded, yet with one refundable line the goods page leaves it to the row
    // and keeps the bar free of it.
    const order = { type: 7, status: 30, isCanApplyRefund: true, refundableItems: [line(1)] };
    expect((await open(GOODS, order)).text()).not.toContain("申请退款");
  });

  it("prices a year card by its order, and sends it nowhere", async () => {
    const orderExtendInfo = { deliveryInfo: { contacts: "陈伟" } };
    // The order's 599 and the line's 699 differ, so the text shows which price was used. The
    // contact is there to prove that delivery is left out.
    const card = {
      type: 14,
      status: 1,
      orderAmount: 599,
      items: [line(1, { salePrice: 699 })],
      orderExtendInfo,
    };
    const { text, press, opened, sent } = await open(GOODS, card);
    await press("商品1");
    expect(text()).toContain("商品1¥599.00");
    expect(text()).not.toContain("陈伟");
    expect(opened()).toBeUndefined();
    // Status 1 is among those without a ticket, so none is asked for.
    expect(sent("carShowTicket")).toEqual([]);
  });

  it("shows a group purchase by its join code and its first line", async () => {
    // The price is found in extendInfo: 3 times 19.90 makes the 59.70 expected below.
    const extendInfo = {
      goodsSkuName: "香薰",
      attributesName: { 香型: "海洋" },
      salePrice: 19.9,
      quantity: 3,
    };
    const items = [{ quantity: 3, extendInfo }, { goodsSkuName: "第二行" }];
    bend({ path: "groupbuyorder-mapi", data: { groupJoinCode: "J9", status: "3", type: 21, items } });
    const { text, press, opened, sent } = await open(GOODS, "groupPurchase", { isGroupPurchase: true });
    await press("您已取消订单");
    expect(text()).toMatch(/香薰x3香型：海洋.*订单号: J9.*应付款¥ 59.70/);
    // Only the first line of a group purchase is taken over into the order's shape.
    expect(text()).not.toContain("第二行");
    // Status 3 is not among those without a ticket, so the missing request shows that group
    // purchases don't ask for one at all.
    expect([opened(), sent("carShowTicket")]).toEqual([undefined, []]);
  });
});

describe("codes and tickets", () => {
  it("draws the order's code for its owner only", async () => {
    const { place, text } = await open(COUPON, "coupon");
    // The address is taken from the drawn picture, so the test follows exactly what the page would
    // load.
    const url = place.querySelector("img[alt=订单二维码]")?.getAttribute("src") ?? "";
    const pictureAt = async (url: string) => (await inProcess({ url, method: "GET", headers: {} })).text;
    // The eight digits are read from the page, so the picture is compared with the code the
    // customer sees.
    const code = /(\d{8})到店扫一扫/.exec(text())?.[1] ?? "";
    expect(await pictureAt(url)).toBe(drawQrCode(code));
    // The address carries the user's token; with another in its place no drawing may come back.
    expect(await pictureAt(url.replace(String(User.token), "other"))).not.toContain("<svg");
  });

  it("opens a ticket's page with its code encoded", async () => {
    // The ampersand would split the query if it were not encoded.
    bend({
      path: "carShowTicket",
      data: { hasTicket: true, ticket: "A&b", invitationUrl: "https://t.example/p" },
    });
    const { press, opened } = await open(VIRTUAL, "ticket");
    await press("查看二维码");
    expect(opened()).toEqual([
      "YJWebPage",
      { sourceUrl: "https://t.example/p?ticket=A%26b", barTitle: "门票详情" },
    ]);
  });

  it("leads to the store of its own coupon, and lets another issuer's be called", async () => {
    const own = await open(COUPON, "coupon");
    await own.press("<1.2km");
    expect(own.opened()).toMatchObject(["BaiduMapNavigator", { shopName: "davo养车（天河店）" }]);
    await own.close();
    // The first page's opening spy must be undone before the second page sets up its own.
    vi.restoreAllMocks();

    // Stands in for the chat, so the press is counted and no conversation starts.
    const chat = vi.spyOn(ChatService, "openChatWithGoodId").mockReturnValue();
    const other = await open(COUPON, "thirdCoupon");
    expect(other.text()).not.toContain("km");
    await other.press("拨打电话");
    await other.press("和我联系");
    expect(openOutside).toHaveBeenCalledWith("tel:4008007846");
    expect(chat).toHaveBeenCalledOnce();
  });
});

describe("services", () => {
  // Quantity 4 is chosen to show that the row reads x1 all the same.
  const part = { type: 1, skuName: "机油", salePrice: 99, quantity: 4 };
  const work = { type: 3, skuName: "工时", salePrice: 20 };

  // Mixed lines are sorted into goods and labour, and only the first title has a count when both
  // exist. An invoice with just a title adds no rows, so the price follows the copy button
  // directly. After the car is handed over the code is gone although verifyCode is set, and the
  // booking time follows the status. A returnDesc on the first line is enough for the button that
  // shows the refund.
  it.each([
    [{ items: [work, part, work, part] }, "商品清单共2项机油¥ 99.00x1机油¥ 99.00x1工时费清单工时"],
    [{ items: [work] }, "拨打电话工时费清单共1项"],
    [{ status: 161, orderAmount: 8, freight: 3, pointAmount: 1 }, "总价 ¥ 0.00运费+ ¥ 3.00需付款¥ 8.00"],
    [{ orderExtendInfo: { invoiceInfo: { invoiceTitle: "个人" } } }, "复制总价"],
    [{ status: 104, verifyCode: "1234" }, "商家已交车预约时间"],
    [{ items: [{ returnDesc: "退款中" }] }, "查看退款"],
  ])("shows %j", async (order, shown) => {
    expect((await open(SERVICE, { type: 9, status: 60, ...order })).text()).toContain(shown);
  });

  // Unlike the goods page, a service offers its refund in the bar even for a single line, and
  // marks the application with isSevers.
  it("applies for a single line as a service", async () => {
    const { press, opened } = await open(SERVICE, {
      type: 8,
      status: 60,
      isCanApplyRefund: true,
      refundableItems: [work],
    });
    await press("申请退款");
    expect(opened()).toMatchObject(["CarLifeGoodsApplyRefund", { isSevers: true, fromOrderDetail: 2 }]);
  });

  it("unfolds five panels, and folds them to three with the next load", async () => {
    const { place, press } = await open(SERVICE, "spray");
    // parseFloat drops the px unit. Without a list the result is NaN, which would fail the
    // comparisons.
    const height = () =>
      Number.parseFloat(place.querySelector<HTMLElement>("[role=list]")?.style.height ?? "");
    const folded = height();
    await press("展开");
    // Five panels against three at equal heights; close is enough because the quotient may be
    // rounded.
    expect(height() / folded).toBeCloseTo(5 / 3);
    // The reload brings a new record, which no longer matches the one the list was opened for.
    await changed();
    await pass();
    expect(height()).toBe(folded);
  });
});

describe("new cars", () => {
  // The defaults describe a visible order that isn't being cancelled; the given fields override
  // them.
  const car = (more: OrderDetail) => ({ mallType: "1", type: 2, canceling: 0, isVisibled: true, ...more });
  // Three years are 36 payments of 5133.35, together 184800.60.
  const loanModel = { loanRate: 30, loanTerm: 3, firstAmount: 60000, monthlyAmount: 5133.35 };
  // Typed as a plain object so that a null name, which a service may send, can be spread into the
  // record.
  const nameless: object = { statusName: null };
  // The balance due at the store is 186799.80 less 1999.10, which is 184800.70.
  const full = { statusName: "待支付", prepaidAmount: 1999.1, items: [{ dealAmount: 186799.8 }] };

  // Without a status name the deposit loses its brackets, and without a deposit both it and the
  // balance go. An empty url still makes a contract, whose customerType "2" gives 营业执照; with no
  // url the type comes from elecContractModel and the agent is not shown. The older page lists the
  // loan sums even where isLoan is missing and the way of buying reads 全款. There, 7200 seconds
  // read as 2 hours 0 minutes, and a cancelling order of type 6 speaks of the refund while type 2
  // keeps its status name.
  it.each([
    [CAR, full, "全款总价¥ 186799.80定金（待支付）¥ 1999.10尾款（请到店支付尾款）¥ 184800.70"],
    [CAR, { ...full, ...nameless }, "定金¥ 1999.10"],
    [CAR, { items: full.items }, "全款总价¥ 186799.80订单号"],
    [
      CAR,
      { orderExtendInfo: { isLoan: true, loanModel } },
      "分期：首付30%，3年还清首付¥ 60000.00还款总额¥ 184800.60",
    ],
    [
      CAR,
      { orderExtendInfo: { financeContract: { url: "", agentName: "李", customerType: "2" } } },
      "证件类型：营业执照经办人姓名：李",
    ],
    [
      CAR,
      { orderExtendInfo: { financeContract: { agentName: "李" }, elecContractModel: { customerType: 1 } } },
      "证件类型：身份证车辆信息",
    ],
    [
      OLDER_CAR,
      { ...full, orderExtendInfo: { loanModel } },
      "全款首付¥60,000.00还款总额¥184,800.60月供¥5,133.35总价",
    ],
    [OLDER_CAR, { status: 1, payEndAtSec: 7200, prepaidAmount: 5 }, "付款剩余时间2小时0分钟"],
    [OLDER_CAR, { status: 100, prepaidAmount: 999, paidAmount: 499 }, "实付款¥499.00"],
    [OLDER_CAR, { isGenEContract: true, ncarStatusName: "备车中", canceling: 1 }, "备车中"],
    [
      OLDER_CAR,
      { isGenEContract: true, ncarStatusName: "备车中", canceling: 1, type: 6 },
      "您的退款申请已提交。",
    ],
  ])("%s shows %j", async (scene, order, shown) => {
    expect((await open(scene, car(order))).text()).toContain(shown);
  });

  // The boolean is for the newer page, the list for the older bar, and the two follow different
  // rules. At status 99 with a contract, type 1 has a refund only in the older bar; at 101 with
  // isGenEContract false, only on the newer page. A cancellation under way removes it from both,
  // and so does a missing isGenEContract at 101.
  it.each<[OrderDetail, boolean, string[]]>([
    [{ status: 99, isGenEContract: true }, true, ["申请退款"]],
    [{ status: 99, isGenEContract: true, type: 1 }, false, ["申请退款"]],
    [{ status: 101, isGenEContract: false, type: 1 }, true, []],
    [{ status: 101, isGenEContract: false }, true, ["申请退款"]],
    [{ status: 101 }, false, []],
    [{ status: 99, isGenEContract: false, canceling: 1 }, false, []],
    [{ status: 2, isGenEContract: true }, false, ["取消订单"]],
    [{ status: 1, payEndAtSec: 0 }, false, ["取消订单"]],
    [{ status: 200, commentStatus: 1 }, false, ["删除订单"]],
  ])("%j: refund %s, in the older bar %j", async (order, refund, older) => {
    expect((await open(CAR, car(order))).text().includes("申请退款")).toBe(refund);
    // The older bar's rule is asked directly, without drawing its page.
    expect(buttonsOf(car(order))).toEqual(older);
  });

  // Both layouts ask for confirmation and then send one request, but each to its own address.
  it.each([
    [CAR, "cancelOrder"],
    [OLDER_CAR, "ncar/return/order"],
  ])("%s gives an electronic contract up through %s, and closes", async (scene, path) => {
    const { press, sent } = await open(scene, "carOnLoan");
    await press("申请退款");
    await press("确定");
    expect(sent(path)).toHaveLength(1);
    // The page beneath is showing again, so the detail has closed itself.
    expect(router.shown?.key).toBe("Opener");
  });

  it("leaves any other refund to the hotline", async () => {
    const { press } = await open(CAR, "bookedCar");
    await press("申请退款");
    // With no contract to give up, the same button offers a call, and the mocked openOutside
    // records the number.
    await press("拨打客服电话");
    expect(openOutside).toHaveBeenCalledWith("tel:4000000000");
  });

  // The car's type picks the page, and applyId goes out as activityApplyId for type 3 but as
  // applyId for type 5. A missing activity or a type without a page opens nothing.
  it.each([
    [3, { id: 1, applyId: 2 }, ["GroupPurchaseDetail", { activityApplyId: 2, goodsSkuId: 3 }]],
    [4, { id: 1 }, ["AuctionNewCarDetail", { activityId: 1 }]],
    [5, { id: 1, applyId: 2 }, ["SecKillNewCarDetail", { activityId: 1, applyId: 2, goodsSkuId: 3 }]],
    [4, undefined, undefined],
    [6, { id: 1 }, undefined],
  ])("leads from a car of type %i and the activity %j to %j", async (type, activityModel, page) => {
    const items = [{ skuId: 3, itemExtendinfo: { activityModel, snapshootInfo: { spuName: "安澜L7" } } }];
    const { press, opened } = await open(OLDER_CAR, car({ type, items }));
    await press("安澜L7");
    expect(opened()).toEqual(page);
  });
});

describe("traffic fines", () => {
  it("prices the line by the order, and leads to the violations", async () => {
    const { text, press, opened, orderNum } = await open(FINES, "fines");
    expect(text()).toContain("粤A8K62Q¥460.00");
    // The title of the section is itself the way to the violations, which are found by the order's
    // number.
    await press("违章代缴");
    expect(opened()).toEqual(["BreakRuleDetail", { orderNum }]);
  });

  it("shows a card for each record that has a violation", async () => {
    // The second fine of 999 must not appear, as a card shows only the first violation of its
    // record.
    const violationList = [{ fine: 200, deductPoint: 3 }, { fine: 999 }];
    const data = [
      { status: 12, violationList },
      { status: 10, violationList: [] },
      { status: 3, violationList },
    ];
    bend({ path: "violationOrderDetail", data });
    const { text } = await open("BreakRuleDetail", "fines");
    expect(text().match(/罚款.*?办理\D+/g)).toEqual([
      "罚款200元,扣3分,服务费0元办理失败",
      "罚款200元,扣3分,服务费0元办理中",
    ]);
  });
});
