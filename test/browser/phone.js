import { existsSync } from "node:fs";
import { chromium as playwright } from "playwright-core";
import { startShell } from "./shell.js";

const INSTALLED = [
  process.env.CHROME_PATH,
  "/usr/bin/chromium",
  "/usr/bin/google-chrome",
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "C:/Program Files/Google/Chrome/Application/chrome.exe",
];

/** Linux gets the browser from a package; elsewhere an installed one serves. */
async function browserPath() {
  if (process.platform !== "linux" || process.env.CHROME_PATH)
    return INSTALLED.find((path) => path && existsSync(path));
  const { default: packed } = await import("@sparticuz/chromium");
  return packed.executablePath();
}

export async function openBrowser() {
  const options = { executablePath: await browserPath(), args: ["--disable-gpu", "--no-first-run"] };
  // Now and then the packed browser crashes while it starts, before anything of ours has run.
  return playwright.launch(options).catch(() => playwright.launch(options));
}

const ANDROID =
  "Mozilla/5.0 (Linux; Android 14; Phone) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Mobile Safari/537.36";

/** A page the size of a phone, with touch. Only a first start shows the guide and the gift advert. */
export async function openPhone(
  browser,
  {
    width = 390,
    height = 844,
    userAgent = ANDROID,
    firstStart = false,
    keepsData = true,
    shell,
    ...more
  } = {},
) {
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: "zh-CN",
    userAgent,
    ...more,
  });
  if (!keepsData) await context.addInitScript(keepNoData);
  else if (!firstStart) await context.addInitScript(haveBeenHereBefore);
  if (shell) await context.addInitScript(startShell, shell);
  return context.newPage();
}

/** What a page meets in a browser that keeps no data for sites. */
function keepNoData() {
  const refuse = () => {
    throw new DOMException("Access is denied for this document.", "SecurityError");
  };
  for (const name of ["localStorage", "sessionStorage"]) Object.defineProperty(window, name, { get: refuse });
  IDBFactory.prototype.open = refuse;
}

/** Runs on the page before the app, whose own questions to the store then wait for this one. */
function haveBeenHereBefore() {
  // Frames run this too, and those of HTML texts have no store.
  if (window !== window.top) return;
  const seen = {
    START_FLAG: { flag: "2016-11-19 14:51:90" },
    KEYS_GIFT_ADVER_VIEW: { flag_imgURL: `${origin}/pictures/scenes/gift-advert.svg` },
  };
  const opening = indexedDB.open("device");
  opening.onupgradeneeded = () => opening.result.createObjectStore("records");
  opening.onsuccess = () => {
    const records = opening.result.transaction("records", "readwrite").objectStore("records");
    for (const key in seen) records.put(JSON.stringify(seen[key]), key);
  };
}

/** An import on the page, from the tests' build or the dev server. Text, as the test runner rewrites imports. */
export function moduleAt(path) {
  const name = JSON.stringify(path);
  return `(globalThis.askedModules?.[${name}]() ?? import(${name}))`;
}

/** What an export of one of the app's modules answers to a call, as JSON. Write the path out, in one piece. */
export const askModule = (page, path, question) =>
  page.evaluate(`${moduleAt(path)}.then((module) => module.${question})`);

export const ROUTER = "/src/platform/router/Router.ts";

/** Opens a scene by its key, as the app's own code does. An unknown key is an error. */
export async function openScene(page, key, params = {}) {
  await askModule(page, ROUTER, "router.complete()");
  const opened = await askModule(page, ROUTER, `router.push(...${JSON.stringify([key, params])})`);
  if (!opened) throw new Error(`no scene "${key}"`);
}
