/*
 * Drives the older choice page with a demo product and preset indexes, and checks what it
 * announces, which missing choice it asks for and what it hands to the submit scene. `open`
 * spreads `indexes` last, so a case can override one choice while the others stay made.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { offerById } from "@service/data/carSales/offers";
import { productOf } from "@service/data/carSales/products";
import { drawInquiryScene } from "@test/features/inquiring";
import { signInDemoUser } from "@test/signIn";
import { expect, it, onTestFinished } from "vitest";

const offer = offerById("floor", 60201);
const product = offer && productOf(offer);
/**
 * Nine cities are one more than the eight shown while folded, so the last, at index 8, appears
 * only after unfolding.
 */
const cities = [..."甲乙丙丁戊己庚辛壬"].map((name, id) => ({ id, name: `${name}市` }));

const open = (indexes = {}, more = {}) =>
  drawInquiryScene("FloorDetailSelectCity", {
    carData: { ...product, cities, firstInquiryPrice: 200, ...more },
    productId: 7,
    selectCityIndex: 0,
    selectAddressIndex: 3,
    selectPayIndex: 0,
    selectCarColorIndex: 0,
    selectCarPrColorIndex: 0,
    ...indexes,
  });

it("announces each choice and hands them all to the form", async () => {
  signInDemoUser();
  const heard: unknown[] = [];
  onTestFinished(events.on("selectFloorPriceCar", ({ type, selectType }) => heard.push([type, selectType])));
  const { tap, text, clicks } = await open({}, { myFreeInquiryChance: 2 });
  expect(text()).not.toContain("壬市");
  for (const choice of ["显示所有城市", "壬市", "米驼色", "分期", "免费询价"]) await tap(choice);
  expect(heard).toEqual([
    ["city", 8],
    ["carPro", 1],
    ["address", 3],
    ["pay", 1],
  ]);
  // Choosing a city has folded the list again.
  expect(text()).toContain("显示所有城市");
  expect(clicks()).toEqual([29]);
  expect(router.shown?.params).toMatchObject({
    sku: { id: 26020102 },
    orderData: {
      city: "壬市",
      cityId: 8,
      selectCarPrColor: "米驼色",
      buyTpye: 1,
      orderPrice: 0,
      productId: 7,
    },
  });
});

// An index of 100 marks a choice as missing. The first row lacks two, and only the city is told
// because it comes first in the page's order.
it.each([
  [{ selectCityIndex: 100, selectPayIndex: 100 }, "请选择提车城市"],
  [{ selectAddressIndex: 100 }, "请选择4S店地址"],
  [{ selectCarPrColorIndex: 100 }, "请选择内饰颜色"],
  [{ selectPayIndex: 100 }, "请选择支付方式"],
])("with %j asks: %s", async (indexes, message) => {
  const { tap, told } = await open(indexes);
  await tap("获取底价￥200");
  expect(await told()).toBe(message);
});

it("tells of a pair without stock from the first change on, and sends a guest to sign in", async () => {
  const { tap, text, shows } = await open({}, { skus: [] });
  // Stock is checked after a change, so opening the page without SKUs tells nothing yet.
  expect(text()).not.toContain("暂无库存");
  await tap("乙市");
  await shows("暂无库存, 请选择其他颜色");
  await tap("获取底价￥200");
  expect(router.shown?.key).toBe("UserLogin");
});
