/*
 * Walks from the goods page through its promotions to the combined purchase, against a simulated
 * service. The tests compare the total on screen with the items in the request that was sent.
 */
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

const path = "settlementAddPriceCar";

async function openOffer(goodsId: number, merchantId: number, advertisement: string) {
  signInDemoUser();
  const sent = watchRequests();
  const page = await drawScene("GoodsDetailsPage", { goodsId, merchantId });
  await page.shows(advertisement);
  await page.tap("促销");
  await page.tap(advertisement);
  await page.shows("组合总价");
  // Filters anew at each call, so it also finds requests sent after the page was opened.
  const asked = () =>
    sent.filter(({ url }) => url.includes(path)).map(({ body }) => JSON.parse(String(body)));
  return { ...page, asked };
}

it("settles the ticked items with the main SKU, once, in the order of ticking", async () => {
  const page = await openOffer(80002, 11, "加39元起换购随车好物");
  await page.shows("组合总价：¥ 359.00");
  const [wiper, filter, tools] = [
    "无骨静音雨刮器 一对装 24+18英寸",
    "高效空气滤芯 通用款",
    "随车工具箱 46件套 铬钒钢",
  ];
  // The filter is tapped twice and ends unticked. The tools and the wiper remain, in that order,
  // and add 178 to 359, which makes 537.
  for (const name of [tools, filter, wiper, filter]) await page.tap(name);
  await page.shows("组合总价：¥ 537.00");

  // Holding the answer keeps the first purchase under way, so the second tap meets a busy button
  // and must send nothing.
  const answer = hold({ path });
  await page.tap("立即购买");
  await page.tap("立即购买");
  answer();
  await vi.waitFor(() => expect(router.shown?.key).toBe("RealgoodsSettlement"));
  const piece = { merchantId: 11, quantity: 1 };
  const added = [90013, 90003].map((skuId) => ({ itemType: 2, skuId, ...piece, relationItemId: 90002 }));
  expect(page.asked()).toEqual([
    { shoppingType: 6, cityName: "广州市", addItems: [{ itemType: 1, skuId: 90002, ...piece }, ...added] },
  ]);
});

it("sells a fixed bundle whole, and tells a refusal", async () => {
  const page = await openOffer(80023, 12, "加78元配齐洗车套装");
  await page.shows("组合总价：¥ 247.00");
  expect(page.place.querySelector("[role=checkbox]")).toBeNull();
  bend({ path, refuse: refuse("1", "商品库存不足") });
  await page.tap("立即购买");
  expect(await page.told()).toBe("商品库存不足");
  // The main SKU and two presents, though nothing was ticked.
  expect(page.asked()[0].addItems).toHaveLength(3);
});
