/*
 * Tests what every screen rests on: going back through layers, recovering from a broken screen,
 * and coping with lost or outdated scripts. Most tests open a trial screen and type a note into
 * it; the note serves as a marker, since it survives as long as the page is neither reloaded nor
 * the screen rebuilt. Routes and the offline switch then cut off chosen files while another scene
 * is opened.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { askModule, moduleAt, openScene, ROUTER } from "./phone.js";

const app = runningApp();

const TRIAL = "Trial";

/**
 * Adds the trial screen to the running app's router and opens it on top of the main screen. The
 * returned locator means the topmost trial scene at the moment of use, as a test may open a second
 * one.
 */
async function openTrial() {
  const { page, faults } = await app.phone();
  const trial = moduleAt("/test/browser/TrialScreen.tsx");
  await page.evaluate(
    `${moduleAt(ROUTER)}.then(({ router }) => void router.directory.add([["${TRIAL}", () => ${trial}]]))`,
  );
  await openScene(page, TRIAL);
  const session = await page.context().newCDPSession(page);
  return {
    page,
    faults,
    screen: page.locator(`[data-scene=${TRIAL}]`).last(),
    /**
     * Presses the browser's own back button, which obeys the browser's rules against pages that hold their
     * visitors, and tells what is open then. Any other question would count as a touch of the page.
     */
    async back() {
      const press = { type: "mouseReleased", button: "back", x: 1, y: 1, clickCount: 1 };
      await session.send("Input.dispatchMouseEvent", press);
      // Gives the closing layer time to leave the page, or it would still be listed.
      await page.waitForTimeout(600);
      // Lists the layers in document order, scenes by their name and dialogs by their role, as in
      // MainScreen,Trial,dialog.
      const question = `[...document.querySelectorAll("[data-scene], [role=dialog], [role=alertdialog]")]
        .map((layer) => layer.dataset.scene ?? layer.role).join()`;
      const { result } = await session.send("Runtime.evaluate", { expression: question });
      return result.value;
    },
  };
}

it("goes back layer by layer, and finds covered scenes as they were left", async () => {
  const { page, faults, screen, back } = await openTrial();
  await screen.getByPlaceholder("备注").fill("刹车异响");
  await screen.getByText("打开面板").tap();
  await screen.getByText("面板", { exact: true }).waitFor();
  await openScene(page, TRIAL);
  await askModule(page, "/src/platform/overlay/alert.tsx", 'showAlert({ message: "提醒" })');
  await page.getByRole("alertdialog").waitFor();

  // Each step takes away one layer: first the alert, then the second trial scene, then the panel.
  expect([await back(), await back(), await back()]).toEqual([
    `MainScreen,${TRIAL},dialog,${TRIAL}`,
    `MainScreen,${TRIAL},dialog`,
    `MainScreen,${TRIAL}`,
  ]);
  expect(await screen.getByPlaceholder("备注").inputValue()).toBe("刹车异响");
  // The first step closes the trial scene. The second finds nothing left to close, so the main
  // screen stays and a hint asks for another press.
  expect([await back(), await back()]).toEqual(["MainScreen", "MainScreen"]);
  await page.getByText("再按一次退出应用").waitFor();
  expect(faults).toEqual([]);
});

it("shows a fault in place of a broken screen, which a tap brings back", async () => {
  const { page, faults, screen } = await openTrial();
  await screen.getByText("出错").tap();
  await screen.getByText("页面崩溃").tap();
  await screen.getByText("打开面板").waitFor();
  // The error thrown by the screen is recorded, and no other may come with it.
  expect(faults).toEqual(["broken on purpose"]);
  expect(await page.locator("[data-scene=MainScreen]").count()).toBe(1);
});

it("brings a scene in place once the connection is back, and keeps the open ones", async () => {
  const { page, faults, screen } = await openTrial();
  const entry = screen.getByPlaceholder("备注");
  await entry.fill("刹车异响");
  // A browser never asks again for a script that was cut off while it was imported: only a fresh page helps then.
  await page.waitForLoadState("networkidle");
  // The trial screen is loaded by now, but the scene opened next still needs its scripts.
  await page.context().setOffline(true);
  await openScene(page, "AboutInfo");
  const retry = page.getByText("重新加载").last();
  await retry.waitFor();
  await page.context().setOffline(false);
  await retry.tap();
  await page.getByText("关于我们").waitFor();
  // The typed note is still there, so the scene was loaded without starting the page again.
  expect(await entry.inputValue()).toBe("刹车异响");
  expect(faults).toEqual([]);
});

it("brings a scene in place whose scripts were lost twice, and keeps the open ones", async () => {
  const { page, screen } = await openTrial();
  const entry = screen.getByPlaceholder("备注");
  await entry.fill("刹车异响");
  const asked = [];
  await page.route("**/assets/*.js", (route, request) => {
    asked.push(request.url());
    // The request is noted before it is counted, so each address fails at its first and second
    // asking and goes through from the third.
    const isLost = asked.filter((address) => address === request.url()).length <= 2;
    return isLost ? route.fulfill({ status: 502 }) : route.continue();
  });
  await openScene(page, "AboutInfo");
  await page.getByText("重新加载").last().tap();
  await page.getByText("关于我们").waitFor();
  expect(await entry.inputValue()).toBe("刹车异响");
});

// The second case answers with status 200, so the status alone does not tell that the file is
// gone.
it.each([
  ["a missing file", { status: 404 }],
  ["the app's page in place of a file", { contentType: "text/html", body: "<!doctype html>" }],
])("tells of a new version that the server answers with %s, and starts it", async (_, answer) => {
  const { page, faults, screen } = await openTrial();
  await screen.getByPlaceholder("备注").fill("刹车异响");
  // Scripts and styles get the wrong answer until the page itself is loaded anew; from then on
  // they come from the server, as after an update.
  let isFresh = false;
  page.on("request", (request) => {
    isFresh ||= request.isNavigationRequest();
  });
  await page.route("**/assets/*.{js,css}", (route) => (isFresh ? route.continue() : route.fulfill(answer)));
  await openScene(page, "AboutInfo");
  await page.getByText("应用已更新").waitFor();
  // The app must tell of the update and wait: reloading by itself would lose the note.
  expect(await screen.getByPlaceholder("备注").inputValue()).toBe("刹车异响");
  await page.getByText("重新加载").last().tap();
  // The trial screen was added to the old page alone, so its absence shows that a new one has
  // started.
  await page.locator(`[data-scene=${TRIAL}]`).waitFor({ state: "detached" });
  await page.getByText("新车特卖").waitFor();
  expect(faults).toEqual([]);
});

it("starts with its look, and offers another start when its first script was lost", async () => {
  const { page, shown } = await app.phone();
  // With scripts and styles all cut off, the offer to retry must come from the page's own markup.
  await page.route("**/*.{js,css}", (route) => route.abort());
  await page.reload();
  const offer = page.getByText("加载失败，点此重试");
  await offer.waitFor();
  await page.context().setOffline(true);
  // The wait for the failure is set up before the tap. A try without a connection must leave the
  // offer standing, as it is used again below.
  await Promise.all([page.waitForEvent("requestfailed"), offer.tap()]);
  await page.context().setOffline(false);
  await page.unroute("**/*.{js,css}");
  await page.route("**/*.css", (route) => route.abort());
  // The page goes before a tap on it would be seen to end.
  await offer.evaluate((button) => button.click());
  await shown().waitFor();
  // Stylesheets are still blocked here, so the scene's position has to come from elsewhere than a
  // separate file.
  expect(await shown().evaluate((scene) => getComputedStyle(scene).position)).toBe("absolute");
});
