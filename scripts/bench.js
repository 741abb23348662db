import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { handOf } from "../test/browser/hand.js";
import { openBrowser, openPhone } from "../test/browser/phone.js";
import { ensurePackages, root } from "./packages.js";

ensurePackages();
const { build, preview } = await import("vite");
const { serveApp } = await import("./serve.js");
const { loadSettings } = await import("./settings.js");

const SLOWER = 6;
const RUNS = 5;
const PORT = 5495;
const SITE = ".cache/bench/site";
/** Of a phone in the country. */
const SLOW_LINE = { offline: false, latency: 400, downloadThroughput: 50_000, uploadThroughput: 50_000 };
const SEARCH = "请输入品牌、商品名称";
/** The pictures that the home page's own data names. */
const PICTURE = "img[src*='/pictures/posters/']";

const app = { address: "/", home: "[data-scene=MainScreen]", opened: "[data-scene=HomePageSearch]" };
const mall = { ...app, entry: "新车特卖", opened: "[data-scene=NewCarChannel] [role=tab]" };
const plain = { address: "/bench/plain.html", home: "#root", opened: "#opened" };
const longLists = { app: ["/bench/list.html", ".scroll"], plain: ["/bench/plain.html#list", "#list"] };

/** Sends scripts as an operator's server does. */
const compressed = {
  name: "compressed",
  configurePreviewServer: ({ middlewares }) =>
    void middlewares.use(({ url }, answer, next) => {
      if (!/^\/assets\/[\w-]+\.js$/.test(url)) return next();
      answer.writeHead(200, { "Content-Type": "text/javascript", "Content-Encoding": "gzip" });
      answer.end(gzipSync(readFileSync(`${root}${SITE}${url}`)));
    }),
};

const measures = [
  ["script and style before the first screen", "kB", () => bytes(app), () => bytes(plain)],
  ["address to the home page's first picture", "ms", () => firstPicture(app), () => firstPicture(plain)],
  ["tap to the opened scene's first picture", "ms", () => openedScene(app), () => openedScene(plain)],
  [
    "  … on a slow line, to its first words",
    "ms",
    () => openedOnSlowLine(mall),
    () => openedOnSlowLine(plain),
  ],
  ["tap in a goods list to the goods page", "ms", () => openedGoods("span")],
  ["  … to the goods' own picture on it", "ms", () => openedGoods("img[src*='seat-cover']")],
  ["service requests of a signed-in start", "", serviceRequests],
  [
    "longest frame while 1,000 rows scroll",
    "ms",
    () => longestFrame(...longLists.app),
    () => longestFrame(...longLists.plain),
  ],
];

const service = await serveApp(PORT - 2);
await buildPages();
const site = await servePages();
const browser = await openBrowser();

console.log(`\nProduction build, processor slowed ${SLOWER} times, middle of ${RUNS} runs\n`);
console.log("".padEnd(44) + "app".padStart(10) + "plain Preact".padStart(14));
for (const [what, unit, ...ofEach] of measures) {
  const [ofApp, ofPlain = "-"] = (await middles(ofEach)).map((value) => `${Math.round(value)} ${unit}`);
  console.log(what.padEnd(44) + ofApp.padStart(10) + ofPlain.padStart(14));
}
await browser.close();
await site.close();
await service.close();
process.exit(0);

/** The production app, which asks the services on an origin of their own, with the plain pages beside it. */
async function buildPages() {
  process.env.YJ_ORIGIN = `http://127.0.0.1:${PORT}`;
  const settings = loadSettings(true, { origin: service.origin, pages: process.env.YJ_PAGES_ORIGIN });
  const folder = `${root}.cache/bench`;
  mkdirSync(folder, { recursive: true });
  process.env.YJ_SETTINGS = `${folder}/settings.json`;
  const own = { ...settings, run: { ...settings.run, mode: "prod", logs: false } };
  own.servers = { ...settings.servers, prod: settings.servers.dev };
  writeFileSync(process.env.YJ_SETTINGS, JSON.stringify(own));
  // The service's dev server has set this for the whole process.
  process.env.NODE_ENV = "production";
  const pages = ["index.html", "bench/list.html", "bench/plain.html"];
  for (const [place, input] of pages.entries()) {
    const output = { outDir: SITE, emptyOutDir: place === 0, rolldownOptions: { input } };
    await build({ root, logLevel: "error", build: output });
  }
}

async function servePages() {
  const options = {
    port: PORT,
    host: "127.0.0.1",
    strictPort: true,
    proxy: { "^/(pictures|[a-z-]+-(mapp|app))/": service.origin },
  };
  return preview({ root, build: { outDir: SITE }, preview: options, plugins: [compressed] });
}

/** Measures by turns, so that whatever else the machine does slows both alike. */
async function middles(measures) {
  const figures = measures.map(() => []);
  for (let run = 0; run < RUNS; run += 1)
    for (const [place, measure] of measures.entries()) figures[place].push(await measure());
  return figures.map((of) => of.sort((one, other) => one - other)[Math.floor(RUNS / 2)]);
}

