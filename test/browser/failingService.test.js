/*
 * Measures how many requests the app sends while its service answers with errors. One route counts
 * the requests and decides through a replaceable function whether each fails, so the steps can
 * switch between a broken and a working service. The limits lie somewhat above the measured
 * numbers.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { openScene } from "./phone.js";

const app = runningApp();
const TABS = ["新车", "发现", "养车", "我的", "首页", "养车"];

/** What one phone asks of a service that fails, beside one that works: 13, 16, 1, 0 and 18 questions. */
it("asks a failing service for hardly more than a healthy one, and ever more rarely", async () => {
  await app.bend();
  const { page, see, signIn } = await app.phone();
  let asked = 0;
  let fails = () => false;
  await page.route(/-mapp\//, (route) => {
    asked += 1;
    // Without this header the browser would hide a cross-origin answer, and the app would see a
    // lost connection instead of status 502.
    const headers = { "Access-Control-Allow-Origin": "*" };
    return fails() ? route.fulfill({ status: 502, headers }) : route.continue();
  });
  const start = async () => {
    await page.reload();
    await page.waitForSelector("[data-scene=MainScreen] *");
    await page.waitForTimeout(6000);
  };
  const tapTabs = async () => {
    for (const name of TABS) {
      await page.getByRole("tab", { name }).first().tap();
      await page.waitForTimeout(1000);
    }
  };
  const comeBack = async () => {
    await page.evaluate('document.dispatchEvent(new Event("visibilitychange"))');
    await page.waitForTimeout(2000);
  };
  const watchAuction = () => page.waitForTimeout(30_000);
  const count = async (act) => {
    asked = 0;
    await act();
    return asked;
  };

  await see("新车特卖");
  await signIn();
  await page.waitForTimeout(1000);
  fails = () => true;
  const atStart = await count(start);
  fails = () => false;
  // A healthy start, left uncounted, so that the tabs are measured from an app that has loaded.
  await start();
  fails = () => true;
  // The entries run in this order, and the second round of tabs shows how far repeats are held
  // back.
  const counts = {
    atStart,
    tabs: await count(tapTabs),
    again: await count(tapTabs),
    back: await count(comeBack),
  };
  fails = () => false;
  await openScene(page, "AuctionNewCarDetail", { activityId: 30400100 });
  await see("出价记录");
  // The count rises before this is asked, so requests 2, 4, 6 and so on fail.
  fails = () => asked % 2 === 0;
  const auction = await count(watchAuction);
  const most = { atStart: 16, tabs: 20, again: 4, back: 2 };
  for (const [what, number] of Object.entries(most)) expect(counts[what], what).toBeLessThanOrEqual(number);
  expect(auction).toBeLessThanOrEqual(23);
});
