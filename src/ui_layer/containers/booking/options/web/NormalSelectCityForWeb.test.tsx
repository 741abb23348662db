/*
 * Draws the options sheet with the parameters of a web page, taps through it, and checks which
 * scene it would open and with what. The router's push methods are replaced, so the sheet stays in
 * place and each call lands in the shared list that the tests compare. The service's answers are
 * bent or held to bring about sales, refusals and overlapping taps.
 */
import { setUser } from "@globals";
import { router, type SceneRecord } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { offerById } from "@service/data/carSales/offers";
import { colorsOf } from "@service/data/carSales/offersRecords";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, vi } from "vitest";
import type { BuyOptionsWebParams } from "./WebOffer";

const FIXED = { goodsId: "60201", merchantId: "21" };
/**
 * Key and parameters of each scene asked for, in order. It is emptied before each test, so a
 * test's expectations cover its own calls.
 */
let opened: [string, SceneRecord | undefined][] = [];

beforeEach(() => {
  opened = [];
  allowQuickTaps();
  // Vitest runs the returned function after the test, which puts the real router methods back.
  return () => void vi.restoreAllMocks();
});

async function drawOptions(params: BuyOptionsWebParams) {
  const sheet = await drawScene("NormalSelectCityForWeb", params);
  // push returns the new length, which is at least 1, so the comparison gives true and the caller
  // sees a navigation that worked.
  const note = (key: string, params?: SceneRecord) => opened.push([key, params]) > 0;
  vi.spyOn(router, "push").mockImplementation(note);
  // The condition is ignored and the call is recorded as a plain push, so a repeated opening would
  // show up as a second entry.
  vi.spyOn(router, "pushIf").mockImplementation((_may, key, params) => note(key, params));
  return sheet;
}

/**
 * Goes on once a store's details are on the sheet; the bookings below expect that store in their
 * parameters.
 */
async function withStore(params: BuyOptionsWebParams) {
  const sheet = await drawOptions(params);
  await sheet.shows("请选择提车地址");
  await sheet.tap("请选择提车地址");
  await sheet.shows("400-");
  return sheet;
}

it("books the SKU of the chosen colours once, however often the buyer taps", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const sheet = await withStore({ ...FIXED, exteriorColorIndex: "2" });
  await sheet.tap("米驼色");
  const image = expect.stringContaining("cars/black/");
  expect(sheet.place.querySelector("img")?.src).toEqual(image);
  // Holding the coupons keeps the first booking unfinished while the second button is tapped.
  // Without it the first could be over by then, and the test would say nothing about overlapping
  // taps.
  const release = hold({ path: "coupons/id" });
  await sheet.tap("立即预定 ￥999");
  await sheet.tap("去分期");
  await settle(release);
  await vi.waitFor(() => expect(opened).toHaveLength(1));
  // One coupon request shows that the second tap did not start another run. Its skuId must be the
  // one that the order carries below.
  expect(sent.filter(({ url }) => url.includes("coupons/id/60201?mid=21&skuId=16020106"))).toHaveLength(1);
  expect(sent[0]?.url).toMatch(/goods\/id\/60201\?mid=21$/);
  const price = offerById("fixed", 60201)?.price ?? 0;
  const orderData = {
    selectCarColor: "曜石黑",
    selectCarPrColor: "米驼色",
    cityId: 27846,
    addressObj: { id: 27846110 },
    image,
    isLoan: true,
    totalPrice: price,
    orderPrice: 999,
    endPrice: price - 999,
  };
  expect(opened).toMatchObject([["BookOrder", { skuId: 16020106, isFromLoad: true, orderData }]]);
});