/** Opens an address on a fresh, slow phone, and closes it after the measure. */
async function onPhone(address, measure, prepare = () => {}) {
  const page = await openPhone(browser);
  const session = await page.context().newCDPSession(page);
  await session.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
  await prepare(page, session);
  await page.goto(`http://127.0.0.1:${PORT}${address}`, { waitUntil: "commit" });
  const figure = await measure(page);
  await page.context().close();
  return figure;
}

/** When the first picture of the home page has been drawn, in the page's own time. */
function pictureTime(page, place) {
  return page
    .waitForFunction((selector) => {
      const drawn = [...document.querySelectorAll(selector)].some((img) => img.complete && img.naturalWidth);
      return drawn && performance.now();
    }, `${place} ${PICTURE}`)
    .then((time) => time.jsonValue());
}

function firstPicture({ address, home }) {
  return onPhone(address, (page) => pictureTime(page, home));
}

function bytes({ address, home }) {
  const loading = [];
  const watch = (page) =>
    page.on("response", (response) => {
      if (!/\.(js|css)$/.test(response.url())) return;
      const size = response.body().then((body) => gzipSync(body).length);
      // Those that are on their way when the page closes are no part of the measure.
      size.catch(() => {});
      loading.push(size);
    });
  const count = async (page) => {
    await pictureTime(page, home);
    const before = [...loading];
    const styles = await page.locator("style[data-file]").allTextContents();
    const inPage = styles.map((style) => gzipSync(style).length);
    return [...(await Promise.all(before)), ...inPage].reduce((sum, size) => sum + size, 0) / 1000;
  };
  return onPhone(address, count, watch);
}

/** With those by which the browser asks for permission. The start before it has told the browser what is permitted. */
function serviceRequests() {
  return onPhone(app.address, async (page) => {
    await pictureTime(page, app.home);
    await handOf(page).signIn();
    // Who leaves sooner than a slow phone has stored his ticket starts as a guest.
    await page.waitForTimeout(1000);
    const session = await page.context().newCDPSession(page);
    await session.send("Network.enable");
    let sent = 0;
    session.on("Network.requestWillBeSent", ({ request }) => {
      if (request.url.startsWith(service.origin) && !request.url.includes("/pictures/")) sent += 1;
    });
    for (let start = 0; start < 2; start += 1) {
      sent = 0;
      await page.reload();
      await pictureTime(page, app.home);
      await page.waitForTimeout(5000);
    }
    return sent;
  });
}

function openedScene({ address, home, opened }) {
  return onPhone(address, async (page) => {
    await pictureTime(page, home);
    return timeOfTap(page, page.locator(home).getByText(SEARCH).first(), `${opened} :is(input, img, span)`);
  });
}

/** A tap soon after the first picture, when others are still on their way. The processor is as quick as it is. */
function openedOnSlowLine({ address, home, entry = SEARCH, opened }) {
  const measure = async (page) => {
    await pictureTime(page, home);
    return timeOfTap(page, page.locator(home).getByText(entry).first(), `${opened} :is(input, span)`, 1500);
  };
  return onPhone(address, measure, async (_, session) => {
    await session.send("Emulation.setCPUThrottlingRate", { rate: 1 });
    await session.send("Network.enable");
    await session.send("Network.emulateNetworkConditions", SLOW_LINE);
  });
}

/** Until the page's frame is drawn, or until what the service has answered stands in it. */
function openedGoods(shown) {
  return onPhone(app.address, async (page) => {
    const { press, shown: scene } = handOf(page);
    await pictureTime(page, app.home);
    await page.getByRole("tab", { name: "养车" }).tap();
    for (const step of ["全部商品", "内饰用品", "座垫脚垫"]) {
      await page.waitForTimeout(1500);
      await press(step);
    }
    const goods = scene().getByText("四季通用透气座垫").first();
    await goods.waitFor();
    return timeOfTap(page, goods, `[data-scene=GoodsDetailsPage] ${shown}`);
  });
}

/** From the tap on a page that has had a rest to the frame after the one in which `drawn` is there. */
async function timeOfTap(page, target, drawn, restMs = 3000) {
  await page.waitForTimeout(restMs);
  const time = page.evaluate(
    (selector) =>
      new Promise((done) => {
        const follow = ({ timeStamp }) => {
          const look = () =>
            requestAnimationFrame(
              document.querySelector(selector) ? () => done(performance.now() - timeStamp) : look,
            );
          look();
        };
        addEventListener("click", follow, { capture: true, once: true });
      }),
    drawn,
  );
  await target.tap();
  // Only after the measure, which it would slow: a page that never shows it ends the bench with an error.
  await Promise.race([time, page.waitForTimeout(10_000).then(() => page.waitForSelector(drawn))]);
  return time;
}

function longestFrame(address, list) {
  return onPhone(address, async (page) => {
    await page.waitForSelector(`${list} img`);
    await page.waitForTimeout(2000);
    return page.evaluate(
      (selector) =>
        new Promise((done) => {
          const place = document.querySelector(selector);
          let last = performance.now();
          let longest = 0;
          let frames = 0;
          const step = (now) => {
            if (frames > 2) longest = Math.max(longest, now - last);
            last = now;
            frames += 1;
            place.scrollTop += 60;
            if (frames < 180) requestAnimationFrame(step);
            else done(longest);
          };
          requestAnimationFrame(step);
        }),
      list,
    );
  });
}
