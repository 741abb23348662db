import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("takes a new user from a full home page through all tabs to another city, and starts there next time", async () => {
  await app.bend();
  const { page, faults } = await app.phone();
  const inView = (text) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
  const list = page.locator(".scroll:not(.sideways)").first();
  /** What the home page has to offer, as a screen reader says it. */
  const offers = () => list.locator("[role=button]").evaluateAll((all) => all.map((one) => one.ariaLabel));

  await inView("新车特卖").waitFor();
  const atEnd = () =>
    list.evaluate((area) => {
      area.scrollTop += area.clientHeight;
      return area.scrollTop + area.clientHeight > area.scrollHeight - 2;
    });
  while (!(await atEnd()) || !(await inView("抱歉没有更多内容").count())) await page.waitForTimeout(50);
  const last = await inView("抱歉没有更多内容").boundingBox();

  for (const [tab, text] of [
    ["新车", "皮卡"],
    ["养车", "添加您的爱车"],
    ["发现"],
    ["我的"],
    ["首页", "新车特卖"],
  ]) {
    await page.getByRole("tab", { name: tab }).tap();
    if (text) await page.getByText(text).filter({ visible: true }).first().waitFor();
  }
  expect((await inView("抱歉没有更多内容").boundingBox()).y).toBeCloseTo(last.y, 0);

  const elsewhere = new Set(await offers());
  const newHere = async () => (await offers()).find((offer) => !elsewhere.has(offer));
  await inView("广州市").tap();
  await inView("深圳市").tap();
  await expect.poll(newHere).toBeTruthy();
  const offer = await newHere();

  await app.bend({ path: "/cmsdata/", silent: true });
  await page.reload();
  await expect.poll(offers).toContain(offer);
  expect(faults).toEqual([]);
});

it("scrolls under a finger that comes down on a strip of cards", async () => {
  await app.bend();
  const { page, shown } = await app.phone();
  const card = shown().getByText("限时抢购").first();
  await card.hover();
  const { x, y } = await card.boundingBox();
  const finger = await page.context().newCDPSession(page);
  const touch = (type, ...touchPoints) => finger.send("Input.dispatchTouchEvent", { type, touchPoints });

  await touch("touchStart", { x, y });
  for (let up = 20; up <= 160; up += 20) await touch("touchMove", { x, y: y - up });
  await touch("touchEnd");
  await expect.poll(async () => y - (await card.boundingBox()).y).toBeGreaterThan(100);
});

it("asks the service for nothing twice while it starts", async () => {
  await app.bend();
  const { page, see } = await app.phone();
  await see("新车特卖");
  const asked = await page.evaluate(() =>
    performance
      .getEntriesByType("resource")
      .map(({ name }) => name)
      .filter((name) => /-mapp\//.test(name)),
  );
  expect(asked.length).toBeGreaterThan(3);
  expect(asked).toEqual([...new Set(asked)]);
});
