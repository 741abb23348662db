import { readFile } from "node:fs/promises";
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { askModule, openScene } from "./phone.js";

const app = runningApp();

/** A user's phone on a scene, opened with the record of its trials. */
async function openOn(key, feature) {
  const hand = await app.phone();
  const { page } = hand;
  await hand.signIn();
  const records = await readFile(new URL(`../scenes/${feature}.json`, import.meta.url), "utf8");
  await openScene(page, key, JSON.parse(records.replaceAll("{pages}", app.pages))[key]);
  const session = await page.context().newCDPSession(page);
  const part = (text) => page.getByText(text, { exact: true }).locator("visible=true").last();

  /** Real touches. By their own clock they are this far apart, however long the machine needs between them. */
  async function tapTwice(text, brought, gapMs = 370) {
    const target = await part(text).elementHandle();
    await target.waitForElementState("stable");
    const { x, y, width, height } = await target.boundingBox();
    const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
    const began = Date.now() / 1000;
    for (const timestamp of [began, began + gapMs / 1000]) {
      await session.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints, timestamp });
      await session.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [], timestamp });
      if (timestamp === began) await brought(page);
    }
    // Whatever the second one does has come by then, and the next one is no part of this double tap.
    await page.waitForTimeout(1000);
  }
  return { ...hand, part, tapTwice };
}

it("leads to the cities of a letter, and picks none", async () => {
  const { page, shown, see } = await openOn("SelectCityV2", "city");
  await shown().getByLabel("索引").getByText("B", { exact: true }).tap();
  await page.waitForTimeout(500);
  await see("北京市");
  expect(await shown().getAttribute("data-scene")).toBe("SelectCityV2");
});

const isUp = (text) => async (page) =>
  (await page.getByText(text).last().elementHandle()).waitForElementState("stable");
const isGone = (role) => (page) => page.getByRole(role).waitFor({ state: "detached" });

it.each([
  ["ActHelpMainScroll", "actHelp", ["0元领"], "立即购买", isUp("信息确认"), "信息确认"],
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
  await tapTwice("预约试驾", isUp("您已经预约过了"), 450);
  expect(booked).toHaveLength(3);
});

it("keeps the tap that closes an alert off the page below", async () => {
  const { page, shown, tapTwice } = await openOn("SelectCityV2", "city");
  await askModule(page, "/src/platform/overlay/alert.tsx", 'showAlert({ message: "提醒" })');
  await tapTwice("确定", () => page.waitForTimeout(300));
  expect(await page.getByRole("alertdialog").count()).toBe(0);
  expect(await shown().getAttribute("data-scene")).toBe("SelectCityV2");
});
