import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("follows a parcel, receives it and buys it again; cancels another order and deletes it", async () => {
  await app.bend();
  const { page, faults } = await app.phone();
  const { shown, press, see, answer, back, signIn } = handOf(page);
  const rowOf = (text) => shown().locator(".row").filter({ hasText: text }).locator("visible=true").first();
  // Order buttons ignore a tap that comes hard on the last one.
  const pause = () =>
    page.evaluate(() => {
      const { now } = Date;
      Date.now = () => now() + 1000;
    });
  const onRow = async (text, name) => {
    await pause();
    await rowOf(text).getByRole("button", { name }).tap();
  };

  await page.getByRole("tab", { name: "我的" }).tap();
  await signIn("13800138000", "yunju2026");
  await see("驰岳X5");
  await press("待收货");
  await onRow("475.00", "查看物流");
  await see("运单号");
  await back();

  await onRow("475.00", "确认收货");
  await shown().getByRole("dialog").getByRole("button", { name: "确认收货" }).tap();
  await answer("确定");
  await rowOf("475.00").waitFor({ state: "detached" });

  await press("待评价");
  await onRow("475.00", "再次购买");
  await see("购物车", "无骨静音雨刮器");
  await back();

  await press("全部");
  await onRow("行车记录仪", "取消订单");
  await press("价格不合适");
  await pause();
  await press("确定");
  await rowOf("行车记录仪").getByText("已取消").waitFor();

  await rowOf("行车记录仪").getByText("行车记录仪").tap();
  await see("您已取消订单");
  await pause();
  await press("删除订单");
  await press("删除");
  await see("我的订单");
  await rowOf("379.00").waitFor({ state: "detached" });
  expect(faults).toEqual([]);
});
