import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("a year card is bought for a car, booked with, and shows the code of its service", async () => {
  const { page, faults } = await app.phone();
  const { shown, press, fill, see, answer, back, pay, signIn } = handOf(page);
  /** The app refuses a guarded tap that follows another too soon. */
  const pause = async () => page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 1000);
  const myCards = async () => {
    await page.getByRole("tab", { name: "我的" }).tap();
    await press("3张可用年/次卡");
  };

  await page.getByRole("tab", { name: "我的" }).tap();
  await signIn("13800138000", "yunju2026");
  await page.locator("[data-scene=UserLogin]").waitFor({ state: "detached" });
  await openScene(page, "JoinYearCarPage", {});
  for (const step of ["更换", "安澜", "L5", "安澜L5 2025款 1.5T 豪华型"]) await press(step);
  await fill("填写车牌号", "B6688K");
  await press("发票信息");
  await fill("请填写手机号码", "13800138000");
  await fill("请填写邮箱号码", "chen@example.com");
  await press("保存");
  await see("安澜 L5", "499", "电子（个人）");
  await pause();
  await press("提交订单");
  await pay();
  await press("回到首页");

  await myCards();
  await expect.poll(async () => (await shown().getByText("粤B6688K").boundingBox())?.x).toBeLessThan(390);
  await press("预约保养");
  await see("安澜L5");
  await press("编辑");
  for (const key of [..."5200", "确定"]) await page.getByRole("dialog").getByText(key, { exact: true }).tap();
  await pause();
  await press("选时段");
  await pause();
  // Tomorrow morning is closed late in the evening.
  await page.locator("[data-scene=SelectTime]").getByRole("tab").nth(2).tap();
  await shown().getByLabel("下单 10:00-11:00").tap();
  await fill("请输入你的真实名字", "陈伟");
  await fill("请输入手机号码", "13800138000");
  await pause();
  await press("提交订单");
  await see("恭喜您，预约成功！");
  await press("回到首页");

  await app.moveAhead(2 * 60_000);
  await myCards();
  await see("服务码：");
  const code = shown().getByAltText("订单二维码");
  await expect.poll(() => code.evaluate((picture) => picture.naturalWidth)).toBeGreaterThan(0);
  expect(await shown().innerText()).toMatch(/免费剩余保养次数 2\s+安澜L5/);

  await app.moveAhead(2 * 60_000);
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
