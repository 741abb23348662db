/*
 * Sends real touches through the browser's debugging protocol to check that the second half of a
 * double tap doesn't act on what the first half has brought under the finger. `openOn` signs in,
 * opens a scene and returns the helpers: `placeOf` measures a target, `tapEach` touches a row of
 * places, and `tapTwice` touches one place twice. Between two touches, a `brought` callback waits
 * until the new thing is there, so that the second touch really meets it. The pace is set by
 * timestamps sent along with the touches and not by the time that passes.
 */
import { readFile } from "node:fs/promises";
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { askModule, openScene, ROUTER } from "./phone.js";

const app = runningApp();

/** A user's phone on a scene, opened with the record of its trials. */
async function openOn(key, feature, params, phone) {
  const hand = await app.phone(phone);
  const { page } = hand;
  await hand.signIn();
  // The record is a map from scene keys to parameters, in which "{pages}" stands for the origin of
  // this run. It is read even when `params` is given, so the feature's file must exist.
  const records = await readFile(new URL(`../scenes/${feature}.json`, import.meta.url), "utf8");
  await openScene(page, key, params ?? JSON.parse(records.replaceAll("{pages}", app.pages))[key]);
  const session = await page.context().newCDPSession(page);
  const part = (text) => page.getByText(text, { exact: true }).locator("visible=true").last();
  const placeOf = async (thing, height = 0.5) => {
    // A target that is still sliding would be measured where it no longer is when the finger comes
    // down. `height` is a share of the box: 0.5 is its middle.
    const target = await thing.elementHandle();
    await target.waitForElementState("stable");
    const box = await target.boundingBox();
    return { x: box.x + box.width / 2, y: box.y + box.height * height };
  };

  /** Real touches. By their own clock they are this far apart, however long the machine needs between them. */
  async function tapEach(places, brought, { gapMs = 370, heldMs = 0 } = {}) {
    // In seconds, whereas the pace is given in milliseconds. By default the second touch begins
    // 0.37 s after the first. With `heldMs` 300 and `gapMs` 200 the finger lifts after 0.3 s and
    // comes down again at 0.5 s.
    let timestamp = Date.now() / 1000;
    const touch = (type, touchPoints) =>
      session.send("Input.dispatchTouchEvent", { type, touchPoints, timestamp });
    for (const [turn, place] of places.entries()) {
      // Not awaited yet, but its timestamp is already taken, so moving the clock on in the next
      // line affects the lifting alone.
      const down = touch("touchStart", [place]);
      timestamp += heldMs / 1000;
      // At once: on a busy machine, the browser would take it for a long press.
      await Promise.all([down, touch("touchEnd", [])]);
      // Waiting here costs real time but leaves `timestamp` as it is, so a slow scene doesn't turn
      // a double tap into two single ones.
      if (turn < places.length - 1) await brought(page);
      timestamp += gapMs / 1000;
    }
    // Whatever the last one does has come by then, and the next one is no part of this double tap.
    await page.waitForTimeout(1000);
  }
  async function tapTwice(thing, brought, { height, ...pace } = {}) {
    // Measured once, before the first touch: the second one lands on the same point, whatever lies
    // there by then.
    const place = await placeOf(typeof thing === "string" ? part(thing) : thing, height);
    await tapEach([place, place], brought, pace);
  }
  return { ...hand, part, placeOf, tapEach, tapTwice };
}

it("leads to the cities of a letter, and picks none", async () => {
  const { page, shown, see } = await openOn("SelectCityV2", "city");
  await shown().getByLabel("索引").getByText("B", { exact: true }).tap();
  await page.waitForTimeout(500);
  await see("北京市");
  expect(await shown().getAttribute("data-scene")).toBe("SelectCityV2");
});

const atRest = async (thing) => (await thing.elementHandle()).waitForElementState("stable");
/**
 * Takes the page later, because the rows of the table below are built before there is one.
 */
const isUp = (text) => (page) => atRest(page.getByText(text).last());
const isGone = (role) => (page) => page.getByRole(role).waitFor({ state: "detached" });

it.each([
  ["ActHelpMainScroll", "actHelp", ["今日0元领", "0元领"], "立即购买", isUp("信息确认"), "信息确认"],
  [
    "CarLifeGoodsApplyRefund",
    "afterSales",
    ["货物状态", "未收到货", "退款原因"],
    "关闭",
    isGone("dialog"),
    "提交申请",
  ],
  ["SelectBrands", "myCar", [], "安澜", isUp("安澜L7"), "安澜L7"],
  ["CarSeriesInquiry", "qijiandian", [], "提交", isUp("询价成功!"), "询价成功!"],
])(
  "%s: a double tap leaves open what its first tap has brought",
  async (key, feature, steps, button, brought, left) => {
    const { press, part, tapTwice } = await openOn(key, feature);
    for (const step of steps) await press(step);
    await tapTwice(button, brought);
    expect(await part(left).isVisible()).toBe(true);
  },
);

it("books one test drive by a double tap, and another one by a later tap", async () => {
  const { page, tapTwice } = await openOn("TestDrive", "qijiandian");
  const booked = [];
  page.on("request", (request) => request.url().includes("addSubscribeDrive") && booked.push(request));
  await tapTwice("预约试驾", isUp("预约成功"));
  expect(booked).toHaveLength(1);
  // At 370 ms the second tap was dropped, which made one request. At 450 ms both taps count, so
  // two more make three.
  await tapTwice("预约试驾", isUp("您已经预约过了"), { gapMs: 450 });
  expect(booked).toHaveLength(3);
});

