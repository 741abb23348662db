/*
 * Walks through the early scenes as a user would, by their visible texts, and checks where the
 * router ends up.
 */
import { router } from "@platform/router/Router";
import { hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { expect, it, vi } from "vitest";

it("leads from the early list to its order form, which orders nothing", async () => {
  const app = await drawScene("FixedPriceChannel");
  await app.tap("思域 2016款 220TURBO 自动挡");
  await app.shows("立即订车");
  await app.tap("评价详情");
  // The tab swaps in its long list only after mounting, hence the wait; 7 such rows in two copies
  // make 14.
  await vi.waitFor(() => expect(app.text().match(/写代码/g)).toHaveLength(14));
  await app.tap("立即订车");
  await app.shows("实付款:￥880.00");
  await app.tap("提交订单");
  expect(await app.told()).toBe("提交订单");
  expect(router.shown?.key).toBe("FixedPriceSubmit");
});

it("the older calculator shows the plan that was chosen before its answer came", async () => {
  // Each total carries its place in the list, so the 130,006 expected below proves that place 6
  // was picked.
  const loan = Array.from({ length: 16 }, (_, place) => ({ totalPrice: 130_000 + place, detail: {} }));
  const release = hold({ path: "priceCalculator", data: { full: { totalPrice: 1 }, loan } });
  const app = await drawScene("CarInfoCalc");
  await app.shows("预计总额:¥0.00", "裸车价");
  for (const choice of ["分期", "30%", "3年"]) await app.tap(choice);
  await settle(release);
  await app.shows("预计总额:¥130,006.00");
  await app.tap("关闭");
  // Closing the sheet must take its scene off the stack too.
  await vi.waitFor(() => expect(router.stack).toHaveLength(1));
});
