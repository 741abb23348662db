/*
 * Plays the user's list of group buys against the demo service, through scenes drawn as the app
 * draws them. The tests for new cars place a real demo order first, then pay or cancel it; those
 * for car goods feed the list a single made-up row. `bend` changes what the service answers on a
 * path until `straighten` takes that back. Results are read from the texts on screen and from the
 * scene the router shows.
 */
import { yuanText } from "@globals";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, straighten } from "@service/control";
import { groupSaleById } from "@service/data/carSales/groupBuys";
import { groupCarOrder } from "@service/data/orders/demoDrafts";
import { markPaid, placeOrder } from "@service/data/orders/orders";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { demoUser, signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

/**
 * Has to be an activity the demo data knows, or `withUnpaidCar` throws before anything is drawn.
 */
const ACTIVITY = 20_000_100;

async function withUnpaidCar() {
  signInDemoUser();
  const user = demoUser();
  const model = groupSaleById(ACTIVITY)?.model;
  if (!model) throw new Error("nothing to order");
  // The order must exist before the scene is drawn, because the list loads when it mounts.
  const order = placeOrder(user, groupCarOrder(model.id));
  const scene = await drawScene("MyGroupPurchaseList", { initialIndex: 0 });
  await scene.shows("待付款", "砍价中");
  return { ...scene, order, name: model.name };
}

it("asks no more for a deposit that was paid, and leads on to the bargaining", async () => {
  const { tap, text, order } = await withUnpaidCar();
  await tap("立即付款");
  // Kept now, as the cashier's parameters are out of the router's reach once it is popped below.
  const cashier = router.shown?.params ?? {};
  expect(cashier.order).toMatchObject({ targetId: order.id, fee: yuanText(order.orderAmount), type: "3" });
  // Comes before the event: the list loads again on hearing it and must find the order paid.
  markPaid(order);
  // The payment is told twice, by the event the list listens for and by the callback in the
  // cashier's parameters.
  await settle(() => {
    router.pop();
    events.emit("YJ_ORDER_CONFIRM_CONPLETE", {
      order: { targetId: order.id, fee: 1, type: 3 },
      payStatus: true,
    });
    if (typeof cashier.callBack === "function") cashier.callBack(true);
  });
  expect(router.shown).toMatchObject({
    key: "CommonWebView",
    params: { params: { activityApplyId: ACTIVITY } },
  });
  await vi.waitFor(() => expect(text()).not.toContain("立即付款"));
});

it("cancels an order after a question, tells when that fails, and still opens its group", async () => {
  const { tap, told, shows, name } = await withUnpaidCar();
  bend({ path: "groupbuy-mapi/cancel", refuse: refuse("9999", "") });
  // The first round meets the refusal. `straighten` at its end lets the second round through, so
  // the same button then succeeds.
  for (const outcome of ["取消团购单失败", "取消团购单成功"]) {
    await tap("取消订单");
    expect(await told()).toContain("确定取消团购单?");
    expect(await told()).toBe(outcome);
    straighten();
  }
  await shows("已取消");
  await tap(name);
  await vi.waitFor(() => expect(router.shown?.key).toBe("GroupPurchaseDetail"));
});

it("doesn't take a failed load for an empty list", async () => {
  signInDemoUser();
  // Without an `initialIndex` the tab of car goods opens, so that is the load that fails. New cars
  // get an empty list, which shows that the words for "no orders" do appear once a list has really
  // come.
  bend({ path: "groupbuyorder-mapi/list", status: 500 }, { path: "myorders", data: [] });
  const { shows, text, tap } = await drawScene("MyGroupPurchaseList");
  await shows("重新加载");
  expect(text()).not.toContain("暂时没有团购单哦！");
  await tap("新车团购");
  await shows("暂时没有团购单哦！");
});

const detail = (isGroupPurchase: boolean) => ({
  key: "CarLifeGoodsOrderDetail",
  params: { isGroupPurchase, orderNum: "J1" },
});
const groupPage = { key: "CommonWebView2", params: { params: { groupCode: "G1", goodsSkuId: 4 } } };

// Each row holds a status, words the card must show, what to tap and the scene that follows. 总计：
// lies on the goods, so tapping it tries the card itself. The unknown status 9 leaves the user on
// the list.
it.each([
  [
    1,
    "待支付",
    "去支付",
    { key: "ConfirmPay", params: { order: { targetId: "J1", fee: "99.90", type: "21" } } },
  ],
  ["2", "拼团详情邀请好友参团", "总计：", groupPage],
  [3, "已取消（未支付）", "总计：", detail(true)],
  [5, "拼团成功", "查看订单", detail(false)],
  [6, "拼团失败", "拼团详情", groupPage],
  [9, "¥ 99.90", "总计：", { key: "MyGroupPurchaseList" }],
])("car goods in status %j show %s, and %s leads on", async (status, words, button, scene) => {
  signInDemoUser();
  const groupBuyOrderExtendInfo = { goodsSkuName: "座垫", goodsSkuId: 4, salePrice: 33.3, quantity: 3 };
  const row = { status, groupJoinCode: "J1", groupBuyCode: "G1", groupBuyOrderExtendInfo };
  bend({ path: "groupbuyorder-mapi/list", data: [row] });
  const { shows, tap } = await drawScene("MyGroupPurchaseList");
  await shows(words);
  await tap(button);
  expect(router.shown).toMatchObject(scene);
});
