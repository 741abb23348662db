/*
 * Plays the campaign in which goods are won with friends' help, from launching a task to the
 * finished order, and once from the friend's side. inCampaign signs in and opens the campaign; its
 * tests then work on whichever sheet is on top. The service's clock is moved ahead instead of
 * waiting for the friends to come.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

async function inCampaign() {
  const hand = await app.phone();
  const { page } = hand;
  // Looked up anew at each call, since sheets come and go; the last in the document is the one
  // taken.
  const sheet = () => page.getByRole("dialog").last();
  await hand.signIn();
  await hand.press("养车");
  await hand.press("好友助力");
  return {
    ...hand,
    sheet,
    closeCard: () => sheet().getByLabel("关闭").last().tap(),
  };
}

it("a task is launched and shared, friends come in, and the order holds what was confirmed", async () => {
  const { faults, shown, press, see, answer, sheet, inSheet, closeCard } = await inCampaign();
  await shown().getByText("0元领", { exact: true }).first().tap();
  await inSheet("白茶");
  // Adds one to the quantity, which the order has to show as ×2 at the end.
  await sheet().getByLabel("增加").tap();
  await inSheet("立即购买");
  await inSheet("陈伟，13800138000");
  await press("新港东路1088号6楼前台");
  await sheet().getByText("琶洲街道").waitFor();
  await inSheet("确定");
  await see("继续邀请3位好友助力");
  await inSheet("微信");
  await answer("成功");
  await closeCard();

  // A minute on the service's clock lets the friends come in, so the details can list the third of
  // them.
  app.moveAhead(60_000);
  await press("我的领取");
  await shown().getByText("查看助力详情>").first().tap();
  await see("好友助力详情", "第3位");
  await closeCard();
  await shown().getByText("查看订单").first().tap();
  await see("白茶", "新港东路1088号6楼前台", /[x×]\s?2/);
  expect(faults).toEqual([]);
});

it("a service is won for the store that was picked, and other goods are bought at once", async () => {
  const { faults, shown, press, compose, see, back, pay, sheet, inSheet, closeCard } = await inCampaign();
  await press("轮胎安装 含动平衡");
  await see("助力价");
  await press("0元领");
  await inSheet("选择门店");
  // The store's name isn't the control itself, so the step goes up to its parent and down to the
  // element with a role.
  await shown().getByText("驰安汽车服务中心（天河店）").locator("..").locator("[role]").tap();
  await back();
  await inSheet("立即购买");
  // The two parts are entered separately, and the order has to show them joined as 欧阳Lily.
  await compose(sheet().getByLabel("联系人"), "Lily", "欧阳");
  await inSheet("确定");
  await see("继续邀请3位好友助力");
  await closeCard();
  await back();
  app.moveAhead(60_000);
  await press("我的领取");
  await shown().getByText("查看订单").first().tap();
  await see("轮胎安装", "驰安汽车服务中心（天河店）", "欧阳Lily");
  await back();

  await press("今日0元领");
  await press("无骨静音雨刮器 一对装");
  await press("直接购买");
  await inSheet("26+16英寸");
  await sheet().getByLabel("增加").tap();
  await inSheet("立即购买");
  await press("提交订单");
  await pay();
  await press("查看订单");
  await see("26+16英寸", /[x×]\s?2/);
  expect(faults).toEqual([]);
});

it("a friend helps once from the shared page", async () => {
  const { page, faults } = await app.phone();
  await page.goto(`${app.pages}/marketing_help/assistance.html?taskId=660003`);
  await page.getByText("还差3位好友").waitFor();
  await page.getByText("帮TA助力").tap();
  await page.getByText("还差2位好友").waitFor();
  await page.reload();
  await page.getByText("我也要0元领").waitFor();
  // count() doesn't wait, so the text above has to appear first; otherwise 0 could mean a page not
  // yet drawn.
  expect(await page.getByText("帮TA助力").count()).toBe(0);
  expect(faults).toEqual([]);
});
