/*
 * Buys, books and cancels with year cards from the first tap to the last message. The long test is
 * one chain: the card bought is the one booked with, and the booking yields the code that is shown
 * and then confirmed. The service's clock is moved ahead between the stages, as its orders go on
 * with time. The offer pages live in an iframe, so taps on them go through the frame while the car
 * and the order belong to the app.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a year card is bought for a car, booked with, and shows the code of its service", async () => {
  const { page, faults, shown, press, fill, see, answer, back, tab, pay, signInWhenAsked } =
    await app.phone();
  const myCards = async () => {
    await tab("我的");
    // The demo user starts with two cards, so this label is found only once the purchase has
    // counted.
    await press("3张可用年/次卡");
  };

  await press("养车年卡");
  await shown().frameLocator("iframe").getByText("立即加入").tap();
  await signInWhenAsked();
  for (const step of ["更换", "安澜", "L5", "安澜L5 2025款 1.5T 豪华型"]) await press(step);
  await fill("填写车牌号", "B6688K");
  await press("发票信息");
  await fill("请填写手机号码", "13800138000");
  await fill("请填写邮箱号码", "chen@example.com");
  await press("保存");
  await see("安澜 L5", "499", "电子（个人）");
  await press("提交订单");
  await pay();
  await press("回到首页");

  await myCards();
  // The card may be in the document while still off to the side; its left edge must lie within the
  // window's 390px.
  await expect.poll(async () => (await shown().getByText("粤B6688K").boundingBox())?.x).toBeLessThan(390);
  await press("预约保养");
  await see("安澜L5");
  await press("编辑");
  // The mileage is typed on the app's own keypad: 5, 2, 0, 0, then the confirming key.
  for (const key of [..."5200", "确定"]) await page.getByRole("dialog").getByText(key, { exact: true }).tap();
  await press("选时段");
  await page.locator("[data-scene=SelectTime]").getByRole("tab").nth(2).tap();
  await shown().getByLabel("下单 10:00-11:00").tap();
  await fill("请输入你的真实名字", "陈伟");
  await fill("请输入手机号码", "13800138000");
  await press("提交订单");
  await see("恭喜您，预约成功！");
  await press("回到首页");

  app.moveAhead(2 * 60_000);
  await myCards();
  await see("服务码：");
  const code = shown().getByAltText("订单二维码");
  // An image that failed to load also has its alt text; a width above 0 shows that the code was
  // really drawn.
  await expect.poll(() => code.evaluate((picture) => picture.naturalWidth)).toBeGreaterThan(0);
  await expect.poll(() => shown().innerText()).toMatch(/免费剩余保养次数 2\s+安澜L5/);

  app.moveAhead(2 * 60_000);
  await press("我的预约单");
  await shown().getByText("查看服务二维码").first().tap();
  await see("粤B6688K");
  await press("确认服务");
  await answer("确定");
  await page.getByText("确认服务成功!").waitFor();
  await page.getByRole("alertdialog").getByText("确定").click();
  await see("交易完成");
  await back();
  expect(faults).toEqual([]);
});

it("the offer page sells a guest the sub card of the car that he has picked", async () => {
  await app.bend();
  const { page, faults, shown, press, see, tab, signInWhenAsked } = await app.phone();
  const offer = (text) => shown().frameLocator("iframe").getByText(text);

  await tab("我的");
  await press("vu年卡499元");
  await offer("‹ 返回").waitFor();
  await offer("查看适用车型").tap();
  await press("安澜");
  await page.getByText("安澜L5", { exact: true }).tap();
  await press("安澜L5 2025款 1.5T 豪华型");
  await offer("可以使用超值小保养").waitFor();
  await offer("购买超值小保养").tap();

  await signInWhenAsked();
  // Signing in doesn't carry the purchase on, so the button is tapped a second time.
  await offer("购买超值小保养").tap();
  await see("安澜 L5", "￥199");
  expect(faults).toEqual([]);
});

it("no row of the bookings lies over the reasons for cancelling", async () => {
  await app.bend();
  const { page, press, signIn } = await app.phone();
  await signIn();
  await press("2张可用年/次卡");
  await press("我的预约单");
  await press("取消预约");
  const reasons = page.getByRole("dialog").getByRole("radio");
  await reasons.first().waitFor();
  // A tap is made only where the element itself would receive it, so a row lying over any of the
  // reasons stops the test here.
  for (const reason of await reasons.all()) await reason.tap();
  await page.getByRole("dialog").getByText("确定").tap();
  await page.getByText("取消成功").waitFor();
});
