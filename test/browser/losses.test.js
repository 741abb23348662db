import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { pullDown } from "./hand.js";
import { askModule } from "./phone.js";

const app = runningApp();
const TRACKER = "/src/app/services/statistics/PageFlowTracker.ts";

const pictures = (page) => page.locator('[data-scene=MainScreen] img[src*="/pictures/"]');

/** Answers all requests of a kind with failures until the returned function is called. */
async function lose(page, kind, status) {
  const lost = [];
  const fail = (route) => {
    lost.push(route.request().url());
    return status ? route.fulfill({ status }) : route.abort("connectionreset");
  };
  await page.route(kind, fail);
  return { lost, comeBack: () => page.unroute(kind, fail) };
}

it.each([
  ["a reset connection", "by themselves", { triesAgain: 0, happens() {} }],
  [
    "a service that is down for longer",
    "when the page is pulled down",
    { status: 502, triesAgain: 1, happens: pullDown },
  ],
])("shows the pictures that %s has kept back %s", async (_why, _when, { status, triesAgain, happens }) => {
  await app.bend();
  const { page, see } = await app.phone();
  await see("新车特卖");
  const { lost, comeBack } = await lose(page, "**/pictures/**", status);
  await page.reload();
  await see("新车特卖");
  await expect.poll(() => lost.length - new Set(lost).size).toBeGreaterThanOrEqual(triesAgain);
  await expect.poll(() => pictures(page).count()).toBe(0);
  await comeBack();
  await happens(page);
  await expect.poll(() => pictures(page).count()).toBeGreaterThan(5);
});

it("says nothing of a lost script that only counts, and counts once it has come", async () => {
  await app.bend();
  const { page, faults, see } = await app.phone();
  let [isLost, losses] = [true, 0];
  await page.route(/\/assets\/.*\.js/, async (route) => {
    const response = await route.fetch();
    if (!isLost || !(await response.text()).includes("/api/statistics`")) return route.fulfill({ response });
    losses += 1;
    return route.abort("connectionreset");
  });
  await page.reload();
  await see("新车特卖");
  await askModule(page, TRACKER, 'PageFlowTracker.sendMessage("Any")');
  await expect.poll(() => losses).toBeGreaterThan(2);
  await page.waitForTimeout(500);
  // Users would read "系统错误000" for each of them.
  expect(faults).toEqual([]);
  const counted = page.waitForRequest(/api\/statistics.*Any/);
  isLost = false;
  await counted;
});

it("forgets a former user's searches though no script comes", async () => {
  await app.bend();
  const { page, see } = await app.phone();
  const searches = (question) => askModule(page, "/src/app/services/search/searchHistory.ts", question);
  await searches('changeSearchHistory("NEWCARHISTORYKEY", () => ["婚车"])');
  await page.reload();
  await see("新车特卖");
  const { comeBack } = await lose(page, /\/assets\/.*\.js/);
  await askModule(
    page,
    "/src/platform/events.ts",
    'events.emit("userChanged", { signedIn: false, formerLeft: true })',
  );
  await page.waitForTimeout(500);
  await comeBack();
  await page.reload();
  await see("新车特卖");
  expect(await searches('readSearchHistory("NEWCARHISTORYKEY")')).toEqual([]);
});
