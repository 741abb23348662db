/*
 * Books cars by different roads: from the app's own list, from a shared web page, and from the
 * pages of flash and group sales. The web pages are shown in an iframe within a scene, and a
 * button in them leads on to the app's screens. The first test goes through to the paid order, the
 * others stop at the options or the cashier.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { openScene } from "./phone.js";

const app = runningApp();

it("a car is booked in the chosen colours and store, with a coupon; the paid order shows exactly these", async () => {
  const { page, faults, shown, press, see, back, tab, inSheet, pay, signIn, enterOwner } = await app.phone();

  await signIn();
  await tab("首页");
  await press("新车特卖");
  await shown().getByText("安澜L7").first().tap();
  await see("14.68", "穗通汽车城");

  await press("立即订车");
  await press("曜石黑");
  await press("米驼色");
  await press("请选择提车地址");
  // Changed to another store further down, so the contract and the order have to show the later
  // choice and not this one.
  await inSheet("广州华盛安澜白云店");
  await press("立即预定 ￥999");

  await enterOwner();
  await press("提车地址");
  await press("广州联诚安澜番禺店");
  await press("1张可用");
  await press("新车购车券");
  await press("确定");

  await press("davo电子合同");
  const contract = shown().frameLocator("iframe");
  // The owner's number appears masked, and the address is that of the store chosen last.
  for (const text of ["440106********002X", "曜石黑", "番禺区环城东路283号"])
    await contract.getByText(text).waitFor();
  await back();

  await press("提交订单");
  // With the coupon, the 999 of the booking comes down to 499.00.
  await see("vu收银台", "499.00");
  // The text has to be in the document but need not be visible, so attached is enough.
  await page
    .locator("[data-scene=BuyItNowPage]")
    .getByText("广州市-广州联诚安澜../曜石黑 米驼色")
    .waitFor({ state: "attached" });
  await pay();
  await press("查看订单");
  await see(
    "安澜L7 2025款 1.5T 舒适型",
    "曜石黑",
    "米驼色",
    "林晓",
    "广州联诚安澜番禺店",
    "499.00",
    "145,801.00",
  );
  expect(faults).toEqual([]);
});

it("a shared car's web page leads to its options", async () => {
  const { page, faults, shown, see } = await app.phone();
  const sourceUrl = `${app.pages}/fixed_price/fixed_product_detailsnormal.html?goodsId=60201&mid=21&skuId=16020101`;
  await openScene(page, "CommonWebView", { sourceUrl });
  await shown().frameLocator("iframe").getByText("立即订车").tap();
  await see("安澜L7 2025款 1.5T 舒适型", "立即预定 ￥999");
  expect(faults).toEqual([]);
});

// place picks the offer from salesOf(way): the fourth flash sale and the first group sale. The
// last three texts are the buttons on the web page, the options and the order form, in the order
// they are pressed.
it.each([
  ["flash", 3, "seckill/seckill_product_details", "直接下单", "立即抢购", "提交订单"],
  ["group", 0, "groupon/groupon_product_details", "直接付定金", "支付定金", "去支付"],
])("the web page of a %s sale leads to the cashier", async (way, place, path, button, next, submit) => {
  const { page, faults, shown, press, fill, see, signIn } = await app.phone();
  const dialog = page.getByRole("dialog");
  const { salesOf } = await import("@service/data/carSales/offersOnSale.ts");
  const { activityId, sku, model, deposit } = salesOf(way)[place];
  // The activity's id is given under two names, so the same query serves both web pages.
  const ids = new URLSearchParams({ applyId: activityId, activityApplyId: activityId, goodsSkuId: sku.id });

  await signIn();
  await openScene(page, "CommonWebView", { sourceUrl: `${app.pages}/${path}.html?${ids}` });
  await shown().frameLocator("iframe").getByText(button).tap();
  await press("请选择提车地址");
  // Picking a store closes the dialog by itself; the wait keeps the next press from landing on it.
  await dialog.getByRole("radio").first().tap();
  await dialog.waitFor({ state: "detached" });
  await press(`${next} ￥${deposit}`);

  await see(model.carSerialName, sku.exterior);
  await fill("请输入上牌人姓名", "林晓");
  await fill("请输入手机号码", "13900139000");
  await press("请输入身份证号码");
  // The number is typed on keys in a dialog: spreading the text gives 18 single keys, X included,
  // and 确定 ends the entry.
  for (const key of [..."44010619920308002X", "确定"]) await dialog.getByText(key, { exact: true }).tap();
  await press(submit);
  await see("vu收银台", String(deposit));
  expect(faults).toEqual([]);
});
