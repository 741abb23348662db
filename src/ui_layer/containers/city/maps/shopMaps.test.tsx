/*
 * Checks both shop maps against mocked native modules, with the user's position refused
 * throughout. Geocoder answers are played in as events, and `open` records what a navigation app
 * would be given. The cases cover navigation before and after the shop is found, the choice
 * between apps, the picker's round trip and parameters of the wrong type.
 */
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import type { MapAppLaunchOptions } from "@platform/native/shell";
import { currentPosition } from "@platform/position";
import { draw, settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { beforeEach, expect, it, vi } from "vitest";
import BaiduMapNavigator from "./BaiduMapNavigator";
import ShopBaiduMap from "./ShopBaiduMap";

// Vitest lifts this above the imports, so the screens load the mock as well.
vi.mock("@platform/position", () => ({ currentPosition: vi.fn() }));

const shop = { shopName: "davo养车", city: "广州市", address: "天河路208号" };
const open = vi.fn<(options: MapAppLaunchOptions) => void>();
const geocode = vi.fn();
/**
 * Read anew at each call of `installed`, so a test can change it between two presses.
 */
let apps: string[];

beforeEach(() => {
  vi.mocked(currentPosition).mockRejectedValue(new Error("refused"));
  apps = [];
  open.mockClear();
  geocode.mockClear();
  standIn("MapApps", { installed: (answer) => answer(apps), open });
  standIn("BaiduGeocode", { GeoCode: geocode, ReverseGeocode: vi.fn() });
});

it("finds the shop without the user's position, and hands over its address until it has it", async () => {
  const map = await draw(<BaiduMapNavigator {...shop} />);
  expect(geocode).toHaveBeenLastCalledWith("广州市", "天河路208号");
  await map.tap("导航");
  expect(open).toHaveBeenLastCalledWith(expect.objectContaining({ mapName: "", ...shop }));
  // The keys themselves must be missing while the shop isn't found.
  expect(open.mock.lastCall?.[0]).not.toHaveProperty("latitude");

  const place = { latitude: 23.14, longitude: 113.33 };
  await settle(() => events.emit("onGetGeoCodeResult", place));
  // This answer names another shop and has to be ignored: the next press still hands over 23.14
  // and 113.33.
  await settle(() => events.emit("onGetGeoCodeResult", { latitude: 1, longitude: 1, address: "另一家店" }));
  await map.tap("导航");
  expect(open).toHaveBeenLastCalledWith(expect.objectContaining(place));
});

it("asks which of several map apps to open", async () => {
  const map = await draw(<BaiduMapNavigator {...shop} />);
  // One app opens without a question; with two, 导航 only brings up the sheet, and the tap on 乙地图
  // opens it.
  apps = ["甲地图"];
  await map.tap("导航");
  apps = ["甲地图", "乙地图"];
  await map.tap("导航");
  await map.tap("乙地图");
  expect(open.mock.calls.map(([{ mapName }]) => mapName)).toEqual(["甲地图", "乙地图"]);
});

it("chooses the picker's shop and goes back to it; a link may open it with nothing", async () => {
  const choose = vi.fn();
  const rowData = { merchantId: 5, isChoosed: true };
  const map = await drawScreen(<ShopBaiduMap {...shop} rowData={rowData} onPressShop={choose} />);
  await map.tap("取消选择");
  expect([choose.mock.calls, map.closeScene.mock.calls.length]).toEqual([[[rowData]], 1]);
  // Without parameters the distance falls back to 0 and the address to nothing.
  expect((await draw(<ShopBaiduMap />)).text()).toContain("0km  ·  ");
});

it.each([BaiduMapNavigator, ShopBaiduMap])("takes only texts from a link: %o", async (ShopMap) => {
  const odd = { a: 1 };
  const link: object = {
    shopName: odd,
    city: odd,
    address: odd,
    distance: odd,
    shopObj: { address: odd, merchantImage: odd },
  };
  const map = await draw(<ShopMap {...link} />);
  expect(map.text()).toContain("店名");
  expect(map.text()).not.toContain("object");
  // An object in place of a text is dropped: the city becomes empty and the address falls back to
  // the one in the settings.
  expect(geocode).toHaveBeenLastCalledWith("", expect.any(String));
});
