/*
 * Drives the shop page through taps on a drawn screen, against a service whose answers a test can
 * hold, bend or fail. The tests follow a region from the user's own place through later picks, the
 * reload after a failure, and what reaches the map and the callback. They share one callback and
 * one clock: the calls are cleared before each test, while the time runs on.
 */
import type { ServiceShopRecord } from "@app/services/city/shops";
import { clock } from "@platform/clock";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { beforeEach, expect, it, vi } from "vitest";
import type { ShopBaiduMapParams } from "../maps/ShopBaiduMap";
import SelectCityShopPage from "./SelectCityShopPage";

const SHOPS = "findComplianceMerchants";
const callback = vi.fn();
let now = 0;
beforeEach(() => {
  callback.mockClear();
  // Each tap comes a second after the one before.
  vi.spyOn(clock, "now").mockImplementation(() => (now += 1000));
});

/**
 * Waits for the first load to end, so a test starts with the shops or the failure on screen.
 */
async function open() {
  const page = await drawScreen(<SelectCityShopPage goodsGoodsId={7} callback={callback} />);
  await settle();
  const tabs = () => [...page.place.querySelectorAll("[role=tab]")].map((tab) => tab.textContent);
  // Each row shows the map label once, and n labels split the text into n + 1 pieces: 17 pieces
  // mean 16 rows.
  const rows = () => page.text().split("查看地理位置").length - 1;
  const pick = async (tab: string, entry: string) => {
    await page.tap(tab);
    await page.tap(entry);
  };
  return { ...page, tabs, rows, pick };
}

it("starts where the user is, and a picked province goes on with its first city", async () => {
  const sent = watchRequests();
  const page = await open();
  expect([page.tabs(), page.rows()]).toEqual([["广东省", "广州市", "所有区域"], 16]);
  await page.pick("广州市", "佛山市");
  await settle();
  await page.pick("所有区域", "南海区");
  await settle();
  expect([page.tabs(), page.rows()]).toEqual([["广东省", "佛山市", "南海区"], 2]);
  // Only the province is named here, so the page takes the first city of the answer and puts the
  // county back to the whole city, whose id is empty.
  await page.pick("广东省", "四川省");
  await settle();
  expect(page.tabs()).toEqual(["四川省", "成都市", "所有区域"]);
  const query = new URL(sent.findLast(({ url }) => url.includes(SHOPS))?.url ?? "").searchParams;
  expect(Object.fromEntries(query)).toMatchObject({ goodsGoodsId: "7", cityId: "32385", countyId: "" });
});

it("shows the last picked region, whichever answer comes last", async () => {
  const page = await open();
  // The request that follows the first pick is held until the second pick is made, so the older
  // answer comes late and must not win.
  const release = hold({ path: "province/", times: 1 });
  await page.pick("广东省", "四川省");
  await page.pick("四川省", "浙江省");
  await settle(release);
  expect(page.tabs()).toEqual(["浙江省", "杭州市", "所有区域"]);
});

it.each(["getAllProvinces", "getCounties", SHOPS])("offers to repeat a failed %s", async (step) => {
  bend({ path: step, status: 500, times: 2 });
  const page = await open();
  await page.shows("加载失败");
  await page.tap("重新加载");
  await settle();
  expect(page.rows()).toBe(16);
});

it("shows what is known of a shop", async () => {
  // The map's address is joined from four parts, and join turns null into nothing, so the city
  // alone remains.
  const unknown = { distance: null, address: null, provinceValue: null, countyValue: null, mobile: null };
  bend({ path: SHOPS, data: [{ merchantId: 1, merchantName: "davo养车", ...unknown, cityValue: "广州市" }] });
  const page = await open();
  expect(page.text()).toContain("davo养车选择门店查看地理位置");
  router.start([
    ["MainScreen", vi.fn()],
    ["ShopBaiduMap", vi.fn()],
  ]);
  await page.tap("查看地理位置");
  expect(router.shown?.params.address).toBe("广州市");
});

it("hands back the one chosen shop, also one chosen on its map, or none", async () => {
  router.start([
    ["MainScreen", vi.fn()],
    ["ShopBaiduMap", vi.fn()],
  ]);
  const page = await open();
  const leave = async () => {
    await page.tap("返回");
    return callback.mock.lastCall?.[0] as Partial<ServiceShopRecord>;
  };
  expect(await leave()).toEqual({});
  await page.tap("选择门店");
  const chosen = await leave();
  expect(chosen).toMatchObject({ isChoosed: true });

  await page.tap("查看地理位置");
  const map = router.shown?.params as ShopBaiduMapParams;
  expect(map.address).toBe(`广东省广州市${map.rowData?.countyValue}${map.shopObj?.address}`);
  // Whichever shop this id names, the one chosen before loses its mark. The next press therefore
  // chooses the map's shop instead of taking the choice back.
  await settle(() => map.onPressShop?.({ merchantId: "27846110" }));
  await settle(() => map.onPressShop?.(map.rowData ?? {}));
  expect((await leave()).merchantId).toBe(map.rowData?.merchantId);
  await page.tap("取消选择");
  expect(await leave()).toEqual({});
});

it("asks for no goods when a link gives no id", async () => {
  const sent = watchRequests();
  const link: object = { goodsGoodsId: { a: 1 } };
  await drawScreen(<SelectCityShopPage {...link} />);
  // The shops are asked for last, after the regions. The "&" makes sure that the whole value is 0.
  await vi.waitFor(() => expect(sent.at(-1)?.url).toContain("goodsGoodsId=0&"));
});

it.each(["getAllProvinces", "getCounties", SHOPS])(
  "doesn't take a record for the list of %s",
  async (step) => {
    bend({ path: step, data: {} });
    await (await open()).shows("加载失败");
  },
);