it("opens the channel that was tapped, though the strip moves under the finger", async () => {
  const { page, shown, tapTwice } = await openOn("NewCarChannel", "mall");
  const channel = shown().getByRole("tab", { name: "询底价" });
  const chosen = () => shown().getByRole("tab", { selected: true }).allInnerTexts();
  await channel.waitFor();
  await tapTwice(channel, () => page.waitForTimeout(300));
  // More than one strip may have a chosen tab, so their texts are joined before the search.
  expect((await chosen()).join()).toContain("询底价");
});

it("picks no panel by the tap that opens their picker, and books nothing by the one that closes it", async () => {
  const { page, shown, part, tapTwice } = await openOn("PrintDetail", "carCare");
  await tapTwice(shown().getByLabel("车身顶部"), () => atRest(page.getByLabel("引擎盖")), { height: 0.25 });
  expect(await page.locator("path[aria-checked=true]").count()).toBe(0);
  // From touch to touch this is 500 ms, more than the 450 that made two taps count above. From the
  // lifting to the next touch it is just 200, and that pause must decide.
  await tapTwice("确定", () => atRest(part("选时段")), { heldMs: 300, gapMs: 200 });
  expect(await shown().getAttribute("data-scene")).toBe("PrintDetail");
});

it("turns no wheel by the tap that opens them", async () => {
  const phone = { width: 320, height: 568 };
  const { page, tapTwice } = await openOn("InvoiceSetPage", "address", undefined, phone);
  const district = page.getByRole("dialog").getByText("海珠区", { exact: true });
  await tapTwice("广东省广州市海珠区", () => atRest(district));
  // The weight marks the option that the wheel stands on, so the district must still be the chosen
  // one.
  expect(await district.evaluate((option) => getComputedStyle(option).fontWeight)).toBe("600");
});

it("pays nothing by the tap in a web page that opens the cashier", async () => {
  const { page, shown, closed, tapTwice } = await openOn("ConfirmPay", "cashier", {
    order: { targetId: "202606010001", fee: "9.90", type: 22 },
  });
  // The cashier is opened first merely to learn where its button lies, and is closed again before
  // the web page comes.
  const { x, y } = await shown().getByText("确认支付").boundingBox();
  await askModule(page, ROUTER, "router.pop()");
  await closed("ConfirmPay");
  const sourceUrl = `${app.pages}/staticpage/campaign.html`;
  await openScene(page, "CommonWebView", { sourceUrl, barTitle: "活动" });
  const button = shown().frameLocator("iframe").getByText("去收银台");
  const { top } = await shown()
    .locator("iframe")
    .evaluate((frame) => frame.getBoundingClientRect());
  // Puts the page's button exactly where the cashier's will appear. Positions in a frame count
  // from its own edge, so its top is subtracted: with y 700 and a frame that begins at 90, the
  // button goes to 610.
  await button.evaluate((one, place) => Object.assign(one.style, place), {
    position: "fixed",
    left: `${x}px`,
    top: `${y - top}px`,
    padding: 0,
    zIndex: 9,
  });
  // Waits until no element is marked as tapped any more, so that the double tap starts from a page
  // at rest.
  await page.waitForFunction(() => !document.querySelector(".tapped"));
  await tapTwice(button, () => atRest(page.getByText("确认支付")));
  expect(await page.getByRole("alertdialog").count()).toBe(0);
});

it("leaves a web page each tap, but for the second of a double one", async () => {
  const article = { articleId: 300394, videoUrl: `${app.pages}/staticpage/campaign.html` };
  const { shown, part, placeOf, tapEach } = await openOn("VideoNewsDetailPage", "discover", article);
  const video = shown().frameLocator("iframe").locator("body");
  await video.evaluate((body) => {
    window.heard = [];
    // Listens in the capture phase, ahead of the page's own elements. `push` returns the new
    // length, which is never 0 here, so the action after `&&` runs for each click.
    body.addEventListener("click", ({ clientX }) => heard.push(clientX) && reactNativeAction("tapped"), true);
  });
  const below = await placeOf(part("建议WIFI环境下观看"));
  const [left, right] = [100, 205].map((x) => ({ x, y: 150 }));
  const paused = (page) => page.waitForTimeout(250);
  // The touch below the video isn't heard. Of the other five, the second of the two on the left is
  // dropped, which leaves 100, 205, 100, 205. Taps just as close in time but at different places
  // all count.
  await tapEach([below, left, right, left, left, right], paused, { gapMs: 250 });
  await expect.poll(() => video.evaluate(() => heard)).toEqual([100, 205, 100, 205]);
});

it("keeps the tap that closes an alert off the page below", async () => {
  const { page, shown, tapTwice } = await openOn("SelectCityV2", "city");
  await askModule(page, "/src/platform/overlay/alert.tsx", 'showAlert({ message: "提醒" })');
  await tapTwice("确定", () => page.waitForTimeout(300));
  expect(await page.getByRole("alertdialog").count()).toBe(0);
  expect(await shown().getAttribute("data-scene")).toBe("SelectCityV2");
});

it("closes one scene by a press of the back key that the last tap's history entries have overtaken", async () => {
  const { page, closed, shown } = await app.phone();
  for (const key of ["UserSetting", "HomePageSearch"]) await openScene(page, key);
  // Goes back by three entries at once, though a single press should close just the topmost scene.
  await page.evaluate(() => history.go(-3));
  await closed("HomePageSearch");
  // Leaves time for the second scene to close wrongly as well.
  await page.waitForTimeout(500);
  expect(await shown().getAttribute("data-scene")).toBe("UserSetting");
});
