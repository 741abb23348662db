/*
 * Runs both purchase pages as a user would, from the shown texts and taps to the requests that go
 * out. `bend` and `hold` change how the service answers, and `watchRequests` records what was
 * sent. The cases follow an order to the cashier, a payment that arrives late, failing offers, the
 * checks before an order and the saving of a plate. Expected prices and ids belong to the demo
 * data, so a change there shows up here.
 */
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { ok, refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { openKeys } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, vi } from "vitest";
import { subCardPlate, yearCardPlate } from "./plates";

type Page = Awaited<ReturnType<typeof drawScene>>;
/**
 * Polls, because the cashier opens after the order's answer and not with the tap.
 */
const cashierOpens = () => vi.waitFor(() => expect(router.shown?.key).toBe("ConfirmPay"));

/**
 * Goes through the picker by brand, series and model. Each text has to be shown before it is
 * tapped, and the last tap must lead back to the purchase page.
 */
async function pickCar(page: Page): Promise<void> {
  for (const step of ["更换", "安澜", "L5", "安澜L5 2025款 1.5T 豪华型"]) {
    await page.shows(step);
    await page.tap(step);
  }
  expect(router.shown?.key).toBe("JoinYearCarPage");
}

// Some cases submit several times in a row, and `commit` asks `checkQuick` first, which could
// swallow a fast second tap.
beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

// The entry is tidied before it is judged, as in `PlateRow`. The year card's rule ignores the
// letter "A" passed here and wants one in the entry; the sub card's rule puts "粤A" in front, so
// "12 34学" is judged as 粤A1234学.
it.each([
  [yearCardPlate, " a12345 ", true],
  [yearCardPlate, "A12345学", true],
  [yearCardPlate, "A1234", false],
  [yearCardPlate, "粤A12345", false],
  [subCardPlate, "12 34学", true],
  [subCardPlate, "12 3 45", false],
  [subCardPlate, "D12345", true],
  [subCardPlate, "DI2345", false],
  [subCardPlate, "12345F", true],
])("plate %#", (rule, typed, valid) => {
  expect(rule.isValid({ province: "粤", letter: "A", entry: rule.tidy(typed) })).toBe(valid);
});

it("orders the picked card for the picked car, once, with the plate as typed", async () => {
  const sent = watchRequests();
  const page = await drawScene("JoinYearCarPage");
  await page.shows("驰岳 X5", "实付款：￥699");
  await pickCar(page);
  await page.shows("安澜 L5", "实付款：￥499");
  await page.tap("davo尊享年卡");
  await page.shows("实付款：￥899");
  await page.tap("设置发票信息");
  await page.shows("电子发票");
  await page.fill({ 请填写邮箱号码: "lina@example.com" });
  await page.tap("保存");
  await page.shows("电子（个人）");
  await page.type("b1234x");
  // The answer is held back so that the second tap falls while the first order is still under way.
  const release = hold({ path: "annualCard/submit" });
  await page.tap("提交订单");
  await page.shows("拼命处理中...");
  await page.tap("提交订单");
  release();
  await cashierOpens();
  const [order, second] = bodiesTo(sent, "annualCard/submit");
  // The plate keeps its lower case, with just the province put in front. The amount is the price
  // of the second card picked, and the sale price is its nominal value.
  expect(order).toMatchObject({
    carSeriesId: 392,
    carModelId: 39203,
    goodsSkuId: 7003921,
    plateNumber: "粤b1234x",
    amount: 899,
    dealAmount: 899,
    salePrice: 1584,
    quantity: 1,
    invoiceType: 1,
    invoiceTitle: "个人",
    invoiceDetail: "商品明细,13800138000,lina@example.com",
  });
  // Two taps, one request.
  expect(second).toBeUndefined();
  // The cashier gets the price as the offer's text, "899.00", where the order's body carries the
  // number 899.
  expect(router.shown?.params).toMatchObject({ order: { fee: "899.00" } });
});

it("a card whose payment arrives late is not offered again, wherever he looks meanwhile", async () => {
  const page = await drawScene("JoinYearCarPage");
  await page.shows("实付款：￥699");
  await page.type("b1234x");
  await page.tap("提交订单");
  await cashierOpens();
  // `Object` turns missing parameters into an empty object, so a failure shows at the call and not
  // at the destructuring.
  const { callBack } = Object(router.shown?.params);
  await settle(() => callBack(true));
  // The payment has been reported, yet the cashier stays on top: `paidLate` waits for the purchase
  // page to be shown.
  expect(openKeys()).toEqual(["JoinYearCarPage", "ConfirmPay"]);
  await settle(() => router.pop());
  // One scene is left, so the purchase page has closed and can't be returned to.
  await vi.waitFor(() => expect(openKeys()).toEqual(["PayResult"]));
});

