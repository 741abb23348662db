import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("a guest's free inquiry is quoted, bargained over, bought, and stands among his orders", async () => {
  const { page, faults } = await app.phone();
  const { shown, press, fill, see, back, pay } = handOf(page);
  const first = (text) => shown().getByText(text, { exact: true }).first().tap();
  const on = (key) => page.locator(`[data-scene=${key}]:not([inert])`).waitFor();
  /** The app refuses a guarded tap that follows another too soon. */
  const pause = async () => page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 1000);
  const enterOwner = async () => {
    await fill("请输入你的真实名字", "林晓");
    await fill("请输入你的手机号码", "13900139000");
    await pause();
    await press("提交订单");
  };
  const lookAMinuteLater = async () => {
    await back();
    await on("MyInquiryListReact");
    await app.moveAhead(60_000);
    await shown().getByText("云棹E5").first().tap();
  };

  await openScene(page, "FloorPriceDetailPage", { productId: 69402 });
  await press("新用户享有1次免费询价机会");
  await press("账号登录");
  await fill("请输入手机号码", "13800138000");
  await fill("请输入密码", "yunju2026");
  await press("登 录");
  await press("您享有1次免费询价机会");
  await press("米驼色");
  await pause();
  await press("免费询价");
  await see("广州市共有5家4S店为您报价");
  await enterOwner();

  await press("查看询价单");
  await first("【等待报价】");
  await see("正在等待报价");
  await lookAMinuteLater();
  await first("去砍价");
  await fill("请输入您的心仪价格", "190000");
  await press("去支付");
  await pay();
  await see("等待二次报价");
  await lookAMinuteLater();
  await see("已二次报价");

  await shown().getByRole("button", { name: "购车", exact: true }).first().tap();
  await see("¥300", "¥699");
  await enterOwner();
  await pay();
  await see("支付成功");
  await back();
  await see("已选此商家的二次报价购车");

  await openScene(page, "MyCarOrderPage", {});
  await shown().getByText("云棹E5 2025款 纯电动 四驱性能版").first().tap();
  await see("米驼色", "林晓", "699");
  expect(faults).toEqual([]);
});
