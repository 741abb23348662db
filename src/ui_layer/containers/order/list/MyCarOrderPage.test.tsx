/*
 * Drives the order list the way a user does, against a service whose answers can be altered, and
 * checks the texts shown, the requests sent and the scenes opened. `open` draws the scene on a
 * given tab and returns the helpers for tapping and looking. Time is faked and moves only when a
 * test lets it pass, so loads and timeouts run at known moments. Changes made with bend, hold or
 * listing must come before the request they are meant for.
 */
import { events } from "@platform/events";
import { LOST_AFTER_MS } from "@platform/patience";
import { bend, hold } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { orderById } from "@service/data/orders/orders";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";

/**
 * Positions of the tabs, not the orderType that is requested: tab 2 asks for type 4 and tab 3 for
 * type 5.
 */
const TAB = { all: 0, services: 1, unpaid: 2, shipped: 3, toReview: 4 };

// The guard against hasty taps outlives a test, so time must not go back.
beforeEach(() => {
  // Only the first test installs the fake clock. Installing it again would set Date back to the
  // real time, behind the point to which earlier tests have advanced it.
  if (!vi.isFakeTimers())
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  signInDemoUser();
});
// Removes spies such as the one on clientHeight, but leaves the fake clock running for the next
// test.
afterEach(() => void vi.restoreAllMocks());

/**
 * The second, short step runs the timers that were started by what the first one caused to be
 * drawn. A call without an argument thus moves the clock by 1010 ms.
 */
const pass = async (ms = 1000) => {
  await settle(() => vi.advanceTimersByTimeAsync(ms));
  await settle(() => vi.advanceTimersByTimeAsync(10));
};

/**
 * The requests are watched before drawing, so the first load is among them. Openings are caught
 * only afterwards, so `push` holds just what the test's own taps lead to. The index may also be a
 * string, as one test passes it.
 */
async function open(index: number | string) {
  const sent = watchRequests();
  const screen = await drawScene("MyCarOrderPage", { index });
  await pass();
  const push = catchOpenings();
  const rows = () => [...screen.place.querySelectorAll(".row")];
  return {
    ...screen,
    push,
    rows: () => rows().map((row) => row.textContent),
    // Matches a part of the URL, so "cancel" finds both cancelReason and cancelOrder.
    sent: (path: string) => sent.filter(({ url }) => url.includes(path)),
    /** Taps a button of the row that shows this text, and waits as a user does. */
    async press(rowText: string, name: string) {
      // Takes the first row that contains the text, so the text must single out the wanted one.
      // The rows are queried at each call, because a reload may have replaced them.
      const row = rows().find((one) => one.textContent?.includes(rowText));
      // An aria-label takes precedence over the visible text, and the beginning of either is
      // enough to match.
      const button = [...(row?.querySelectorAll<HTMLElement>("[role=button]") ?? [])].find((one) =>
        (one.getAttribute("aria-label") ?? one.textContent)?.startsWith(name),
      );
      // A missing row ends here as well, since it leaves an empty list of buttons.
      if (!button) throw new Error(`no "${name}" in a row with "${rowText}"`);
      await settle(() => button.click());
      await pass();
    },
    // Serves for dialog buttons and tabs alike, as it looks for the button in the whole screen and
    // not in a row.
    async answer(button: string) {
      await screen.tap(button);
      await pass();
    },
  };
}

/**
 * Wraps each order in a parent of its own, so each makes a separate entry. The defaults come
 * before the spread, so a test can override mallType and type.
 */
const listing = (...orders: object[]) =>
  bend({
    path: "orderlist",
    data: {
      parentOrderList: orders.map((order) => ({ childOrderList: [{ mallType: "2", type: 7, ...order }] })),
    },
  });

