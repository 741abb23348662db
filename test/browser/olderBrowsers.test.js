import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { askModule, openScene } from "./phone.js";

const app = runningApp();

it("does without what older browsers lack", async () => {
  const { page, faults, shown } = await app.phone();
  await page.addInitScript(() => {
    Object.defineProperty(window, "navigation", { value: undefined });
    delete HTMLInputElement.prototype.showPicker;
  });
  await page.reload();
  await shown().waitFor();

  // Nobody tells that the user has left the album, until he goes on.
  const album = page.waitForEvent("filechooser");
  const size = "{ quality: 1, maxWidth: 100, maxHeight: 100 }";
  const picked = askModule(page, "/src/platform/photos.ts", `pickPhotos("album", ${size})`);
  await album;
  await page.waitForTimeout(1200);
  await page.touchscreen.tap(200, 5);
  expect(await picked).toEqual([]);

  await openScene(page, "YearCardAppointment");
  const body = page.frameLocator("iframe").locator("body");
  await body.locator("script").first().waitFor({ state: "attached" });
  await body.evaluate((place) => {
    place.innerHTML = '<a href="yunjuchefu://card?actionName=pop">返回应用</a>';
  });
  await body.getByText("返回应用").tap();
  await page.locator("[data-scene=YearCardAppointment]").waitFor({ state: "detached" });
  expect(faults).toEqual([]);
});

it("tells a browser that is too old, in place of the logo", async () => {
  const { page } = await app.phone();
  await page.addInitScript(() => delete window.CSSLayerBlockRule);
  await page.reload();
  await page.getByText("您的浏览器版本过低，请更新手机系统或浏览器后再打开。").waitFor();
});
