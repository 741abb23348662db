import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("pays an order, follows and confirms its parcel and buys it again; cancels and deletes another", async () => {
  await app.bend();
  const { page, faults, shown, press, see, back, pay, signIn } = await app.phone();
  const rows = (...texts) =>
    texts.reduce((found, hasText) => found.filter({ hasText }), shown().locator(".row:visible"));
  const open = (title, ...more) =>
    rows(title, ...more)
      .getByText(title)
      .first()
      .tap();

  await signIn();
  await see("驰岳X5");
  await press("待付款");
  await shown().getByRole("tab", { name: "全部" }).tap();
  // Until this tab has loaded, the rows of the one that slides away would be found.
  await rows("待发货").first().waitFor();

  await open("行车记录仪", "待支付");
  await see("请尽快完成付款", "应付款");
  await press("付款");
  await see("微信支付");
  await pay();
  await see("支付成功");
  await back();
  await see("等待商户发货", "实付款");
  await back();
  await rows("行车记录仪", "待发货").waitFor();

  app.moveAhead(61_000);
  await open("行车记录仪", "待发货");
  await see("商户已发货");
  await press("查看物流");
  await see("运单号：", "已揽收", "卖家发货", "支付成功");
  await back();
  await see("商户已发货");
  await press("确认收货");
  await see("确认收货?");
  await press("确认收货");

  await rows("行车记录仪", "交易完成").first().getByRole("button", { name: "再次购买" }).tap();
  await page.locator("[data-scene=BuyCar]").getByText("行车记录仪").first().waitFor();
  await back();

  await open("美容洗车服务", "待支付");
  await see("预约时间");
  await press("取消订单");
  await press("信息填写有误");
  await press("确定");
  await open("美容洗车服务", "已取消");
  await see("您已取消订单");
  await press("删除订单");
  await press("删除");
  await see("我的订单", "行车记录仪");
  await rows("美容洗车服务", "已取消").waitFor({ state: "detached" });
  expect(faults).toEqual([]);
});
