/*
 * Covers collecting cars for a comparison and the strip of cards that shows them. The first test
 * finds cars in several ways, compares them on a web page and in the app's own table, and reloads
 * to see that the collection lasts. The second puts a screen of its own into the app's router and
 * works the strip with raw touch events, because a drag needs a finger that stays down between
 * steps.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { askModule, moduleAt, openScene, ROUTER } from "./phone.js";

const app = runningApp();

it("finds cars by brand, kind and word, collects four, and compares three on the page and row by row", async () => {
  await app.bend();
  const { page, faults, shown, press, fill, see, back, tab } = await app.phone();
  const openCatalogue = async () => {
    await tab("新车");
    await press("车型PK");
    await see("热门品牌");
  };
  // Expects the brand list to be open already, and chooses the 2025 model of the series.
  const pick = async (brand, series, model) => {
    await see("请选择品牌");
    await press(brand);
    await press(series);
    await press(`${series} 2025款 ${model}`);
  };
  const ticks = () => shown().getByRole("checkbox");

  await openCatalogue();
  await press("北冕");
  await see("北冕T6", "北冕汽车");
  // Taps near the left edge of the element instead of its middle, where a tap would land by
  // default.
  await shown()
    .getByLabel("关闭")
    .tap({ position: { x: 20, y: 100 } });
  await press("条件筛选");
  await press("皮卡");
  await press("确定");
  await see("筛选结果", "磐岳P7", "已没有更多内容");
  await back();
  await see("重置");
  await back();
  await press("搜车系");
  await fill("搜索车型", "云棹");
  await see("云棹E7旅行版");
  await page.keyboard.press("Enter");
  await see("云棹E5", "已没有更多内容");
  await press("取消");
  await see("热门搜索");
  await press("取消");

  await press("车型对比");
  await see("车型库空空的");
  for (const car of [
    ["安澜", "安澜L7", "1.5T 舒适型"],
    ["北冕", "北冕B5", "1.5T 舒适型"],
    ["驰岳", "驰岳X5", "2.0T 豪华型"],
  ]) {
    await press("添加对比车型");
    await pick(...car);
    // Waits for the ticked row of this very car before the next one is added.
    await ticks().and(page.getByLabel(car[1])).waitFor();
  }
  await press("开始对比");

  // The frame is looked up anew at each use, so this still works after the reload below.
  const web = shown().frameLocator("iframe");
  await web.getByText("价格更低").waitFor();
  await web.getByText("添加车型").tap();
  await pick("鼎岚", "鼎岚M6", "1.5T 舒适型");
  await web.getByLabel("移除鼎岚M6").tap();
  await shown().getByLabel("分享").waitFor();
  await press("参数对比");
  await see("北冕B5", "驰岳X5", "能源类型");
  await press("隐藏相同项");
  await shown().getByText("能源类型").waitFor({ state: "detached" });
  await back();
  await see("参数对比");
  await back();
  await see("开始对比");
  // Four cars were collected and one was removed from the comparison: it keeps its row, unticked,
  // and stands first although it was added last.
  expect(await ticks().evaluateAll((all) => all.map(({ ariaChecked }) => ariaChecked))).toEqual([
    "false",
    "true",
    "true",
    "true",
  ]);

  // A fresh page loses what was held in memory, so the cars found afterwards must have been
  // stored.
  await page.reload();
  await page.waitForSelector("[data-scene=MainScreen] *");
  await openScene(page, "CarPkMain");
  await web.getByText("价格更低").waitFor();
  await back();
  await openCatalogue();
  await press("车型对比");
  await see("安澜L7", "北冕B5", "驰岳X5");
  expect(faults).toEqual([]);
});

it("sorts the strip's cards by dragging, deletes the card that is meant, adds one, and keeps the add tile last", async () => {
  const { page, faults, shown, see, back } = await app.phone();
  // The build keeps test modules by searching this folder for paths in double quotes, so the path
  // must stay written out whole.
  const screen = moduleAt("/test/browser/StripScreen.tsx");
  await page.evaluate(
    `${moduleAt(ROUTER)}.then(({ router }) => void router.directory.add([["Strip", () => ${screen}]]))`,
  );
  await openScene(page, "Strip");
  const finger = await page.context().newCDPSession(page);
  // Without x the list of touch points is empty, as the end of a touch requires.
  const touch = (type, x) =>
    finger.send("Input.dispatchTouchEvent", { type, touchPoints: x ? [{ x, y: 120 }] : [] });
  async function dragRight(name, from) {
    // A trial tap waits until the card is ready to be tapped, but does not touch it.
    await shown().getByText(name).tap({ trial: true });
    await touch("touchStart", from);
    // The card has to be picked up first; moving sooner would not drag it.
    await page.getByText("已拿起").waitFor({ state: "attached" });
    // From 100 this gives ten moves, the last at 280.
    for (let x = from; x <= from + 180; x += 20) await touch("touchMove", x);
    // The finger lifts after another card has become the first in the page's text.
    await page.waitForFunction((text) => document.body.textContent.match(/车\d/)[0] !== text, name);
    await touch("touchEnd");
  }

  await dragRight("车1", 100);
  await see("order 2,1,3,4");
  await expect
    .poll(
      async () => {
        // A tap may come to nothing, so each round tries again while nothing is unticked. That
        // condition also keeps a later round from deleting a second card. With the order 2,1,3,4
        // the second button belongs to card 1.
        if (await shown().getByText("unticked none").isVisible())
          await shown().getByLabel("删除").nth(1).tap();
        return shown().getByText("order").textContent();
      },
      { interval: 1000, timeout: 20000 },
    )
    .toBe("order 2,3,4; unticked 1");

  await shown().getByLabel("添加").tap();
  await see("请选择品牌");
  // Calls the callback handed to the open picker, in place of choosing a car there by hand.
  await askModule(page, ROUTER, "router.shown.params.callBack({ id: 5, name: '车5' })");
  await back();
  await see("order 2,3,4,5", "车5");
  expect(
    await shown()
      .getByLabel(/^(删除|添加)$/)
      .last()
      .getAttribute("aria-label"),
  ).toBe("添加");
  expect(faults).toEqual([]);
});
