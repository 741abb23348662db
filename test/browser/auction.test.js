/*
 * Takes a guest through a car auction, from the deposit to the order. The expected sums come from
 * the service's own modules, which run in this process and share its state. goTo moves the time to
 * shortly before and after the end, and the count of bids shows whose turn has passed: 22 at
 * first, 24 after the first bid and its answer, 25 after the last.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a guest watches, signs in, pays the deposit, outbids the others and finds the car among his orders", async () => {
  const {
    faults,
    shown,
    press,
    fill,
    see,
    back,
    goHome,
    tab,
    inSheet,
    pay,
    signInWhenAsked,
    enterOwner,
    goTo,
    openMall,
  } = await app.phone();
  // Loaded here and not at the top, because the service reads its addresses while loading and
  // runningApp sets them first.
  const { auctionById, leastBidOf, limitOf, stepOf } = await import("@service/data/auctions/auctions.ts");
  const { auctionAt } = await import("@service/data/auctions/order.ts");
  const yuan = (amount) => `¥${amount.toLocaleString("en")}`;
  // The other bidders have had their turns; from here on they only answer.
  const sale = auctionAt(2);
  await goTo(sale.endsAt - 30 * 60_000);
  const { activityId, deposit, model } = sale;

  await openMall("竞拍");
  // The price is shown in ten thousands: 146,800 would read 14.68万.
  await press(`起拍价：¥${(sale.price / 10_000).toFixed(2)}万`);
  await see("距结束", "领先", "22次出价");
  await press(`报名交保证金：¥${deposit}`);
  await signInWhenAsked();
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
  // One tap adds one step, so a limit three steps above the least bid takes three taps.
  for (let amount = leastBidOf(sale); amount < limitOf(sale); amount += stepOf(sale))
    await shown().getByLabel("加价").tap();
  await press("出价");
  await see("25次出价");
  const { endsAt } = auctionById(activityId);
  // The bid made about 100 seconds before the end puts the end off by five minutes. That leaves at
  // most 400 seconds, hence 05 or 06 minutes below.
  expect(endsAt).toBe(sale.endsAt + 5 * 60_000);
  await see(/距结束：00天00时0[56]分/);
  await goTo(endsAt + 5000);

  await see("竞拍成功！");
  await inSheet("填写提车信息");
  // The deposit already paid is taken off the winning bid.
  await see(new RegExp(`${model.brandName}.*店`), `¥ ${limitOf(sale) - deposit}`);
  await enterOwner();
  await press("确认提交");
  await press("查看提车信息");
  await see(model.name, "林晓");
  await back();
  await see("竞拍成功，查看订单");
  await goHome();
  await tab("我的");
  await press("查看全部订单");
  await see(model.name);
  expect(faults).toEqual([]);
});
