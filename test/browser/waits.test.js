import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("starts and signs a user in though the device's store never opens", async () => {
  await app.bend();
  const { page, faults, signIn, see } = await app.phone();
  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => new EventTarget();
  });
  await page.reload();
  // Without a memory each start is a first one, with its gift.
  await page
    .getByRole("dialog")
    .getByLabel("关闭")
    .first()
    .tap({ position: { x: 9, y: 9 } });
  await signIn();
  await see("云车主");
  expect(faults).toEqual([]);
});

it("may be pulled down again while the answer to the first pull stays out", async () => {
  await app.bend();
  const { page, see, goTo } = await app.phone();
  await see("新车特卖");
  await app.bend({ path: "/cmsdata/", silent: true, times: 1 });
  const finger = await page.context().newCDPSession(page);
  const touch = (type, y) =>
    finger.send("Input.dispatchTouchEvent", { type, touchPoints: y ? [{ x: 200, y }] : [] });
  async function pull() {
    await touch("touchStart", 300);
    for (let y = 320; y < 620; y += 20) await touch("touchMove", y);
    await touch("touchEnd");
  }
  await Promise.all([page.waitForRequest(/cmsdata/), pull()]);
  await goTo(Date.parse("2026-06-10T10:40:00+08:00"));
  // The browser itself would keep the same question back.
  await Promise.all([page.waitForResponse(/cmsdata/, { timeout: 15_000 }), pull()]);
});
