/*
 * Runs the booking list and its detail against the demo service, from the taps to the requests and
 * events that follow. The cases cover what each status shows, cancelling with and without a
 * refusal, confirming a service and deleting a finished order. Each test starts signed in and with
 * quick taps allowed, as the tests tap in close succession.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { refuse } from "@service/types";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";

/**
 * Type 2 is `CardOrderType.SERVICE`, so the id has to be that of a service order, not of a
 * booking.
 */
const served = { orderType: 2, id: demoOrderId("cardService") };

beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

// Each row gives the text to tap in the list, what the detail then shows and what it must not
// show.
it.each([
  ["审核中", ["预约单号：YY26530002", "粤A3F57D"], ["取消预约", "服务码", "下单时间"]],
  ["审核拒绝", ["审核详情", "门店设备检修", "重新下单"], ["取消预约"]],
  ["查看服务二维码", ["交易完成", "服务码：", "驰安汽车服务中心（天河店）", "删除订单"], ["确认服务"]],
])("%s opens its detail", async (tapped, shown, absent) => {
  const page = await drawScene("MyCardOrderList");
  await page.shows("待审核", "已取消");
  await page.tap(tapped);
  await page.shows(...shown);
  // The search is narrowed to the detail's scene, because the texts that must be absent may still
  // stand in the list beneath it.
  const detail = page.place.querySelector("[data-scene=MyCardOrderDetail]")?.textContent;
  for (const text of absent) expect(detail).not.toContain(text);
});

// The last value says whether the list still holds a waiting booking: false after a success, true
// after a refusal.
it.each([
  [undefined, "取消成功", false],
  [refuse("9999", "不行"), "取消失败,请联系客服取消", true],
])("cancelling in the detail reaches the list", async (refusal, told, stillWaits) => {
  if (refusal) bend({ path: "annualcarAppoint/cancel", refuse: refusal });
  const page = await drawScene("MyCardOrderList");
  await page.shows("待审核");
  await page.tap("待审核");
  await page.shows("预约单号");
  await page.tap("取消预约");
  await page.shows("行程有变");
  await page.tap("确定");
  await page.shows(told);
  await page.told();
  // The list reloads on its own time after the alert, so the check is repeated until it holds.
  await vi.waitFor(() => expect(page.text().includes("待审核")).toBe(stillWaits));
});

it("the detail is loaded again only after the confirmation has been answered, and so are the cards", async () => {
  const cardsChanged = vi.fn();
  onTestFinished(events.on("UPDATE_YEARCARD", cardsChanged));
  const sent = watchRequests();
  // Holds the answer back until `release`, which makes the state between request and answer
  // visible.
  const release = hold({ path: "updateStatus" });
  const page = await drawScene("MyCardOrderDetail", served);
  await page.shows("服务完成", "davo养车（天河店）");
  await page.tap("确认服务");
  expect(await page.told()).toContain("确认完成服务？");
  // The request is still held, so the button is gone because of `confirmed`, not because of a new
  // status.
  expect(page.text()).not.toContain("确认服务");
  release();
  await page.shows("确认服务成功!", "交易完成");
  expect(cardsChanged).toHaveBeenCalledOnce();
  await page.told();
  // The order now reads 交易完成, which would offer deletion, but the screen that confirmed it offers
  // nothing more.
  expect(page.text()).not.toContain("删除订单");
  // The array has to match in length too, so this also proves that just one confirmation was sent.
  expect(bodiesTo(sent, "updateStatus")).toMatchObject([{ orderId: served.id, operatorId: 62 }]);
});

it("a finished order is deleted, and the order lists hear of it", async () => {
  const heard = vi.fn();
  onTestFinished(events.on("OrderDeviceEventKey", heard));
  const page = await drawScene("MyCardOrderDetail", { orderType: 2, id: demoOrderId("pastCardService") });
  await page.shows("删除订单");
  await page.tap("删除订单");
  await page.tap("删除");
  await page.shows("删除成功");
  // One event was heard, and the detail has closed back to the scene that opened it.
  expect([heard.mock.calls.length, router.shown?.key]).toEqual([1, "Opener"]);
});