it("sends a guest to sign in, and books without coupons when they can't be had", async () => {
  setUser({});
  bend({ path: "coupons/id", status: 500 });
  const sheet = await withStore(FIXED);
  await sheet.tap("立即预定 ￥999");
  // The first tap ends at the sign-in and is not resumed afterwards, so the buyer has to tap
  // again. The failed coupons then arrive as undefined and don't stop the booking.
  await settle(signInDemoUser);
  await sheet.tap("立即预定 ￥999");
  await vi.waitFor(() =>
    expect(opened).toMatchObject([
      ["UserLogin", {}],
      ["BookOrder", { availableCoupons: undefined }],
    ]),
  );
});

it("books a flash sale", async () => {
  signInDemoUser();
  // The balance expected below is 99,000 − 499 = 98,501, and the price shows as 9.90万.
  const goodsSku = { name: "安澜L7", seckillPrice: 99_000, activityDeposit: 499, applyId: 5, goodsSkuId: 7 };
  bend({ path: "seckill/7", data: { activity: { activityId: 3, goodsSku }, brandId: 1 } });
  const sheet = await withStore({ buytype: 9, skuId: 7, merchantId: 21 });
  expect(sheet.text()).toContain("安澜L7价格￥9.90万");
  await sheet.tap("立即抢购 ￥499");
  const orderData = {
    type: 1,
    activityId: 3,
    applyId: 5,
    goodsSkuId: 7,
    endPrice: 98_501,
    selectCarColor: "null",
  };
  expect(opened).toMatchObject([["BookOrder", { brandId: 1, orderData }]]);
});

it("joins a group buy", async () => {
  signInDemoUser();
  const activitySku = { goodsName: "安澜L7", brandId: 1, exterior_color: "远山蓝" };
  // The payment expected below is 135,000 − 500 = 134,500. No pay way is given, so the default
  // index 1 leads to 分期.
  const carData = { actPriceStr: "13.5", actPrice: 135_000, depositPrice: 500, activitySku };
  bend({ path: "groupbuy-mapi/detail", data: carData });
  const sheet = await withStore({ buytype: "10", merchantId: 21 });
  await sheet.tap("支付定金 ￥500");
  const carInfo = { carName: "安澜L7", appearance: "远山蓝", interior: "" };
  const data = {
    carData,
    carInfo,
    cityID: 27846,
    merchantShopId: 27846110,
    buyWay: "分期",
    payment: 134_500,
  };
  expect(opened).toMatchObject([["GroupPurchase", { data }]]);
});

// With no free inquiry left the button names the fee, and the order carries 9.9; with two left the
// same product costs 0.
it.each([
  [0, "获得底价 ￥9.9", 9.9],
  [2, "免费询价", 0],
])("asks for the floor price with %i free inquiries", async (myFreeInquiryChance, button, orderPrice) => {
  signInDemoUser();
  const offer = offerById("floor", 60201);
  const province = [{ id: 1, name: "湖南省", children: [{ id: 25246, name: "长沙市" }] }];
  // The specifications are sent in reverse below, and the chosen colour and its SKU must still
  // belong together.
  const product = { ...(offer && colorsOf(offer)), province, myFreeInquiryChance, firstInquiryPrice: 9.9 };
  bend({
    path: "product/id/60201",
    data: { ...product, specifications: product.specifications?.toReversed() },
  });
  const sheet = await drawOptions({ buytype: 2, productId: 60201, exteriorColorIndex: 1 });
  await sheet.shows("湖南省 长沙市");
  await sheet.tap(button);
  const orderData = { orderPrice, selectCarColor: "珍珠白", cityId: 25246, productId: 60201 };
  expect(opened).toMatchObject([["FloorPriceSubmit", { sku: { id: 26020103 }, orderData }]]);
});

it.each([
  [FIXED, { status: 500 }],
  [{ buytype: 1 }, { status: 500 }],
  [FIXED, { data: { skus: [], fixedPrice: 99_000, deposit: null } }],
])("offers no sample car in place of %j, which %j says can't be had", async (params, answer) => {
  bend({ path: "goods/id", ...answer });
  const sheet = await drawOptions(params);
  await sheet.shows("选择购车信息", "重新加载");
  expect(sheet.text()).not.toContain("立即预定");
});
