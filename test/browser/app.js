import { serveApp } from "../../scripts/serve.js";
import { openBrowser, openPhone } from "./phone.js";

/** The running app on a port of its own, and a browser beside it. */
export async function startApp(port = 5393) {
  const [app, browser] = await Promise.all([serveApp(port), openBrowser()]);
  return {
    origin: app.origin,
    /** A fresh phone with the app open; `faults` gathers what went wrong on the page. */
    async phone({ path = "/", ...options } = {}) {
      const page = await openPhone(browser, options);
      const faults = [];
      page.on("pageerror", (error) => faults.push(error.message));
      await page.goto(app.origin + path);
      await page.waitForSelector("[data-scene=MainScreen] *");
      return { page, faults };
    },
    /** Makes the service slow, failing or refusing; without arguments it is itself again. */
    bend: (...bends) =>
      fetch(`${app.origin}/service-control`, {
        method: "POST",
        body: JSON.stringify({ bends, day: "first" }),
      }),
    async close() {
      await browser.close();
      await app.close();
    },
  };
}
