// Takes a picture of a scene at phone size, as the demo user sees it: npm run look -- UserLogin '{"id":1}' login.png
// The app must be running (npm start). PORT says where; GUEST=1 signs nobody in.
import { askModule, openBrowser, openPhone, openScene } from "../test/browser/phone.js";

const [key = "MainScreen", params = "{}", file = `${key}.png`] = process.argv.slice(2);
const browser = await openBrowser();
const page = await openPhone(browser);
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
await page.waitForTimeout(Number(process.env.WAIT ?? 1500));
await page.screenshot({ path: file });
await browser.close();
