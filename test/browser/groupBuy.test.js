import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("a buyer picks his store, joins and pays; a friend bargains, and the price falls", async () => {
  const { page, faults } = await app.phone();
  const { shown, press, fill, see, back, pay, signIn } = handOf(page);
  const inPop = (text) => page.getByRole("dialog").getByText(text, { exact: true }).last().tap();
  const { salesOf } = await import("../../service/books/offersOnSale.ts");
  const { bargainedOff } = await import("../../service/books/groupBuysBargains.ts");
  const [sale] = salesOf("group");
  const ids = { activityApplyId: sale.activityId, goodsSkuId: sale.sku.id };
  const priceNow = () => `${((sale.price - bargainedOff(sale)) / 10_000).toFixed(2)}万`;
  const firstPrice = priceNow();

  await press("我的");
  await signIn("13800138000", "yunju2026");
  await see("云车主");
  await openScene(page, "GroupPurchaseDetail", ids);
  await see(firstPrice);
  await press("我要参团");
  await press("请选择提车地址");
  await page.getByRole("dialog").getByRole("radio").nth(1).tap();
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await press(`支付定金 ￥${sale.deposit}`);
  await fill("请输入上牌人姓名", "林晓");
  await fill("请输入手机号码", "13900139000");
  await press("请输入身份证号码");
  for (const key of [..."44010619920308002X", "确定"]) await inPop(key);
  await press("去支付");
  await pay();

  const bargaining = shown().frameLocator("iframe");
  await bargaining.getByText("邀请好友砍价").tap();
  await page.getByRole("dialog").getByText("快邀请好友砍价吧").waitFor();
  await inPop("取消");

  const { origin } = new URL(await shown().locator("iframe").getAttribute("src"));
  const friend = await page.context().newPage();
  await friend.goto(`${origin}/wxinfo?entry=grouponbargain&${new URLSearchParams(ids)}`);
  await friend.getByText("帮TA砍一刀").tap();
  await friend.getByText("砍价成功").waitFor();
  await friend.reload();
  await friend.getByText("您砍掉了").waitFor();
  expect(await friend.getByText("帮TA砍一刀").isVisible()).toBe(false);
  await friend.close();

  await back();
  expect(priceNow()).not.toBe(firstPrice);
  await see(priceNow(), "已有3位好友");
  expect(faults).toEqual([]);
});
