/*
 * Tests the filtering of cities by business, the search and both pickers on one small list of
 * three cities. They differ in what is open: 广州市 has both businesses, 安庆市 only car-life, 桂林市 only
 * new-car, so each filter yields a different set. The service and the location are spied on, and
 * the location is always refused. The pickers are then driven by taps, up to their callbacks and
 * closing.
 */
import { cityRobot } from "@app/services/city/CityRobot";
import type { CityRecord, SupportCityList } from "@app/services/city/cities";
import { searchCities } from "@components/city/CitySearch";
import { STORAGE } from "@globals";
import { events } from "@platform/events";
import { flushInteractions } from "@platform/interactions";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { citiesFor } from "./cityList";
import SelectCity from "./SelectCity";
import SelectCityV2 from "./SelectCityV2";

/**
 * The initials are what is left without the small letters: "GuangZhou" gives "GZ", and its pinyin
 * is "GUANGZHOU". `open` is spread last, so it overrides the defaults.
 */
const city = (id: number, name: string, letters: string, open: Partial<CityRecord> = {}): CityRecord => {
  const firstLetter = letters.replace(/[a-z]/g, "");
  return { id, name, isNewCar: true, isCarLife: true, pinYin: letters.toUpperCase(), firstLetter, ...open };
};
const anqing = city(12101, "安庆市", "AnQing", { isNewCar: false });
const guangzhou = city(27846, "广州市", "GuangZhou");
const guilin = city(30102, "桂林市", "GuiLin", { isCarLife: false });
const list: SupportCityList = {
  citiesGroups: [{ cities: { A: [anqing], G: [guangzhou, guilin] }, hotCity: [guangzhou, anqing] }],
};

beforeEach(() => {
  vi.spyOn(cityRobot, "loadCacheSupportCitys").mockResolvedValue(list);
  vi.spyOn(cityRobot, "produceLocationPromise").mockRejectedValue(new Error("refused"));
});
// Brings the real timers back even when the test that fakes them fails halfway.
afterEach(() => {
  vi.useRealTimers();
});

// Without a type the new-car rule applies, so 安庆市 drops out and its section A goes with it. For
// type 3 an id alone isn't enough: 30102 is allowed, but 桂林市 has no car-life business. Type 3
// without ids finds nothing.
it.each([
  [undefined, undefined, ["广州市"], { G: ["广州市", "桂林市"] }],
  [2, undefined, ["广州市", "安庆市"], { A: ["安庆市"], G: ["广州市"] }],
  [3, [12101, 30102], ["安庆市"], { A: ["安庆市"] }],
  [3, undefined, [], {}],
])("cities of type %s with ids %s", (type, ids, hot, sections) => {
  const found = citiesFor(list, type, ids);
  expect(found.hot.map(({ name }) => name)).toEqual(hot);
  expect(
    Object.fromEntries(found.sections.map(({ key, items }) => [key, items.map(({ name }) => name)])),
  ).toEqual(sections);
});

// The nulls have to be gone before citiesFor filters, as its test reads a field of each city.
it("leaves out what the service has nothing for", () => {
  const sparse = { citiesGroups: [{ cities: { A: null, G: [null, guilin] }, hotCity: null }] };
  expect(citiesFor(sparse as never, 1, undefined)).toEqual({
    hot: [],
    sections: [{ key: "G", items: [guilin] }],
  });
});

// In turn a match by initials, by pinyin and by a part of the name, then a text that fits nothing.
it.each([
  ["gz", ["广州市"]],
  ["gui", ["桂林市"]],
  ["州", ["广州市"]],
  ["g1", []],
])("a search for %s", (text, names) => {
  expect(searchCities(citiesFor(list, 1, undefined).sections, text).map(({ name }) => name)).toEqual(names);
});

it("hands over the picked city and closes; without a list it offers to load again", async () => {
  const callback = vi.fn();
  // Null for the first load only, so 重新加载 gets the real list.
  vi.mocked(cityRobot.loadCacheSupportCitys).mockResolvedValueOnce(null);
  const picker = await drawScreen(<SelectCityV2 cityType={2} callback={callback} />);
  // Lets the location request run, which the picker puts off until it is idle; its refusal must
  // not disturb the list.
  await settle(flushInteractions);
  await picker.tap("重新加载");
  await picker.tap("安庆市");
  expect([callback.mock.calls, picker.closeScene.mock.calls.length]).toEqual([[[anqing]], 1]);
});

it("the older picker takes one pick, and announces it when it is another city", async () => {
  // Only the timeout functions are faked, since the closing delay is all that the test has to
  // skip.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const [callBack, hear] = [vi.fn(), vi.fn()];
  const stop = events.on("YJ_LOCATION_CITY_CHANGED", hear);
  // The storage carries over from the first opening to the second, where 桂林市 is already the
  // current city: the callback runs twice, but the event comes once. The tap on 广州市 falls within
  // the 500 ms and is ignored.
  for (const _opening of [1, 2]) {
    const picker = await drawScreen(<SelectCity city="广州市" callBack={callBack} />);
    await picker.tap("桂林市");
    await picker.tap("广州市");
    await settle(() => vi.advanceTimersByTimeAsync(500));
    expect(picker.closeScene).toHaveBeenCalledOnce();
    await picker.close();
  }
  stop();
  const picked = { id: 30102, name: "桂林市" };
  expect(callBack.mock.calls).toEqual([[picked], [picked]]);
  expect(hear.mock.calls).toEqual([[picked]]);
  expect(await STORAGE.load({ key: "historyCity" })).toEqual([picked, guangzhou, anqing]);
});
