/*
 * Follows a guest from a brand's page to a model, changes the model, and sends a price enquiry to
 * one dealer. On the way it checks that the tabs stay in view when scrolled and lie under the
 * share sheet.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { moduleAt, ROUTER } from "./phone.js";

const app = runningApp();

it("a guest goes from a brand to a series and a model, and asks one dealer for its price", async () => {
  const { page, faults, shown, press, fill, see } = await app.phone();
  await page.getByRole("tab", { name: "新车" }).waitFor();
  await page.evaluate(`${moduleAt(ROUTER)}.then(({ router }) => router.push("BrandAreaPage"))`);

  await shown().getByText("驰岳品牌旗舰店").first().tap();
  await see("推荐车型");
  await shown().getByLabel("驰岳X5", { exact: true }).last().tap();
  await press("驰岳X5 2025款 2.0T 豪华型");
  await see("指导价：19.68万", "人已参团");

  await press("更换车型");
  await see("请选择车型");
  await press("驰岳X5 2025款 1.5T 舒适型");
  // The price has to move from 19.68 to 16.98, which shows that the page took over the other
  // model.
  await see("指导价：16.98万", "距结束");

  // Far down in the description, the tabs still stand under the title bar.
  await shown()
    .locator("iframe")
    .evaluate((frame) => frame.scrollIntoView());
  const dealersTab = shown().getByRole("tab", { name: "经销商" });
  await expect.poll(async () => (await dealersTab.boundingBox()).y).toBeGreaterThan(30);
  await dealersTab.tap();

  // The share sheet covers the tabs like the rest of the page.
  await shown().getByLabel("分享").tap();
  const cancel = page.getByText("取消", { exact: true }).locator("visible=true");
  await cancel.waitFor();
  const { x, y } = await dealersTab.boundingBox();
  // Runs inside the page: the topmost element at the point belongs to the tabs or to whatever
  // covers them. The point lies 5 pixels inside the tab's corner, clear of its edge.
  const tabsOnTop = ([x, y]) => document.elementFromPoint(x, y).closest("[role=tablist]") !== null;
  expect(await page.evaluate(tabsOnTop, [x + 5, y + 5])).toBe(false);
  await cancel.tap();

  await shown().getByText("询底价", { exact: true }).nth(1).tap();

  await fill("请输入您的真实名字", "林先生");
  await fill("请输入您的手机号码", "13900001111");
  // The wait begins before the press, since a request sent earlier than the wait would be missed.
  const sent = page.waitForRequest(
    (request) => request.method() === "POST" && request.url().endsWith("merchantApi/save"),
  );
  await press("提交");
  // Further fields may be sent, but the list of dealers must hold exactly this one.
  expect((await sent).postDataJSON()).toMatchObject({
    carModelId: 30101,
    merchantIds: [27846131],
    linkman: "林先生",
  });
  await see("询价成功!");
  await press("确定");
  await see("更换车型");
  expect(faults).toEqual([]);
});
