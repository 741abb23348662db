import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("a guest watches, signs in, pays the deposit, outbids the others and finds the car among his orders", async () => {
  const { page, faults } = await app.phone();
  const { shown, press, fill, see, back, pay } = handOf(page);
  const inPop = (text) => page.getByRole("dialog").getByText(text, { exact: true }).last().tap();
  const { auctionById, leastBidOf, limitOf, stepOf } = await import("../../service/books/auctions.ts");
  const { auctionAt } = await import("../../service/books/auctionsOrder.ts");
  const { now } = await import("../../service/clock.ts");
  /** Moves the phone's and the service's clock to one moment. */
  const goTo = async (moment) => {
    await app.moveAhead(moment - now());
    await page.clock.setSystemTime(moment);
  };
  const yuan = (amount) => `¥${amount.toLocaleString("en")}`;
  // The other bidders have had their turns; from here on they only answer.
  const sale = auctionAt(2);
  await goTo(sale.endsAt - 30 * 60_000);
  const { activityId, deposit, model } = sale;

  await openScene(page, "AuctionNewCarDetail", { activityId });
  await see("距结束", "领先", "22次出价");
  await press(`报名交保证金：¥${deposit}`);
  await press("账号登录");
  await fill("请输入手机号码", "13800138000");
  await fill("请输入密码", "yunju2026");
  await press("登 录");
  await press(`报名交保证金：¥${deposit}`);
  await press("同意协议，下一步");
  await fill("请输入您的真实姓名", "林晓");
  await fill("请输入您的手机号码", "13900139000");
  await press("交纳保证金");
  await pay();
  await press("去出价");

  const first = leastBidOf(sale);
  await press("出价");
  await see("138****8000");
  await goTo(sale.endsAt - 100_000);
  await see("24次出价", yuan(first + 2 * stepOf(sale)));
  for (let amount = leastBidOf(sale); amount < limitOf(sale); amount += stepOf(sale))
    await shown().getByLabel("加价").tap();
  await press("出价");
  await see("25次出价");
  const { endsAt } = auctionById(activityId);
  expect(endsAt).toBe(sale.endsAt + 5 * 60_000);
  await see(/距结束：00天00时0[56]分/);
  await goTo(endsAt + 5000);

  await see("竞拍成功！");
  await inPop("填写提车信息");
  await see(new RegExp(`${model.brandName}.*店`), `¥ ${limitOf(sale) - deposit}`);
  await fill("请输入上牌人姓名", "林晓");
  await fill("请输入手机号码", "13900139000");
  await press("请输入身份证号码");
  for (const key of [..."44010619920308002X", "确定"]) await inPop(key);
  await press("确认提交");
  await press("查看提车信息");
  await see(model.name, "林晓");
  await back();
  await see("竞拍成功，查看订单");
  await openScene(page, "MyCarOrderPage", { index: 0 });
  await see(model.name);
  expect(faults).toEqual([]);
});
