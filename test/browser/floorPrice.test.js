/*
 * Takes one inquiry from the free question through the dealers' quote, a paid counter-offer and
 * the second quote to a purchase, and finds it among the orders. Each stage depends on the one
 * before, and the quotes come with time, so the clock is moved on between them.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a guest's free inquiry is quoted, bargained over, bought, and stands among his orders", async () => {
  const { page, faults, openMall, shown, press, fill, see, back, goHome, tab, pay, signInWhenAsked } =
    await app.phone();
  const first = (text) => shown().getByText(text, { exact: true }).first().tap();
  const on = (key) => page.locator(`[data-scene=${key}]:not([inert])`).waitFor();
  const submitContact = async () => {
    await fill("请输入你的真实名字", "林晓");
    await fill("请输入你的手机号码", "13900139000");
    await press("提交订单");
  };
  // Leaves the inquiry before the minute passes and opens it again, so that its state is read
  // afresh.
  const lookAMinuteLater = async () => {
    await back();
    await on("MyInquiryListReact");
    app.moveAhead(60_000);
    await shown().getByText("云棹E5").first().tap();
  };

  await openMall("询底价");
  await shown().getByText("云棹E5").first().tap();
  await press("新用户享有1次免费询价机会");
  await signInWhenAsked();
  // After signing in, the offer addresses the user and no longer new users in general.
  await press("您享有1次免费询价机会");
  await press("米驼色");
  await press("免费询价");
  await see("广州市共有5家4S店为您报价");
  await submitContact();

  await press("查看询价单");
  await first("【等待报价】");
  await see("正在等待报价");
  await lookAMinuteLater();
  await first("去砍价");
  await fill("请输入您的心仪价格", "160000");
  await press("去支付");
  await pay();
  await see("等待二次报价");
  await lookAMinuteLater();
  await see("已二次报价");

  await shown().getByRole("button", { name: "购车", exact: true }).first().tap();
  await see("¥300", "¥699");
  await submitContact();
  await pay();
  await see("支付成功");
  await back();
  // Back from the payment, the inquiry must name the second quote as the one bought.
  await see("已选此商家的二次报价购车");

  await goHome();
  await tab("我的");
  await press("查看全部订单");
  await shown().getByText("云棹E5 2025款 纯电动 长续航版").first().tap();
  await see("米驼色", "林晓", "699");
  expect(faults).toEqual([]);
});
