import { readFile } from "node:fs/promises";
import { createServer } from "node:http";
import { extname, join } from "node:path";
import { moveAhead } from "@service/clock.ts";
import { afterAll, afterEach, beforeAll, expect, inject, onTestFinished } from "vitest";
import { handOf } from "./hand.js";
import { keepUsersPace } from "./pace.js";
import { openBrowser, openPhone } from "./phone.js";
import { goTo, keepServiceTime, TIME_ZONE, windUpService } from "./time.js";

/** Long enough for a busy machine, and shorter than a test, so that the log names the step that hung. */
const STEP_MS = 20_000;
const TYPES = { ".html": "text/html", ".js": "text/javascript", ".css": "text/css", ".svg": "image/svg+xml" };

let unknownRequests = [];
afterEach(() => expect(unknownRequests.splice(0), "requests without a route").toEqual([]));

/** The built app with a local service of its own on free ports, and a browser beside it. Once a file. */
export function runningApp() {
  const app = {};
  beforeAll(async () => void Object.assign(app, await startApp()));
  afterAll(() => app.close?.());
  return app;
}

async function startApp() {
  windUpService();
  const [site, pages, browser] = await Promise.all([listen(), listen(), openBrowser()]);
  // The service reads its addresses while it loads.
  Object.assign(process.env, { YJ_ORIGIN: site.origin, YJ_PAGES_ORIGIN: pages.origin });
  const { answerPage, answerService } = await import("@service/http.ts");
  ({ unknownRequests } = await import("@service/index.ts"));
  pages.answerBy(answerPage);
  site.answerBy(async (request, response) => {
    if (!(await answerService(request, response))) await sendBuilt(request, response, site, pages);
  });
  const control = (body) =>
    fetch(`${site.origin}/service-control`, { method: "POST", body: JSON.stringify(body) });

  return {
    origin: site.origin,
    /** Where the service's web pages stand. */
    pages: pages.origin,
    /** A fresh phone with the app open and a hand on it, until the test ends; `faults` gathers the page's errors. */
    async phone({ path = "/", ...options } = {}) {
      const page = await openPhone(browser, { timezoneId: TIME_ZONE, ...options });
      onTestFinished(async ({ task }) => {
        if (task.result.state === "fail") console.error("The screen read:", await readScreen(page));
        await page.context().close();
      });
      page.context().setDefaultTimeout(STEP_MS);
      await keepServiceTime(page);
      await keepUsersPace(page);
      const faults = [];
      const open = async (page) => {
        page.on("pageerror", (error) => faults.push(error.message));
        await page.goto(site.origin + path);
        await page.waitForSelector("[data-scene=MainScreen] *");
        return { page, faults, ...handOf(page), goTo: (moment) => goTo(page, moment) };
      };
      /** The same phone's browser shows the app in another tab as well. */
      const openTab = async () => open(await page.context().newPage());
      return { ...(await open(page)), openTab };
    },
    /** Brings back the service's first day and makes it slow, failing or refusing; or, without arguments, itself. */
    bend: (...bends) => control({ bends, day: "first" }),
    /** Moves the service's clock. */
    moveAhead,
    async close() {
      await browser.close();
      site.close();
      pages.close();
    },
  };
}

const readScreen = (page) =>
  page
    .locator("[data-scene]:not([inert]), [role=dialog], [role=alertdialog]")
    .allInnerTexts()
    .then((texts) => texts.join(" | ").replace(/\s+/g, " "), String);

async function listen() {
  const server = createServer();
  await new Promise((done) => server.listen(0, "127.0.0.1", done));
  return {
    origin: `http://127.0.0.1:${server.address().port}`,
    answerBy: (answer) =>
      server.on("request", (request, response) =>
        answer(request, response).catch((error) => {
          response.destroy();
          // Nobody waits for the answer to a request that was given up.
          if (error.code !== "ECONNRESET") throw error;
        }),
      ),
    close: () => server.close().closeAllConnections(),
  };
}

async function sendBuilt(request, response, site, pages) {
  const { folder, blanks } = inject("build");
  const { pathname } = new URL(site.origin + request.url);
  const file = join(folder, extname(pathname) ? pathname : "index.html");
  const content = await readFile(file).catch(() => undefined);
  if (!content) return void response.writeHead(404).end();
  const type = TYPES[extname(file)] ?? "application/octet-stream";
  const policy = await readFile(join(folder, "content-security-policy.txt"), "utf8");
  response.writeHead(200, {
    "Content-Type": type,
    "Cross-Origin-Opener-Policy": "same-origin",
    // This machine's servers have no certificates, and the app itself has to refuse to run in a frame.
    "Content-Security-Policy": policy.replaceAll("https:", "https: http:").replace(/; frame-ancestors.*/, ""),
  });
  if (!/\.(js|html)$/.test(file)) return void response.end(content);
  // The services have an origin of their own, as those of most operators have.
  response.end(
    String(content).replaceAll(blanks.origin, pages.origin).replaceAll(blanks.pages, pages.origin),
  );
}