it("the old car's offers are gone when those of the new one fail", async () => {
  const sent = watchRequests();
  const page = await drawScene("JoinYearCarPage");
  await page.shows("实付款：￥699");
  // Bent after the first offers have arrived, so it is the question for the newly picked car that
  // fails.
  bend({ path: "/cardList", refuse: refuse("9999", "系统繁忙") });
  await pickCar(page);
  await page.shows("系统繁忙", "实付款：--");
  await page.tap("提交订单");
  // Without offers `commit` returns before the checks, and no order leaves the page.
  expect(bodiesTo(sent, "submit")).toEqual([]);
  straighten();
  // Loading again asks for the picked car, not the first one: the price is 499, not 699.
  await page.tap("重新加载");
  await page.shows("实付款：￥499");
});

/**
 * Has a brand and a series but no model, which `HAS_CAR` doesn't accept; the first row below
 * relies on that.
 */
const series = { carBrand: { id: 1, name: "安澜" }, carSerial: { id: 302, name: "L7" }, plateNum: "A12345" };
const again = (car: object) => ({ isBuyAgain: true, car });
// Each row breaks one condition, and the first message that applies is expected. A row with a
// card's name taps the offer that was picked by itself and so takes the pick back. The row with
// model 30101 passes the page's checks, and its message comes from the refused order.
it.each([
  ["JoinYearCarPage", again(series), "", "请选择车辆"],
  ["JoinYearCarPage", again({ ...series, car: { id: 30201 }, plateNum: "" }), "", "请填写车牌号"],
  ["JoinYearCarPage", again({ ...series, car: { id: 30201 }, plateNum: "1" }), "", "请填写正确的车牌号"],
  ["JoinYearCarPage", again({ ...series, car: { id: 30101 } }), "", "该车型不能购买此卡"],
  ["JoinYearCarPage", {}, "davo养车年卡", "请选择年卡"],
  ["JoinSubCardPage", {}, "超值小保养", "请选择保养卡"],
])("%s with %j is not ordered", async (scene, params, tapped, told) => {
  const page = await drawScene(scene, params);
  await page.shows("支持门店");
  if (tapped) await page.tap(tapped);
  await page.tap("提交订单");
  expect(await page.told()).toContain(told);
  // Staying on the same scene shows that no cashier was opened.
  expect(router.shown?.key).toBe(scene);
});

it("a wrong plate is cleared when it is left", async () => {
  const page = await drawScene("JoinYearCarPage");
  await page.shows("支持门店");
  const field = page.place.querySelector("input");
  field?.focus();
  await page.type("123");
  // Leaves the field directly, not through a submit, so `check` tells the mistake and empties the
  // entry.
  await settle(() => field?.blur());
  await page.shows("请输入正确的车牌号");
  await page.told();
  expect(field?.value).toBe("");
});

it("a refused customer closes the year card's page", async () => {
  // The code is text and the message is empty, so `leaveIfRefused` goes on and shows its fallback.
  bend({ path: "custInfo", refuse: refuse("9999", "") });
  const page = await drawScene("JoinYearCarPage");
  await page.shows("加载出错...");
  await page.tap("确定");
  expect(router.shown?.key).toBe("Opener");
});

it("a sub card needs a car", async () => {
  // A successful answer with no cars, not a refusal. No offers are asked for then, and the submit
  // still gets as far as the check for the car.
  bend({ path: "getusercarinfo", refuse: ok({ carinfo: [] }) });
  const page = await drawScene("JoinSubCardPage");
  await page.shows("XXXX XXX", "vu来也");
  await page.tap("提交订单");
  expect(await page.told()).toContain("请选择车辆");
});

it("a sub card's changed plate is saved once", async () => {
  const sent = watchRequests();
  const page = await drawScene("JoinSubCardPage");
  await page.shows("实付款：￥259");
  // The first entry makes up the plate on record, the second is new, and the third repeats it
  // after it was saved.
  for (const entry of ["8K62Q", "D12345", "D12345"]) {
    await page.type(entry);
    await page.tap("提交订单");
    await cashierOpens();
    // Back from the cashier the same page is shown again, with the plate it remembers.
    await settle(() => router.pop());
  }
  expect(bodiesTo(sent, "savecarinfo")).toMatchObject([{ plateNumber: "粤AD12345", carModelId: 30102 }]);
  // No invoice was chosen, so the key must be absent and not merely empty.
  expect(bodiesTo(sent, "submit").at(-1)).not.toHaveProperty("invoiceType");
  expect(bodiesTo(sent, "submit").at(-1)).toMatchObject({
    type: 3,
    salePrice: 259,
    plateNumber: "粤AD12345",
  });
});
