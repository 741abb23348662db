import { moduleAt } from "./phone.js";

const HELPERS = "/src/app/globals/HelperUtils.ts";
const TAP_GAP_MS = 800;
const TOO_SOON = "[data-guarded], .layer.entering, .layer.leaving";
/** Closer to the last tap than this, the next one would count as the second of a double tap. */
const APART = 50;

let paced = false;
let last = { x: 0, y: 0 };

/**
 * A test's finger is quicker than a user's, and the app drops its tap as a double one. So each tap waits until
 * its target is there, no scene slides and the guards against quick taps have run out.
 */
export async function keepUsersPace(page) {
  await page.context().addInitScript(`if (window === top) addEventListener("DOMContentLoaded", () =>
    globalThis.askedModules && ${moduleAt(HELPERS)}.then((module) => (${markGuard})(module, ${TAP_GAP_MS})))`);
  if (paced) return;
  paced = true;
  const locators = Object.getPrototypeOf(page.locator("html"));
  for (const action of ["tap", "click"]) {
    const act = locators[action];
    locators[action] = async function (options) {
      await this.waitFor({ state: "attached" });
      await this.page().waitForFunction((marks) => !document.querySelector(marks), TOO_SOON);
      const { x, y, width, height, isFramed } = await boxAtRest(this);
      const place = { x: x + width / 2, y: y + height / 2 };
      const isNear = Math.hypot(place.x - last.x, place.y - last.y) < APART;
      // A web page that has just come takes no touch as long as a second tap may come.
      if (isNear || isFramed) await this.page().waitForFunction(() => !document.querySelector(".tapped"));
      last = place;
      return act.call(this, options);
    };
  }
}

/**
 * A sheet may still be on its way up, a target may be drawn anew while it is looked at, and a button that waits
 * for an answer may move when that comes.
 */
async function boxAtRest(locator) {
  for (;;) {
    const target = await locator.elementHandle();
    const isStable = await target
      .waitForElementState("enabled")
      .then(() => target.waitForElementState("stable"))
      .then(
        () => true,
        () => false,
      );
    const box = isStable && (await target.boundingBox());
    if (box) return { ...box, isFramed: (await target.ownerFrame()) !== locator.page().mainFrame() };
  }
}

/** Runs on the page. */
function markGuard({ HelperUtils }, gapMs) {
  const { checkQuick } = HelperUtils;
  const mark = (guarded) => document.documentElement.toggleAttribute("data-guarded", guarded);
  let timer;
  HelperUtils.checkQuick = (...given) => {
    const passes = checkQuick(...given);
    mark(true);
    clearTimeout(timer);
    timer = setTimeout(mark, gapMs, false);
    return passes;
  };
}
