/*
 * Holds answers back, loses them or keeps the device's store shut, and checks that the app stays
 * usable and its layout steady. Faults are set before the step that meets them: `app.bend` on the
 * service's side, `page.route` and `addInitScript` in the browser. Waits for a request begin
 * before the action that causes it.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { pullDown } from "./hand.js";
import { openScene } from "./phone.js";

const app = runningApp();

it("starts and signs a user in though the device's store never opens", async () => {
  await app.bend();
  const { page, faults, signIn, see } = await app.phone();
  await page.addInitScript(() => {
    // The returned object never fires success or error, so whoever waits for the store waits for
    // ever. The script takes hold only on a new load, hence the reload.
    IDBFactory.prototype.open = () => new EventTarget();
  });
  await page.reload();
  // Without a memory each start is a first one, with its gift.
  await page
    .getByRole("dialog")
    .getByLabel("关闭")
    .first()
    .tap({ position: { x: 9, y: 9 } });
  await signIn();
  await see("云车主");
  expect(faults).toEqual([]);
});

it("may be pulled down again while the answer to the first pull stays out", async () => {
  await app.bend();
  const { page, see, goTo } = await app.phone();
  await see("新车特卖");
  // One request alone is left without an answer, so the second pull can get one while the first is
  // still out.
  await app.bend({ path: "/cmsdata/", silent: true, times: 1 });
  await Promise.all([page.waitForRequest(/cmsdata/), pullDown(page)]);
  await goTo(Date.parse("2026-06-10T10:40:00+08:00"));
  // The browser itself would keep the same question back.
  await Promise.all([page.waitForResponse(/cmsdata/, { timeout: 15_000 }), pullDown(page)]);
});

const ADVERTS = /getAdvPositionInfoNew|advView/;
const ORDER = { targetId: "260100000001", fee: "379.00", type: "7" };

it.each([
  ["ConfirmPay", "确认支付", "come late", /payment|cashier|pay-/i, { order: ORDER }],
  ["CarWashDetail", "附近", "come late", ADVERTS],
  ["CarLifeSecKillList", "高清夜视行车记录仪", "come late", ADVERTS],
  ["CarLifeSecKillList", "高清夜视行车记录仪", "are lost", ADVERTS],
])("%s draws “%s” where it stays when answers %s", async (scene, text, what, late, params) => {
  await app.bend();
  const { page, see, signIn } = await app.phone();
  await signIn();
  await see("云车主");
  // A second's delay lets the scene be drawn without these answers first; only then do they arrive
  // or fail.
  await page.route(late, async (route) => {
    await new Promise((done) => setTimeout(done, 1000));
    await (what === "are lost" ? route.abort() : route.continue());
  });
  // Notes in each animation frame where the first visible innermost element beginning with the
  // text stands. Inert scenes are passed over, so the one underneath can't add places.
  await page.evaluate((text) => {
    window.places = [];
    const look = () => {
      const drawn = [...document.querySelectorAll("[data-scene]:not([inert]) *")].find(
        (one) =>
          one.childElementCount === 0 &&
          one.textContent.startsWith(text) &&
          one.checkVisibility({ visibilityProperty: true }),
      );
      if (drawn) window.places.push(drawn.getBoundingClientRect().top);
      requestAnimationFrame(look);
    };
    look();
  }, text);
  const asked = page.waitForRequest(late);
  await openScene(page, scene, params);
  await asked;
  await see(text);
  await page.waitForLoadState("networkidle");
  const places = await page.evaluate("places");
  // Tops of 300 and 330 would pass, 300 and 352 would not: the text may shift a little, but no
  // late block may push it away.
  expect(Math.max(...places) - Math.min(...places)).toBeLessThan(40);
});
