/*
 * Tests the refund scenes against a simulated service, from the rules for goods lines to
 * withdrawing, arbitration, sending back, the countdown and the way back. Most cases draw a scene,
 * tap through it by its visible texts and wait for what it shows next. hold keeps answers back and
 * bend changes them, which brings about double taps, lost answers and changed lists on purpose.
 * Where the number of requests matters, they are recorded from the start and counted at the end.
 */
import { openScene } from "@globals";
import { pressBack } from "@platform/backKey";
import { LOST_AFTER_MS } from "@platform/patience";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { ok } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { linesOf } from "./refundRules";

/**
 * Demo refunds, each in the status that its name says: the first can be withdrawn, the second sent
 * back, and the third taken to arbitration or withdrawn.
 */
const [WITH_SHOP, TO_SEND_BACK, REFUSED] = [730001, 730002, 730003];

beforeEach(signInDemoUser);

// Type 7 has no entry among the services, so it gives a line for each of the goods; the others
// give one line. "null" and "500" are valid JSON without being records and leave the values empty,
// while "黑色" is no JSON and leaves the whole note out.
it.each([
  [7, '{"颜色":"黑","尺码":"L"}', ["规格：黑-L", "规格："]],
  [7, "null", ["规格：", "规格："]],
  [7, "黑色", [undefined, "规格："]],
  [8, "{}", ["精洗"]],
  [9, "{}", ["项目数：2"]],
  [19, '{"面额":"500元"}', ["油卡充值金额：500元"]],
  [19, "500", ["油卡充值金额："]],
])("order type %i with the specs %s is noted as %j", (orderType, goodsAttr, notes) => {
  // One price is text and one a number, and the second item has no specs. The sum must be 50
  // whether it is spread over two lines or already added up in one.
  const returnGoodsInfos = [{ skuName: "精洗", goodsAttr, salePrice: "30" }, { salePrice: 20 }];
  const lines = linesOf({ returnId: 1, orderType, returnGoodsInfos });
  expect(lines.map(({ note }) => note)).toEqual(notes);
  expect(lines.reduce((sum, { price }) => sum + Number(price), 0)).toBe(50);
});

it("withdraws once in the detail; the list hears of it by the back key, and so does its opener", async () => {
  const sent = watchRequests();
  const backBlock = vi.fn();
  const { tap, shows, text } = await drawScene("CarLifeGoodsCancelList", {
    returnIds: [WITH_SHOP],
    backBlock,
  });
  await shows("待商户处理", "共1个商品");
  await tap("待商户处理");
  await shows("退款单详情");
  // Held back, the first withdrawal is still under way when 撤销申请 and 确定 are tapped again.
  const release = hold({ path: "cancelApply" });
  for (const button of ["撤销申请", "不想退了", "确定", "撤销申请", "确定"]) await tap(button);
  release();
  await shows("您已撤销申请");
  // toMatchObject compares the length of arrays too, so this also proves that a single request was
  // sent.
  expect(bodiesTo(sent, "cancelApply")).toMatchObject([{ returnId: WITH_SHOP, applyReasonNum: "2" }]);

  // The first back key leaves the detail, whose backBlock makes the list load again; the second
  // leaves the list.
  await settle(pressBack);
  await expect.poll(text).not.toContain("待商户处理");
  await settle(pressBack);
  await expect.poll(() => router.scenes.length).toBe(1);
  await settle();
  // tellOpener is called by the back key and is registered with until as well. Its hasTold flag
  // must keep that to one call.
  expect(backBlock).toHaveBeenCalledOnce();
});

it("asks for the reasons again at each tap, and takes a good answer without data for no withdrawal", async () => {
  hold({ path: "cancelReason" });
  const { tap, shows } = await drawScene("CarLifeGoodsCancelList", { returnIds: [REFUSED] });
  await shows("申请仲裁");
  await tap("撤销申请");
  // What was asked for so far never comes.
  straighten();
  // A success whose data is 0: change() wants success and truthy data, so the failure text has to
  // appear.
  bend({ path: "cancelApply", refuse: ok(0) });
  await tap("撤销申请");
  await shows("请选择撤销申请的理由");
  await tap("确定");
  await shows("请重新撤销申请");
});

it("can withdraw again after an answer that never came", async () => {
  const { tap, shows } = await drawScene("CarLifeGoodsCancelList", { returnIds: [REFUSED] });
  await shows("撤销申请");
  stopTimers();
  // Only the first withdrawal stays without an answer; the second gets the usual one.
  bend({ path: "cancelApply", silent: true, times: 1 });
  const withdraw = async () => {
    await tap("撤销申请");
    await tap("确定");
  };
  await withdraw();
  // The time has to pass by hand, as the timers were stopped before the withdrawal was sent.
  await pass(LOST_AFTER_MS);
  await shows("请重新撤销申请");
  await withdraw();
  await shows("已撤销申请");
});

