/*
 * Drives the app in a browser and gathers the console lines that speak of its Content Security
 * Policy, then expects none at the end. One test calls the app's modules directly, to read a code
 * from a picture and to save another; the other opens scenes that draw on tiles, video and frames.
 * Each waits for a real result first, since an empty list proves nothing about content that never
 * loaded.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { askModule, openScene } from "./phone.js";

const app = runningApp();

/** A phone that gathers what the page's policy refuses, in the app and in the texts that it frames. */
async function watchedPhone() {
  const phone = await app.phone();
  const refused = [];
  phone.page.on(
    "console",
    (line) => /Content Security Policy/.test(line.text()) && refused.push(line.text()),
  );
  return { ...phone, refused };
}

it("reads codes, and saves pictures, under the policy that the build brings", async () => {
  const { page, refused } = await watchedPhone();
  await page.evaluate(async (address) => {
    // Without crossOrigin, a picture from another origin would taint the canvas, and toBlob would
    // throw.
    const drawing = Object.assign(new Image(), { crossOrigin: "anonymous", src: address });
    await drawing.decode();
    const canvas = Object.assign(document.createElement("canvas"), { width: 400, height: 400 });
    canvas.getContext("2d").drawImage(drawing, 0, 0, 400, 400);
    // The blob stays on the page as a global, because askModule takes its question as text and can
    // only name it.
    globalThis.photo = await new Promise((done) => canvas.toBlob(done));
  }, `${app.origin}/pictures/codes/DAVO2026.svg`);
  expect(await askModule(page, "/src/platform/codes.ts", "readCode(globalThis.photo)")).toBe("DAVO2026");
  // Waiting starts before the call, so that a quick download isn't missed.
  const saved = page.waitForEvent("download");
  const picture = JSON.stringify(`${app.pages}/pictures/goods/tyre.svg`);
  await askModule(page, "/src/platform/storage/downloads.ts", `downloads.saveToPhotos(${picture})`);
  expect(await (await saved).failure()).toBe(null);
  expect(refused).toEqual([]);
});

it("shows maps, videos, web pages and texts under it", async () => {
  const { page, refused } = await watchedPhone();
  const shown = (key, drawn) => page.locator(`[data-scene=${key}] ${drawn}`).first();
  await openScene(page, "ShopBaiduMap");
  await shown("ShopBaiduMap", ".leaflet-tile-loaded").waitFor();
  await openScene(page, "VideoNewsDetailPage", { articleId: 300394, videoUrl: `${app.pages}/clip.mp4` });
  // A readyState above 0 means that at least the clip's metadata has come through.
  await expect
    .poll(() => shown("VideoNewsDetailPage", "video").evaluate(({ readyState }) => readyState))
    .toBeGreaterThan(0);
  await openScene(page, "CommonWebView", { sourceUrl: `${app.pages}/staticpage/campaign.html` });
  await page.frameLocator("[data-scene=CommonWebView] iframe").getByText("支付报名费").waitFor();
  await app.bend({
    path: "/headlines",
    data: { content: '<p style="color: red">公告</p><img src="/none.png">' },
  });
  await openScene(page, "PlatformInfoDetail");
  // By default waitFor wants a visible element, which a hidden image never becomes.
  await page
    .frameLocator("[data-scene=PlatformInfoDetail] iframe")
    .locator("img[hidden]")
    .waitFor({ state: "attached" });
  expect(refused).toEqual([]);
});
