import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("pays an unpaid order at the second try, and only then it is paid", async () => {
  await app.bend();
  const { page, faults } = await app.phone();
  const { shown, press, see, pay, back, signIn } = handOf(page);
  const dashcam = () => shown().getByText("行车记录仪").locator("visible=true");

  await page.getByRole("tab", { name: "我的" }).tap();
  await signIn("13800138000", "yunju2026");
  await see("驰岳X5");
  await press("待付款");
  await dashcam().waitFor();
  await shown().getByText("付款", { exact: true }).first().tap();

  await see("vu收银台", "¥379");
  await press("支付宝");
  await pay("失败");
  await see("您的付款处理出现异常");

  await press("重新支付");
  await see("微信支付");
  await pay("成功");
  await see("支付成功，请耐心等待商家发货！");

  await back();
  await shown().getByText("付款", { exact: true }).first().waitFor();
  await dashcam().waitFor({ state: "detached" });
  expect(faults).toEqual([]);
});
