/*
 * Plays through an inquiry as its user does: reading it, cancelling it, naming a desired price and
 * buying the car. The user is signed in before each test; the tests then act by the words on the
 * screen and check texts, requests and open scenes. `bend` changes what the service answers, and
 * `hold` keeps an answer back until it is released. Requests are often counted, because a price or
 * an order must go out once even if its answer is late or lost.
 */
import { pressBack } from "@platform/backKey";
import { router } from "@platform/router/Router";
import { setTransport } from "@platform/transport";
import { moveAhead } from "@service/clock";
import { bend, hold } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { DEMO, drawInquiryScene } from "@test/features/inquiring";
import { openKeys } from "@test/navigation";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, describe, expect, it, vi } from "vitest";

const DETAIL = "FloorPriceOrderDetail";
/**
 * The lookahead passes over 取消询价单 where a comma follows, so that a sentence with these words isn't
 * taken for the button.
 */
const BUTTONS = /取消询价单(?!，)|立即付款|去砍价|去支付|发送到手机/g;
const OWNER = { 请输入你的真实名字: "林晓", 请输入你的手机号码: "139" };

beforeEach(signInDemoUser);

/**
 * Waits for the inquiry's number, so that a test acts on a loaded page. `more` adds params such as
 * callBack.
 */
async function open(orderId: string, more = {}) {
  const detail = await drawInquiryScene(DETAIL, { orderId, ...more });
  await detail.shows("询价单号");
  return {
    ...detail,
    // Without a button match gives null, and a Set made from null is empty, hence the [] expected
    // of a cancelled inquiry. The Set also drops repeats and keeps the order on the page.
    buttons: () => [...new Set(detail.text().match(BUTTONS))],
    // Returns right after the tap, without waiting for an answer, so that a test can act while the
    // request is held.
    async bargain(price: string) {
      await detail.press("去砍价");
      await detail.shows("填写心仪价");
      await detail.fill({ 请输入您的心仪价格: price });
      await detail.tap("去支付");
    },
  };
}

/**
 * Makes inquiry 7 hold a single quotation. The given fields are laid over the first quotation of
 * 180,000, which stays unless it is replaced by name.
 */
function bendSheet(status: number, quotation: object = {}) {
  const firstQuotationInfo = { price: 180_000, discountPrice: 6800, stockStatus: "首次库存", tci: 950 };
  const quotations = [{ id: 1, merchantName: "恒远店", firstQuotationInfo, ...quotation }];
  bend({
    path: "inquiry-mapi/7",
    data: { id: "7", status, quotations, subInquirys: [{ id: 71, deposit: 9 }] },
  });
}

describe("an inquiry's detail", () => {
  it.each([
    [DEMO.unpaid, "请在 24小时 内完成付款", ["取消询价单", "立即付款"]],
    [DEMO.waiting, "正在等待报价!", ["取消询价单"]],
    ["", "已收到 3 家报价", ["发送到手机", "去砍价", "取消询价单"]],
    [DEMO.bought, "已选此商家的首次报价购车", ["发送到手机"]],
    [DEMO.cancelled, "您已取消询价单", []],
  ])("of %j says %s", async (id, message, expected) => {
    const { text, buttons } = await open(id);
    expect(text()).toContain(message);
    expect(buttons()).toEqual(expected);
  });

  it("can't be made to buy a car by a link", async () => {
    // Joined to the inquiry's address as it stands, the ".." would lead to the path that submits
    // an order. The page must ask nothing there.
    const { shows, asked } = await drawInquiryScene(DETAIL, { orderId: "../order-mapi/inquiry/submit/131" });
    await shows("询价单详情", "询价单不存在");
    expect(asked("/order-mapi/")).toEqual([]);
  });

  it("moves on once the deposit is paid", async () => {
    const { tap, pay, shows, buttons } = await open(DEMO.unpaid);
    await tap("立即付款");
    await pay();
    await shows("正在等待报价!");
    expect(buttons()).toEqual(["取消询价单"]);
  });

  it("sends the voucher again only after a failure", async () => {
    // Fails the first sending alone. The second succeeds and the third tap sends nothing, so three
    // taps make two requests.
    bend({ path: "sendVerifyCode", status: 500, times: 1 });
    const { tap, shows, asked } = await open(DEMO.quoted);
    await tap("发送到手机");
    await shows("发送短信失败");
    await tap("发送到手机");
    await shows("发送短信成功");
    await tap("发送到手机");
    expect(asked(`sendVerifyCode/${DEMO.quoted}`)).toHaveLength(2);
  });

  it("asks for the reason again after the back key, and tells a refused cancellation", async () => {
    bend({ path: "/cancel", refuse: refuse("1", "商家正在报价") });
    const callBack = vi.fn();
    const { tap, press, shows, text, sent, reaches } = await open(DEMO.waiting, { callBack });
    await tap("取消询价单");
    await press("没有我要的颜色");
    // The back key drops the choice just made. The dialog opens anew with its first reason marked,
    // which is why reasonId is 0 below.
    await settle(pressBack);
    await vi.waitFor(() => expect(text()).not.toContain("价格偏高"));
    await tap("取消询价单");
    await press("确定");
    await shows("商家正在报价");
    await reaches();
    expect(sent.at(-1)?.body).toContain('"reasonId":0,"reason":"价格偏高"');
    // The caller is told once, even though the cancellation was refused.
    expect(callBack).toHaveBeenCalledOnce();
  });
});

