/*
 * Tests the list of a brand's dealers and its city picker against a simulated service. They cover
 * the first request, the order and district filters, answers that arrive too late, a change of
 * city, and failures with a retry. Order and scores are read from the visible text, while the
 * number and form of requests come from the recording. The user's location is global, so it is put
 * back after each test.
 */
import { setUserLocation, UserLocation } from "@globals";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { allowQuickTaps } from "@test/taps";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

// Differs from both the held position and the default one used below, so the coordinates in a
// request tell which source they came from.
vi.mock("@platform/position", () => ({ currentPosition: async () => ({ longitude: 114, latitude: 22.5 }) }));

/**
 * Taken when the module loads, before a test can replace the location.
 */
const before = UserLocation;
beforeEach(() => void allowQuickTaps());
afterEach(() => setUserLocation(before));

const LIST = "merchantApi/list";
const openList = () => drawScene("AgencyListContainer", { index: 1, brandId: 1 });
/**
 * Turns the pattern's first group into numbers, so "<1.2km" gives 1.2.
 */
const figures = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, one]) => Number(one));

// 深圳市 is among the dealer cities, so the held position and its region are sent. 拉萨市 is not: city
// and coordinates both fall back to the default, although a position is held.
it.each([
  ["深圳市", "lng=114.1&lat=22.6&regionId=28153"],
  ["拉萨市", "lng=113.2759952545166&lat=23.117055306224895&regionId=27846"],
])("begins for a buyer in %s with the position held", async (city, query) => {
  setUserLocation({
    ...before,
    longitude: 114.1,
    latitude: 22.6,
    addressDetail: { ...before.addressDetail, city },
  });
  const sent = watchRequests();
  await (await openList()).shows("km");
  const queries = sent.filter(({ url }) => url.includes(LIST)).map(({ url }) => url.split("?")[1]);
  // The whole list is compared, which also shows that opening the screen asks for dealers once.
  expect(queries).toEqual([`brandId=1&${query}&sort=distance`]);
});

it("orders by distance or score and narrows to a district; a late answer doesn't come back", async () => {
  const list = await openList();
  await list.shows("km");
  const distances = figures(list.text(), /<([\d.]+)km/g);
  // `toSorted` returns a copy, so the distances are compared with their own sorted order and not
  // with themselves.
  expect(distances).toEqual(distances.toSorted((one, other) => one - other));

  await list.tap("距离最近");
  await list.tap("评价最高");
  await list.shows("km");
  expect(figures(list.text(), /([\d.]+)分/g)).toEqual([4.8, 4.7, 4.4, 4.3, 4.2]);

  // Holds the request for 番禺区. The second tap on that name opens the panel again, as the name is
  // now the filter's label, and 白云区 is picked while the first answer is outstanding.
  const release = hold({ path: LIST, times: 1 });
  await list.tap("不限区域");
  await list.tap("番禺区");
  await list.tap("番禺区");
  await list.tap("白云区");
  await list.shows("安澜白云店");
  await settle(release);
  expect(list.text().match(/安澜..店/g)).toEqual(["安澜白云店"]);
});

it("starts anew in a picked city, whose districts are asked for once", async () => {
  const sent = watchRequests();
  const list = await openList();
  await list.shows("km");
  // The order is changed first, so that "距离最近" showing up after the pick proves that the filter
  // was reset.
  await list.tap("距离最近");
  await list.tap("评价最高");
  await list.tap("广州市");
  await list.shows("热门城市");
  await list.type("shenzh");
  await list.tap("深圳市");
  await list.shows("不限区域距离最近", "安澜南山店");
  await list.tap("不限区域");
  await list.tap("南山区");
  await list.shows("km");
  // One request although the panel was opened and a district picked: neither of these may load the
  // districts again.
  expect(sent.filter(({ url }) => url.endsWith("getCityChildren?cityId=28153"))).toHaveLength(1);

  await list.tap("券");
  expect(router.shown?.params).toMatchObject({
    agencyInfo: { id: 28153112, brandId: 1 },
    cityName: "深圳市",
  });
});

// The screen waits for the cities and then for the dealers. A failure of either must show the same
// message and retry.
it.each(["getCityList", LIST])("tells when %s fails, and asks again on a tap", async (path) => {
  bend({ path, refuse: refuse("9999", "系统繁忙") });
  const list = await openList();
  await list.shows("系统繁忙");
  straighten();
  await list.tap("重新加载");
  await list.shows("安澜白云店");
});

it("the picker shows the other cities of an answer without hot ones", async () => {
  // The answer has one lettered group and no hot cities, so the picker must cope without that
  // part.
  bend({ path: "getCityList", data: { cities: { F: [{ id: 28343, name: "佛山市" }] } } });
  await (await drawScene("AgencySelectCity", { cityName: "广州市" })).shows("当前定位：广州市", "佛山市");
});
