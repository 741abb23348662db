/*
 * Buys goods in two ways: at a sale price, and in groups that need several buyers. The group test
 * moves between the app's own screens and a web page in a frame, which opens the app's order form
 * and shows the group after payment.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a guest taps goods on the home page, finds them first in the sale, and pays two at its price", async () => {
  const { page, faults, shown, press, see, pay, inSheet, signInWhenAsked } = await app.phone();
  await shown().getByLabel("数显车载充气泵 预设胎压").first().tap();
  await see("天天秒杀", "已抢41%");
  // The tapped pump must stand before the dashcam in the page's text.
  await expect.poll(() => shown().textContent()).toMatch(/充气泵.*行车记录仪/);
  await press("数显车载充气泵 预设胎压 无线款");
  await see("抢购中");
  await press("立即抢购");
  await signInWhenAsked();

  await press("无线款/1件");
  await page.getByRole("dialog").getByLabel("增加").tap();
  await inSheet("立即抢购");
  // Two pieces at 104.90 make 209.80, and cashier and order must repeat it.
  await see("填写订单", "龙口西路", "¥209.80");
  await press("提交订单");
  await see("vu收银台", "209.80");
  await pay();
  await press("查看订单");
  await see("等待商户发货", "充气泵", "无线款", "209.80");
  expect(faults).toEqual([]);
});

it("a group is opened, fills up and is found as an order; another one is joined from its page", async () => {
  const { page, faults, shown, press, see, pay, back, inSheet, signInWhenAsked } = await app.phone();
  const webPage = () => shown().frameLocator("iframe");
  await press("特惠团购");
  await press("家用高压洗车水枪 含泡沫壶");
  await see("拼团价");
  await press("去拼团");
  await webPage().getByText("我要参团").tap();
  await signInWhenAsked();
  // Matches any element whose request mentions the order form, whatever else the attribute holds.
  await webPage().locator("[data-ask*=RealgoodsSettlement]").tap();
  await see("填写订单", "龙口西路");
  await press("提交订单");
  await pay();
  await see("恭喜您支付成功！");
  await back();
  await webPage().getByText("云车主").waitFor();
  await back();

  await press("3人团");
  await inSheet("双电池");
  await inSheet("确 定");
  await see("套餐:双电池", "龙口西路", "¥201.90");
  await press("提交订单");
  await pay();
  await webPage().getByText("邀请好友参团").tap();
  await page.getByRole("dialog").getByText("朋友圈").waitFor();
  await inSheet("取消");

  // Gives the group time to fill before the order is looked up.
  app.moveAhead(80_000);
  await webPage().getByText("查看我的订单").tap();
  await see("我的订单", "高压洗车水枪", "201.90");
  expect(faults).toEqual([]);
});