describe("the list", () => {
  // The expected texts run together because textContent joins neighbouring elements without a
  // space.
  it.each([
    [TAB.unpaid, "共2个订单     应付款¥ 350.00"],
    [TAB.unpaid, "外观颜色: 远山蓝内饰颜色: 深空黑定金：¥ 999.00付款"],
    [TAB.services, "共2个项目     实付款¥ 367.00"],
    [TAB.services, "小保养套餐x1共2个项目     实付款¥ 0.00"],
    [TAB.shipped, "共4件商品     实付款¥ 475.00再次购买查看物流确认收货"],
    [TAB.shipped, "460.00共2个违章"],
    [TAB.all, "部位喷漆共5个项目     实付款¥ 1540.00"],
  ])("tab %j has a row with %j", async (index, text) => {
    // The rows never fill this window, so further pages come.
    vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockReturnValue(600);
    expect((await open(index)).text()).toContain(text);
  });

  it("loads the shown tab anew after a payment, and another one when it is shown again", async () => {
    const page = await open("2");
    await page.answer("待收货");
    // Stands for a finished payment while the tab 待收货 is showing. The hidden tab must not load at
    // this point but only when it is shown again.
    await settle(() =>
      events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order: { targetId: 1, fee: 1, type: 7 }, payStatus: true }),
    );
    await pass();
    await page.answer("待付款");
    // The four requests in turn: the first tab's load, the second tab's load, its reload after the
    // payment, and the first tab's reload on return.
    expect(page.sent("orderlist").map(({ url }) => url.split("?")[1])).toEqual(
      [4, 5, 5, 4].map((type) => `orderType=${type}&pageNo=1&pageSize=10`),
    );
  });

  it("tells a failed load from an empty one, and keeps its rows when a reload fails", async () => {
    // Both failures are used up before the error text is checked, so the tap on 重新加载 gets a good
    // answer and fills the list.
    bend({ path: "orderlist", status: 500, times: 2 });
    const page = await open(TAB.all);
    await pass();
    expect(page.text()).toContain("数据加载出错，请重试!");
    await page.answer("重新加载");
    bend({ path: "orderlist", status: 500 });
    await settle(() => events.emit("OrderDeviceEventKey", undefined));
    await pass();
    // The ten rows are those of the successful load, which the failed reload must not clear.
    expect(page.rows()).toHaveLength(10);
  });

  it("reloads once, not for ever, for an order without time left", async () => {
    listing({ id: "1", status: 1, payEndAtSec: 0 });
    const page = await open(TAB.unpaid);
    // Four turns let about 16 seconds go by, enough for repeated reloads to show up. The two
    // requests expected are the first load and a single reload.
    for (let turn = 0; turn < 4; turn++) await pass(4000);
    expect(page.sent("orderlist")).toHaveLength(2);
  });
});

describe("an order's buttons", () => {
  // Orders that are paid together go out as one: the id gets a T in front and the fee covers both.
  it.each([
    ["定金：", { targetId: demoOrderId("unpaidCar"), fee: "999.00", returnUrl: "", type: 101 }],
    ["2个订单", { targetId: `T${demoOrderId("groupedFirst")}`, fee: "350.00", returnUrl: "", type: 7 }],
  ])("pay the row with %j", async (row, order) => {
    // Of a car only the deposit is due.
    Object.assign(orderById(demoUser(), demoOrderId("unpaidCar")) ?? {}, { orderAmount: 98_800 });
    // The order's amount was raised to 98,800 before this load, so a fee taken from it instead of
    // from the deposit would not be 999.00.
    const page = await open(TAB.unpaid);
    await page.press(row, "付款");
    expect(page.push.mock.calls).toEqual([["ConfirmPay", { order }]]);
  });

  it("cancel the order that was tapped last, with the chosen reason", async () => {
    const page = await open(TAB.unpaid);
    // This dialog is dismissed after a reason was picked, so nothing may be sent for this order
    // and its row must still be there at the end.
    await page.press("行车记录仪", "取消订单");
    await page.answer("价格不合适");
    await page.answer("取消");
    await page.press("2个订单", "取消订单");
    await page.answer("确定");
    // The reasons are loaded once and serve both dialogs.
    expect(page.sent("cancelReason")).toHaveLength(1);
    expect(page.sent("cancelOrder").map(({ body }) => JSON.parse(String(body)))).toEqual([
      { orderId: `T${demoOrderId("groupedFirst")}`, reason: "4" },
    ]);
    await page.shows("取消成功", "行车记录仪");
    expect(page.text()).not.toContain("2个订单");
  });

  it.each([
    [TAB.unpaid, "行车记录仪", "取消订单", "确定", "cancelOrder"],
    [TAB.shipped, "475.00", "确认收货", "确认收货", "updateStatus"],
    [TAB.toReview, "门票", "删除订单", "删除", "deleteOrder"],
  ])(
    "in tab %i have the list look again when nobody knows: %s %s",
    async (tab, row, button, answer, path) => {
      // The service carries out the request and still answers with 500. The page can't tell
      // whether it worked, and only a reload reveals that the row is gone.
      bend({ path, actsFirst: true, status: 500 });
      const page = await open(tab);
      await page.press(row, button);
      await page.answer(answer);
      await page.shows("暂时无法确认");
      await page.told();
      await pass();
      expect(page.rows().join()).not.toContain(row);
    },
  );

  it("send nothing for an order without a number", async () => {
    // The order has no id, yet its time for payment is still running, so both buttons are there to
    // be tapped.
    listing({ status: 1, payEndAtSec: 600 });
    const page = await open(TAB.unpaid);
    for (const button of ["取消订单", "付款"]) {
      await page.press("件商品", button);
      expect(await page.told()).toBe("订单号为空");
      await pass();
    }
    // Covers the request for the reasons too: the missing number must be noticed before anything
    // is sent or opened.
    expect([...page.sent("cancel"), ...page.push.mock.calls]).toEqual([]);
  });

  it("confirm a receipt, after which the order waits for its review", async () => {
    const page = await open(TAB.shipped);
    await page.press("475.00", "确认收货");
    await page.answer("确认收货");
    await page.shows("确认收货成功!");
    await page.answer("确定");
    expect(page.text()).not.toContain("475.00");
    // The confirmed order has left the shipped tab and must turn up here with the button for a
    // review.
    await page.answer("待评价");
    await page.press("475.00", "评价晒单");
    expect(page.push).toHaveBeenCalledWith("GoodsAssessDetail", {
      orderData: expect.objectContaining({ orderId: demoOrderId("shippedGoods"), receiverId: 501 }),
    });
  });

  it("ask only about the order that was tapped last", async () => {
    listing({ id: "1", status: 31, orderAmount: 1 }, { id: "2", status: 200, orderAmount: 2 });
    // Holds back the answer to the first tap until the second order's button has been tapped.
    const release = hold({ path: "checkReceipt", data: {} });
    const page = await open(TAB.all);
    await page.press("¥ 1.00", "确认收货");
    await page.press("¥ 2.00", "删除订单");
    // The late answer about order 1 arrives now and must not replace the question about deleting
    // order 2.
    await settle(release);
    await pass();
    expect(page.text()).toContain("确定删除订单?");
  });

  it("lead to the refund that forbids the receipt, and confirm nothing", async () => {
    bend({ path: "checkReceipt", data: { returnType: 1, returnList: [{ id: 7, status: 2 }] } });
    const page = await open(TAB.shipped);
    // The same refusal is answered in both ways. Only the second answer opens a scene, hence a
    // single opening with the refund's id, and neither may send updateStatus.
    for (const button of ["我知道了", "查看退款单"]) {
      await page.press("475.00", "确认收货");
      await page.answer(button);
    }
    expect(page.sent("updateStatus")).toEqual([]);
    expect(page.push.mock.calls).toEqual([["CarLifeGoodsCancelDetail", { returnId: 7 }]]);
  });

  it("delete an order only when the service says it has", async () => {
    // The request succeeds but its answer is false, which must count as not deleted: the row
    // stays. It applies once, so the second attempt is really carried out.
    bend({ path: "deleteOrder", data: false, times: 1 });
    const page = await open(TAB.toReview);
    await page.press("门票", "删除订单");
    await page.answer("删除");
    await page.shows("订单处理等待中...", "门票");
    await page.answer("确定");
    await page.press("门票", "删除订单");
    await page.answer("删除");
    await page.shows("删除成功!");
    expect(page.text()).not.toContain("门票");
  });
});