describe("a quotation", () => {
  const wish = { secondQuotationSheet: { wantedPrice: 170_000 } };
  // Keeps the wish beside the second offer: 170,000 wanted, 175,000 offered.
  const second = { ...wish, status: 4, secondQuotationInfo: { price: 175_000, discountPrice: 11_800 } };
  it.each([
    [3, { status: 2, subInquiryStatus: 0 }, "恒远店¥180,000 裸车价比指导价节省 ¥ 6,800"],
    [3, { status: 2, subInquiryStatus: 1 }, "恒远店待付款¥180,000 裸车价"],
    [3, { status: 3, ...wish }, "等待二次报价我的心仪价¥170,000 裸车价(首次报价: ¥ 180,000)"],
    [3, second, "已二次报价二次报价¥175,000 裸车价我的心仪价 ¥ 170,000"],
    [4, second, "已完成已选此商家的二次报价购车¥175,000比指导价节省 ¥ 11,800"],
  ])("in status %i with %j", async (status, quotation, shown) => {
    bendSheet(status, quotation);
    const { text } = await open("7");
    expect(text()).toContain(shown);
    // Compares by identity, which works because both rows of the table hold the same `second`
    // object. The first offer's stock is hidden once a second offer is there.
    expect(text().includes("首次库存")).toBe(quotation !== second);
  });

  // The last case is the quotation that has a card in status 3 above; here the inquiry's status 5
  // hides it.
  it.each([
    [3, { status: 1 }],
    [3, { status: 2, subInquiryStatus: 2 }],
    [5, { status: 2, subInquiryStatus: 0 }],
  ])("has no card in status %i with %j", async (status, quotation) => {
    bendSheet(status, quotation);
    expect((await open("7")).text()).not.toContain("恒远店");
  });

  it("unfolds its own taxes only", async () => {
    const { text, tap } = await open(DEMO.quoted);
    // The button's words contain the amount, so they are taken from the page.
    await tap(text().match(/预估税费 ¥ [\d,]+/)?.[0] ?? "");
    expect(text().match(/¥ 950交强险/g)).toHaveLength(1);
  });
});

describe("a desired price", () => {
  it("is named once, may be paid for later, and brings a second quotation", async () => {
    const detail = await open(DEMO.quoted);
    // With the answer held back, the second tap on 去支付 comes while the first request is still
    // open. The count of one below shows that it sent nothing.
    const release = hold({ path: "bargain" });
    await detail.bargain("160000");
    await detail.tap("去支付");
    await settle(release);
    await detail.leaveCashier();
    await detail.reaches(DETAIL);
    expect(detail.asked("bargain")).toHaveLength(1);

    await detail.press("去支付");
    await detail.pay();
    await detail.shows("等待二次报价我的心仪价¥160,000");
    // Moves the service's clock on and opens the inquiry afresh, so that the second quotation is
    // there to be read.
    moveAhead(60_000);
    await settle(() => router.push(DETAIL, { orderId: DEMO.quoted }));
    await detail.shows("已二次报价");
  });

  // An empty price is stopped before any request, while 999999 is sent once and turned down. Both
  // leave the price screen open over the detail.
  it.each([
    ["", "填写心仪价", 0],
    ["999999", "心仪价需低于当前报价", 1],
  ])("of %j stays on its screen", async (price, told, requests) => {
    const { bargain, shows, asked, clicks } = await open(DEMO.quoted);
    await bargain(price);
    await shows(told);
    expect([asked("bargain").length, clicks(), openKeys()]).toEqual([
      requests,
      [46, 48],
      [DETAIL, "SuitablePrice"],
    ]);
  });

  it("is named once though its answer is lost", async () => {
    // The service takes the price and then answers with an error. The cashier must open all the
    // same, without a second bargain.
    bend({ path: "bargain", actsFirst: true, status: 500, times: 1 });
    const { bargain, reaches, asked } = await open(DEMO.quoted);
    await bargain("160000");
    await reaches(DETAIL, "SuitablePrice", "ConfirmPay");
    expect(router.shown?.params.order).toMatchObject({ fee: "300.00" });
    expect(asked("bargain")).toHaveLength(1);
  });

  it("is shown before it is paid, where nobody could say at first whether it was taken", async () => {
    const { bargain, tap, reaches, shows, asked } = await open(DEMO.quoted);
    bend({ path: "bargain", actsFirst: true, status: 500, times: 1 });
    // With the inquiry unreadable too, nothing tells whether the price was taken, and the screen
    // says so. The next tap finds the price there instead of sending it again.
    bend({ path: `inquiry-mapi/${DEMO.quoted}`, status: 500, times: 2 });
    await bargain("160000");
    await shows("暂时无法确认");
    await tap("去支付");
    await reaches(DETAIL);
    await shows("待付款");
    expect(asked("bargain")).toHaveLength(1);
  });

  it("puts no cashier over another order's, and waits in its quotation", async () => {
    const { bargain, tap, reaches, shows } = await open(DEMO.quoted);
    // The user leaves the price screen and opens another order's cashier before this answer
    // arrives.
    const release = hold({ path: "bargain" });
    await bargain("160000");
    await tap("返回");
    const order = { targetId: demoOrderId("unpaidGoods"), fee: "379.00", type: "7" };
    await settle(() => router.push("ConfirmPay", { order }));
    await settle(release);
    await shows("待付款");
    await reaches(DETAIL, "ConfirmPay");
    // `toBe` asks for the very same object, so the late answer has not replaced the order in the
    // cashier.
    expect(router.shown?.params.order).toBe(order);
  });

  it("without a deposit needs no cashier", async () => {
    bend({ path: "bargain", data: { subid: 1, secInquiryPrice: 0 } });
    const { bargain, reaches, asked } = await open(DEMO.quoted);
    await bargain("160000");
    await reaches(DETAIL);
    // One read when the page opened and another after the price was named.
    expect(asked(`inquiry-mapi/${DEMO.quoted}`)).toHaveLength(2);
  });
});