it.each([
  { returnId: WITH_SHOP, path: "cancelApply", steps: ["撤销申请", "确定"], shown: ["您已撤销申请"] },
  {
    returnId: REFUSED,
    path: "addArbitrament",
    fault: { data: null },
    steps: ["申请仲裁", { 请填写具体申请原因: "色差" }, "提交"],
    shown: ["已提交申请仲裁", "待平台仲裁"],
  },
  {
    returnId: TO_SEND_BACK,
    path: "addDelivery",
    steps: ["填写物流信息", "物流公司", "翎箱快递", { 请输入快递单号: "770123" }, "提交"],
    shown: ["已提交物流信息", "待入库"],
  },
])(
  "finds out that it was done though its answer was lost or null: $path",
  async ({ returnId, path, fault = { status: 502 }, steps, shown }) => {
    const { tap, fill, shows } = await drawScene("CarLifeGoodsCancelDetail", { returnId });
    // The service makes the change first and spoils only the answer. The screen can then learn of
    // the success only by looking at the refund again.
    bend({ path, actsFirst: true, ...fault });
    // A text is tapped and an object is a field to fill. waitFor repeats the filling until the
    // field is there.
    for (const step of steps) await (typeof step === "string" ? tap(step) : vi.waitFor(() => fill(step)));
    await shows(...shown);
    expect(router.shown?.key).toBe("CarLifeGoodsCancelDetail");
  },
);

it.each([
  ["past the application to the order", true, "CarLifeGoodsOrderDetail"],
  ["one step when no order is open", false, "Camera"],
])("goes back %s", async (_way, hasOrder, shown) => {
  const orderNum = demoOrderId("returnedGoods");
  const { tap, shows } = await drawScene(hasOrder ? "CarLifeGoodsOrderDetail" : "Preview", { orderNum });
  // With an order, the scenes are order, Preview, refund, and going back must skip Preview.
  // Without one they are Preview, Camera, refund, and going back must stop at Camera.
  await settle(() => router.push(hasOrder ? "Preview" : "Camera"));
  await settle(() => openScene("CarLifeGoodsCancelDetail", { returnId: WITH_SHOP, fromOrderDetail: 1 }));
  await shows("退款单详情");
  await tap("返回");
  expect(router.shown?.key).toBe(shown);
});

it("loads again when its stage runs out, and counts the next one down", async () => {
  // Only the timers and Date are replaced, so the test moves the countdown itself.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  onTestFinished(() => void vi.useRealTimers());
  const stage = (remainingTime: number) => ({
    path: "getReturnDetail",
    data: { returnId: 1, remainingTime },
  });
  // The first answer leaves 1.5 seconds and is given once. Later ones leave 90061 seconds, which
  // is 86400 + 3600 + 60 + 1: one of each unit.
  bend({ ...stage(1500), times: 1 }, stage(90_061_000));
  const { text } = await drawScene("CarLifeGoodsCancelDetail", { returnId: 1 });
  await settle(() => vi.advanceTimersByTimeAsync(10));
  expect(text()).toContain("还剩0天0时0分1秒");
  // 2100 ms reach past the 1500 of the first stage, so the detail has loaded its second answer by
  // now.
  await settle(() => vi.advanceTimersByTimeAsync(2100));
  expect(text()).toContain("还剩1天1时1分1秒");
});

it("takes a refusal to arbitration, once and only with a reason", async () => {
  const sent = watchRequests();
  const { tap, fill, shows } = await drawScene("CarLifeGoodsCancelDetail", { returnId: REFUSED });
  await shows("申请仲裁");
  await tap("申请仲裁");
  await shows("0/200");
  await tap("提交");
  await shows("申请原因不能为空");
  // The blanks around the reason are meant: the request below must carry the text as it was typed.
  await fill({ 请填写具体申请原因: " 色差 " });
  // While the answer is held back, the second 提交 falls into the sending of the first and must not
  // add a request.
  const release = hold({ path: "addArbitrament" });
  await tap("提交");
  await tap("提交");
  release();
  await shows("待平台仲裁");
  expect(bodiesTo(sent, "addArbitrament")).toMatchObject([{ returnId: REFUSED, applyReason: " 色差 " }]);
});

it("records a waybill with the courier that was tapped, whatever the list does later", async () => {
  const { tap, fill, shows } = await drawScene("CarLifeGoodsCancelDetail", { returnId: TO_SEND_BACK });
  await shows("填写物流信息");
  await tap("填写物流信息");
  await shows("物流方式");
  await tap("提交");
  await shows("物流公司不能为空");
  await tap("物流公司");
  await shows("翎箱快递");
  await tap("翎箱快递");
  // The new list no longer has the courier chosen before. Opening and closing it without a choice
  // must leave that courier in the form.
  bend({ path: "queryCompanyList", data: ["甲", "乙"].map((name) => ({ name, code: name })) });
  await tap("物流公司");
  await shows("乙");
  await tap("关闭");
  await tap("提交");
  await shows("快递单号不能为空");
  await fill({ 请输入快递单号: "770123" });
  await tap("提交");
  await shows("待入库", "物流公司：翎箱快递", "运单号：770123");
});
