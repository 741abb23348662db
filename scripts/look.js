// Takes a picture of a scene at phone size, as the demo user sees it: npm run look -- UserLogin '{"id":1}' login.png
// The app must be running (npm start). PORT says where; GUEST=1 signs nobody in; WIDTH=320 takes a small phone.
import { askModule, openBrowser, openPhone, openScene } from "../test/browser/phone.js";

const [key = "MainScreen", params = "{}", file = `.cache/${key}.png`] = process.argv.slice(2);
const width = Number(process.env.WIDTH ?? 390);
const browser = await openBrowser();
const position = { latitude: 23.117, longitude: 113.276 };
const page = await openPhone(browser, { width, permissions: ["geolocation"], geolocation: position });
const asked = new Set();
let lastHeard = Date.now();
page.on("request", (request) => asked.add(request));
for (const end of ["requestfinished", "requestfailed"])
  page.on(end, (request) => {
    asked.delete(request);
    lastHeard = Date.now();
  });
page.on("console", (line) => line.type() === "error" && console.log(line.text()));
page.on("pageerror", (error) => console.log(error.stack));
await page.goto(`http://127.0.0.1:${process.env.PORT ?? 5173}/`);
await page.waitForSelector("[data-scene]");
if (!process.env.GUEST) {
  const login = 'AccountApi.login("13800138000", "yunju2026")';
  const { data } = await askModule(page, "/src/app/services/account/AccountApi.ts", login);
  await askModule(page, "/src/app/services/account/finishSignIn.ts", `finishSignIn(${JSON.stringify(data)})`);
}
if (key !== "MainScreen") await openScene(page, key, JSON.parse(params));
// The first look at a scene waits for its code to be compiled. Some scenes never stop asking.
const patience = Date.now() + 20_000;
while ((asked.size > 0 || Date.now() < lastHeard + 1500) && Date.now() < patience)
  await page.waitForTimeout(100);
await page.screenshot({ path: file });
await browser.close();
console.log(file);
