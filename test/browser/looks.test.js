import { beforeEach, expect, it } from "vitest";
import { runningApp } from "./app.js";
import { moduleAt, openScene, ROUTER } from "./phone.js";

const app = runningApp();
let page;

beforeEach(async () => {
  ({ page } = await app.phone());
  const screen = moduleAt("/test/browser/LooksScreen.tsx");
  await page.evaluate(
    `${moduleAt(ROUTER)}.then(({ router }) => void router.directory.add([["Looks", () => ${screen}]]))`,
  );
  await openScene(page, "Looks");
  await page.getByLabel("alone").tap({ trial: true });
});

it("gives a tap beside a small area to it, unless a neighbour or a cover lies there", async () => {
  const meant = { 30: "alone", 75: "", 155: "large", 190: "beside", 250: "row", 272: "inner", 395: "" };
  // A mouse, as the browser moves a finger's tap by its own rules.
  for (const y of Object.keys(meant)) await page.mouse.click(150, Number(y));
  const taps = await page.getByLabel("taps").textContent();
  expect(taps.trim().split(" ")).toEqual(Object.values(meant).filter(Boolean));
});

it("keeps a one-line text in one line, and leaves no single character on a last one", async () => {
  const lineWidths = (text) =>
    page.getByText(text).evaluate((element) => {
      const range = document.createRange();
      range.selectNodeContents(element);
      return [...range.getClientRects()].map(({ width }) => Math.round(width));
    });
  expect((await page.getByText("的一行").boundingBox()).height).toBe(28);
  expect(await lineWidths("可获得服务")).toEqual([180, 40]);
});

it("keeps its one look, in its web pages too, where the browser darkens pages itself", async () => {
  await openScene(page, "CommonWebView", { sourceUrl: `${app.pages}/staticpage/campaign.html` });
  await page.frameLocator("iframe").getByText("支付报名费").waitFor();
  await page.waitForTimeout(1000);
  const light = await page.screenshot();
  const browser = await page.context().newCDPSession(page);
  await page.emulateMedia({ colorScheme: "dark" });
  await browser.send("Emulation.setAutoDarkModeOverride", { enabled: true });
  expect(light.equals(await page.screenshot())).toBe(true);
});
