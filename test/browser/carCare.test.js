/*
 * Drives two car-service orders from the service's first screen through payment to the finished
 * order. The shared helper signs in the demo user, opens the named service and hands back the
 * phone's helpers once a store is in sight. Both tests finish by expecting no recorded fault, so
 * one can fail although every text appeared.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

/** The demo user at a service's first screen. */
async function enter(service) {
  await app.bend();
  const hand = await app.phone();
  await hand.signIn();
  await hand.see("驰岳X5");
  await hand.tab("首页");
  await hand.press(service);
  await hand.see("davo养车（天河店）");
  return hand;
}

it("books a wash for tomorrow with a coupon, and pays it", async () => {
  const { shown, press, see, fill, pay, faults } = await enter("洗车美容");
  // The index counts from zero, so this is the third offer, the one at 68.00.
  await shown().getByText("购买", { exact: true }).nth(2).tap();
  await see("需支付: ￥68.00");
  await press("预约时间");
  await shown().getByRole("tab", { name: "明天" }).tap();
  await press("14:00-15:00");
  await press("确定");
  await press("优惠劵");
  await press("洗车美容券");
  await press("确定");
  // The coupon takes 10 off, 68.00 to 58.00, and the cashier must ask for the same.
  await see("需支付: ￥58.00");
  await fill("请输入联系人", "林晓");
  await press("去支付");
  await see("vu收银台", "¥58");
  await pay();
  await press("查看订单");
  await see("精致洗车（五座轿车）", "davo养车（天河店）", /明天 .* 14:00-15:00/);
  expect(faults).toEqual([]);
});

it("has a door and the roof painted at another store, and pays for them", async () => {
  const { shown, press, see, fill, pay, faults } = await enter("钣金喷漆");
  await shown().getByLabel("车身左侧").tap();
  await shown().getByLabel("左前门", { exact: true }).tap();
  await see("左前门 ￥360.00");
  await shown().getByLabel("查看车身顶部").tap();
  await shown().getByLabel("车顶").tap();
  await press("已选 2 个部位");
  await press("确定");
  // The door's 360 leaves 790 for the roof. The sum must survive the change of store, the order
  // form and the cashier.
  await see("¥ 1150");
  await press("驰安汽车服务中心（天河店）");
  await see("需支付： ￥1150");
  await press("选择喷漆颜色");

  await press("选时段");
  await press("明天");
  await shown().getByText("下单", { exact: true }).first().tap();
  await see("左前门", "车顶", "需支付：¥ 1150.00");
  await fill("请输入联系人", "林晓");
  await fill("请输入联系电话", "13900139000");
  await press("去支付");
  await see("vu收银台", "¥1150");
  await pay();
  await press("查看订单");
  await see("驰安汽车服务中心（天河店）", "左前门", "车顶", "09:00-10:00");
  expect(faults).toEqual([]);
});