describe("buying again", () => {
  it("names what is sold out, and puts one piece each of the rest into the cart", async () => {
    const page = await open(TAB.toReview);
    await page.press("736.00", "再次购买");
    await page.shows("以下商品卖光啦！", "无线车载吸尘器");
    await page.answer("加购物车");
    await pass();
    // The sold-out article must be missing from the body, and the two others go in with quantity 1
    // each.
    const [{ addItems }] = JSON.parse(String(page.sent("addCarList")[0]?.body)).list;
    expect(addItems).toEqual(
      [90005, 90020].map((skuId) => ({ itemType: 4, skuId, merchantId: 12, quantity: 1 })),
    );
    expect(page.push.mock.calls).toEqual([["BuyCar", { needBack: true }]]);
  });

  // Sold-out articles alone give the message about selling out. Two empty lists or no data at all
  // are treated as a failure of the service.
  it.each([
    [{ isNotAddCartSku: [{ addItems: [{ skuId: 1 }] }] }, "施主，商品都卖光啦"],
    [{ isAddCartSku: [], isNotAddCartSku: [] }, "服务器开小差了"],
    [null, "服务器开小差了"],
  ])("adds nothing after the check %j", async (data, text) => {
    bend({ path: "validateGoodsList", data });
    const page = await open(TAB.shipped);
    await page.press("475.00", "再次购买");
    expect(page.text()).toContain(text);
    expect(page.sent("addCarList")).toEqual([]);
  });

  it.each(["validateGoodsList", "addCarList"])("gives up when %s hangs", async (path) => {
    // The chosen request is never answered. In the case of addCarList the check before it
    // succeeds, so the second step has to run into the time limit by itself.
    bend({ path, silent: true });
    const page = await open(TAB.shipped);
    await page.press("475.00", "再次购买");
    expect(page.text()).toContain("正在为您准备购物车…");
    // The tap has already let a second go by while the waiting note was up, so this step carries
    // the request past the limit.
    await pass(LOST_AFTER_MS);
    expect(page.text()).toContain("服务器开小差了");
    expect(page.push).not.toHaveBeenCalled();
  });
});
