import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a user walks through the mall's channels, and comes back to them without a spinner or a service", async () => {
  const { page, faults, shown, press, see } = await app.phone();
  const walk = async () => {
    for (const [channel, cars] of [
      ["询底价", "人正在询价"],
      ["团购", "立即参团"],
      ["竞拍", "距结束"],
      ["一口价", "剩余："],
    ]) {
      await shown().getByRole("tab", { name: channel }).tap();
      await see(cars);
    }
  };

  await press("新车特卖");
  await see("剩余：");
  await walk();

  await app.bend({ path: "/channel", silent: true });
  await page.evaluate(() => {
    window.spinnerFrames = 0;
    const watch = () => {
      if (document.querySelector("[data-scene]:not([inert]) [role=progressbar]")) window.spinnerFrames++;
      requestAnimationFrame(watch);
    };
    watch();
  });
  await walk();
  expect(await page.evaluate(() => window.spinnerFrames)).toBe(0);

  await press("更多一口价 >");
  await page.locator("[data-scene=SearchCarList]").waitFor();
  expect(faults).toEqual([]);
});
