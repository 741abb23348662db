/*
 * Walks the new-car list from a body kind through paging, way of buying and brand filter to one
 * model's buying page, each step narrowing what the next one sees.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a buyer goes from a kind of car to the next page, a way to buy, a brand and the page of a folded model", async () => {
  const { page, faults, shown, press, see, tab } = await app.phone();

  await tab("新车");
  await press("SUV");
  await see("北冕T6");
  // Bringing the tenth series into view makes the list fetch its next page.
  await shown().getByText("点击展开").nth(9).scrollIntoViewIfNeeded();
  await shown().getByText("云棹E5").waitFor({ state: "attached" });

  await press("一口价");
  await see("一口价: ");
  await press("筛选");
  await press("驰岳");
  await press("确定");
  await see("驰岳X5");
  // The old rows may still stand for a moment, and a count does not wait, so it is polled.
  await expect.poll(() => shown().getByText("北冕T6").count()).toBe(0);

  const lastYears = shown().getByText("2024款 2.0T 尊享型");
  expect(await lastYears.isVisible()).toBe(false);
  await shown().getByText("点击展开").first().tap();
  await lastYears.waitFor();

  // The dealer's name stands right below, and must not take this tap.
  await lastYears.tap();
  await page.locator("[data-scene=BuyItNowPage]:not([inert])").waitFor();
  await see("驰岳X5 2024款 2.0T 尊享型");
  expect(faults).toEqual([]);
});
