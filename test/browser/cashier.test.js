/*
 * Fails a payment, repeats it successfully, and checks that the order then leaves the unpaid list.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("pays an unpaid order at the second try, and only then it is paid", async () => {
  await app.bend();
  const { faults, shown, press, see, back, pay, signIn } = await app.phone();
  const dashcam = () => shown().getByText("行车记录仪").locator("visible=true");

  await signIn();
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
  // Another unpaid order must show first: in a list still loading, the dashcam would be missing
  // anyway and the next check would prove nothing.
  await shown().getByText("付款", { exact: true }).first().waitFor();
  await dashcam().waitFor({ state: "detached" });
  expect(faults).toEqual([]);
});
