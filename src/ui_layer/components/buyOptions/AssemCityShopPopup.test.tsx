/*
 * Drives the popup for choosing a province, city and store from its owner's side: `drawPopup`
 * draws it and hands it the cities through its ref, and `open` shows it. Requests for stores go to
 * `buycarMerchant`, which some tests hold back or make fail. Most tests then compare what
 * `callback` was told.
 */
import { bend, hold } from "@service/control";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import { AssemCityShopPopup } from "./AssemCityShopPopup";
import { buyTypeAuctionPickUp } from "./BuyType";
import { askForCities } from "./places";

const GUANGZHOU = 27846;

async function drawPopup(props: Partial<AssemCityShopPopup["props"]> = {}) {
  const ref = createRef<AssemCityShopPopup>();
  const callback = vi.fn();
  const popup = () => (
    <AssemCityShopPopup
      ref={ref}
      mid={22}
      brandId={1}
      currentCityId={GUANGZHOU}
      callback={callback}
      {...props}
    />
  );
  const screen = await draw(popup());
  const cities = await askForCities(22, 1);
  await settle(() => ref.current?.resetProvinceAndCityData(cities));
  return {
    ...screen,
    open: () => settle(() => ref.current?.show()),
    ownerRedraws: () => screen.redraw(popup()),
    // Cuts each reported store down to its id, so a report compares as store id, city id, city,
    // province.
    reports: () => callback.mock.calls.map(([shop, ...place]) => [shop?.id, ...place]),
  };
}

it("asks once it is opened, and reports the owner's store, then the first of another province", async () => {
  // Watching starts before the popup is drawn, so that a store request sent while it is still
  // closed would be caught.
  const sent = watchRequests();
  const popup = await drawPopup({ currentShopId: 27846112 });
  expect(sent.filter(({ url }) => url.includes("buycarMerchant"))).toEqual([]);
  await popup.open();
  await popup.shows("400-");
  await popup.tap("广东省");
  await popup.tap("湖南省");
  await popup.shows("长沙市岳麓区");
  expect(popup.reports()).toEqual([
    [27846112, GUANGZHOU, "广州市", "广东省"],
    [25246110, 25246, "长沙市", "湖南省"],
  ]);
});

it("comes back from a city without stores under the owner's city's own name", async () => {
  const popup = await drawPopup();
  await popup.open();
  await popup.shows("400-");
  await popup.tap("广州市");
  await popup.tap("湛江市");
  await popup.shows("暂无可选店铺");
  // Still the one report from opening: a city without stores reports nothing, so the owner keeps
  // Guangzhou and its redraw brings the popup back there.
  expect(popup.reports()).toHaveLength(1);
  await popup.ownerRedraws();
  await popup.shows("400-");
  expect(popup.text()).not.toContain("湛江市");
  expect(popup.reports().at(-1)).toEqual([27846110, GUANGZHOU, "广州市", "广东省"]);
});

it("takes no late answer for a city that was left", async () => {
  // Just the first request is held, the one for Guangzhou; Shenzhen's passes, and the old answer
  // arrives last.
  const release = hold({ path: "buycarMerchant", times: 1 });
  const popup = await drawPopup();
  await popup.open();
  await popup.shows("vu正在努力加载中..");
  await popup.tap("广州市");
  await popup.tap("深圳市");
  await popup.shows("400-");
  await settle(release);
  // Gives the late answer time to be reported, if it were taken, before the reports are read.
  await settle();
  expect(popup.reports()).toEqual([[28153110, 28153, "深圳市", "广东省"]]);
});

it("submits only while a store of the shown city stands there", async () => {
  const onSubmit = vi.fn();
  const popup = await drawPopup({ buytype: buyTypeAuctionPickUp, onSubmit });
  await popup.open();
  await popup.shows("400-");
  // Held only now, after Guangzhou's stores have come, so the first tap on 确认提交 falls while
  // Shenzhen's are awaited.
  const release = hold({ path: "buycarMerchant", times: 1 });
  await popup.tap("广州市");
  await popup.tap("深圳市");
  await popup.tap("确认提交");
  expect(onSubmit).not.toHaveBeenCalled();
  await settle(release);
  await popup.shows("400-");
  await popup.tap("确认提交");
  expect(onSubmit).toHaveBeenCalledOnce();
});

it("reports nothing of a failed load, and asks again", async () => {
  bend({ path: "buycarMerchant", status: 500, times: 2 });
  const popup = await drawPopup();
  await popup.open();
  await popup.shows("加载失败");
  expect(popup.reports()).toEqual([]);
  await popup.tap("点击重试");
  await popup.shows("400-");
});

it("picks the first city's first store unopened, where it is to load at once", async () => {
  const popup = await drawPopup({ loadsAtOnce: true, currentCityId: -1 });
  // The popup is never opened, so the test waits for the report and not for a text.
  await vi.waitFor(() => expect(popup.reports()).toEqual([[27846110, GUANGZHOU, "广州市", "广东省"]]));
});
