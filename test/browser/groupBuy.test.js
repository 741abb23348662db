/*
 * Buys a car in a group sale, then lets a friend bargain on a second page, and checks that the
 * buyer sees the lower price. Expected prices come from the service's own data modules, which the
 * test reads directly and which change as the friend bargains.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a buyer picks his store, joins and pays; a friend bargains, and the price falls", async () => {
  const { page, faults, openMall, shown, press, see, back, tab, inSheet, pay, signIn, enterOwner } =
    await app.phone();
  const { salesOf } = await import("@service/data/carSales/offersOnSale.ts");
  const { bargainedOff } = await import("@service/data/carSales/groupBuysBargains.ts");
  const [sale] = salesOf("group");
  const ids = { activityApplyId: sale.activityId, goodsSkuId: sale.sku.id };
  // Works out the price anew at each call, in steps of 100 yuan: 168000 less 2000 gives 16.60万. A
  // much smaller cut could vanish in the rounding.
  const priceNow = () => `${((sale.price - bargainedOff(sale)) / 10_000).toFixed(2)}万`;
  const firstPrice = priceNow();

  await signIn();
  await see("云车主");
  await tab("首页");
  await openMall("团购");
  await shown().getByText(sale.model.name).first().tap();
  await see(firstPrice);
  await press("我要参团");
  await press("请选择提车地址");
  await page.getByRole("dialog").getByRole("radio").nth(1).tap();
  // The sheet has to be gone before the next press, as it lies over the page.
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await press(`支付定金 ￥${sale.deposit}`);
  await enterOwner();
  await press("去支付");
  await pay();

  const bargaining = shown().frameLocator("iframe");
  await bargaining.getByText("邀请好友砍价").tap();
  await page.getByRole("dialog").getByText("快邀请好友砍价吧").waitFor();
  await inSheet("取消");

  // The friend's page is opened at the address from which the app loads its web page.
  const { origin } = new URL(await shown().locator("iframe").getAttribute("src"));
  const friend = await page.context().newPage();
  await friend.goto(`${origin}/wxinfo?entry=grouponbargain&${new URLSearchParams(ids)}`);
  await friend.getByText("帮TA砍一刀").tap();
  await friend.getByText("砍价成功").waitFor();
  // After a reload the page must still know that this friend has bargained, and not offer it
  // again.
  await friend.reload();
  await friend.getByText("您砍掉了").waitFor();
  expect(await friend.getByText("帮TA砍一刀").isVisible()).toBe(false);
  await friend.close();

  await back();
  expect(priceNow()).not.toBe(firstPrice);
  await see(priceNow(), "已有3位好友");
  expect(faults).toEqual([]);
});