describe("the purchase", () => {
  it("is checked, sent once, and can't be gone back to", async () => {
    const detail = await open(DEMO.quoted);
    await detail.tap("购车");
    await detail.press("提交订单");
    expect(await detail.told()).toBe("请输入用户名字");
    await detail.fill(OWNER);
    await detail.tap("清除电话");
    await detail.tap("提交订单");
    expect(await detail.told()).toBe("请输入联系方式");
    await detail.fill(OWNER);
    // The terms count as agreed at first, so this tap takes the consent back, and the first tap in
    // the loop below gives it again.
    await detail.tap("同意交易条款");
    await detail.tap("提交订单");
    expect(await detail.told()).toBe("请认真阅读协议");

    const release = hold({ path: "inquiry/submit" });
    // Both taps on 提交订单 fall while the answer is held, yet a single order may go out.
    for (const text of ["同意交易条款", "提交订单", "提交订单"]) await detail.tap(text);
    await settle(release);
    // The purchase form is gone from the open scenes, so going back from the cashier leads to the
    // inquiry.
    await detail.reaches(DETAIL, "ConfirmPay");
    expect(router.shown?.params.order).toMatchObject({ fee: "799.00", type: "2" });
    await detail.shows("恭喜您选择满意底价购车");
    expect(detail.asked("inquiry/submit/133")).toHaveLength(1);
  });

  it("shows in its inquiry what has come of a lost answer", async () => {
    const { press, fill, shows, reaches } = await open(DEMO.quoted);
    // Without `times` the failure lasts, so what became of the order has to come from the inquiry.
    bend({ path: "inquiry/submit", actsFirst: true, status: 500 });
    await press("购车");
    await shows("车主信息");
    await fill(OWNER);
    await press("提交订单");
    await reaches(DETAIL);
    await shows("暂时无法确认", "查看购车订单");
  });

  it("stays open for who is offline", async () => {
    const { shows, fill, tap, text } = await drawInquiryScene("SureBuyNewCar");
    await shows("车主信息");
    await fill(OWNER);
    // Unlike a lost answer, a request made offline leaves no doubt about the order, so the form
    // stays for another try.
    vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
    setTransport(() => Promise.reject(new TypeError("Failed to fetch")));
    await tap("提交订单");
    await shows("网络异常", "提交订单");
    expect(text()).not.toContain("暂时无法确认");
    expect(router.shown?.key).toBe("SureBuyNewCar");
  });

  it("tells a refusal, and ends in the orders when nothing is to pay", async () => {
    // The first submission meets the refusal, which is then used up, and the second gets an answer
    // without anything to pay. The quotationId 7 returns in the address counted below.
    bend(
      { path: "c2b/buycar", data: { quotationId: 7 } },
      { path: "inquiry/submit", refuse: refuse("1", "报价已过期"), times: 1 },
      { path: "inquiry/submit", data: {} },
    );
    const { shows, fill, tap, reaches, asked } = await drawInquiryScene("SureBuyNewCar");
    await shows("车主信息");
    await fill(OWNER);
    await tap("提交订单");
    await shows("报价已过期");
    await tap("提交订单");
    await reaches("MyCarOrderPage");
    expect(asked("inquiry/submit/7")).toHaveLength(2);
  });
});
