/*
 * Checks how `CityRobot` turns a device position into the user's two cities, with position and
 * geocoder replaced and the support list requested through `HttpClient`. Each test gets an empty
 * device store and a new robot, while `heard` records the city events in the order they are
 * emitted. The chosen cities and the support list live in the `cities` module, outside the robot,
 * so a new robot alone does not reset them. The Guangzhou group therefore sets both cities again
 * before each of its tests.
 */
import { currentCityName, defaultCityInfo, UserLocation } from "@globals";
import { SettingStorage } from "@network/SettingStorage";
import { type EventName, events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import type { ReverseGeocodeAnswer } from "@platform/native/shell";
import { currentPosition } from "@platform/position";
import { deviceStore } from "@platform/storage/deviceStore";
import { bend, hold } from "@service/control";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { CityRobot } from "./CityRobot";
import { carLifeCityInfo, findSupportCityFromSupportList, newCarCityInfo, setSupportCityes } from "./cities";

// Vitest hoists this call above the imports, so `CityRobot` gets the mocked `currentPosition` as
// well.
vi.mock("@platform/position", () => ({ currentPosition: vi.fn() }));

const SUPPORT = "merchantApi/supportCity";
/**
 * The order matters: the Guangzhou group takes these names apart by position.
 */
const CITY_EVENTS = [
  "EVENT_MANUAL_NEWCAR_CITY_CHANGED",
  "EVENT_REFRESH_NEWCAR_DROP",
  "EVENT_MANUAL_CARLIFE_CITY_CHANGED",
  "EVENT_REFRESH_CARLIFE_DROP",
  "EVENT_LOCATION_NEWCITY_FOUND",
] as const satisfies EventName[];

const heard: string[] = [];
let robot: CityRobot;

const placeIn = (city: string): ReverseGeocodeAnswer => ({
  code: 0,
  address: city,
  latitude: 22.5,
  longitude: 114.1,
  addressDetail: { province: "", city, district: "", streetName: "", streetNumber: "" },
});
/**
 * The answer is emitted inside the `ReverseGeocode` call itself, so a waiting robot has its place
 * without any delay.
 */
const geocoderAnswers = (place: ReverseGeocodeAnswer) =>
  standIn("BaiduGeocode", { ReverseGeocode: () => events.emit("onGetReverseGeoCodeResult", place) });
/**
 * Imported bindings are live, so each call reads the cities as they are at that moment: new-car
 * first, car-life second.
 */
const chosen = () => [newCarCityInfo?.name, carLifeCityInfo?.name];

beforeEach(async () => {
  await deviceStore.clear();
  vi.mocked(currentPosition).mockResolvedValue({ latitude: 22.5, longitude: 114.1 });
  robot = new CityRobot();
  // `start` would also load the cities and request the support list; the tests need only the
  // listener.
  robot.addLocationListener();
  for (const name of CITY_EVENTS) events.on(name, () => heard.push(name));
  heard.length = 0;
});
afterEach(() => {
  // Drops the robot's own listener too. Left in place, the recorders would add up and log each
  // event once more per test.
  events.removeAll();
  vi.useRealTimers();
});

it("starts with the stored cities, but for one that was chosen while they were read", async () => {
  const [shenzhen, foshan] = [
    { id: 28153, name: "深圳市" },
    { id: 28343, name: "佛山市" },
  ];
  await SettingStorage.set("NEWCAR_CITY_INFO", shenzhen);
  await SettingStorage.set("CARLIFE_CITY_INFO", shenzhen);
  // Both reads are started but not awaited. `cacheCarLifeCity` then holds 佛山市 at once, and
  // `loadCity` looks at the held city again after its read, so the stored 深圳市 loses for car life
  // and wins for new cars.
  const loading = [robot.loadCacheNewCarCity(), robot.loadCacheCarLifeCity()];
  await robot.cacheCarLifeCity(foshan);
  expect(await Promise.all(loading)).toEqual([shenzhen, foshan]);
  expect(chosen()).toEqual(["深圳市", "佛山市"]);
});

describe("a user in Guangzhou", () => {
  const GZ = defaultCityInfo.name;
  const [newCar, newCarLabel, carLife, carLifeLabel, offer] = CITY_EVENTS;

  beforeEach(async () => {
    // This must be `defaultCityInfo` itself: `compare` recognises a city nobody has chosen by
    // identity, not by name.
    await robot.cacheNewCarCity(defaultCityInfo);
    await robot.cacheCarLifeCity(defaultCityInfo);
    // Setting the two cities has just emitted change events of its own.
    heard.length = 0;
  });

  // 深圳市 has both kinds of business open, 开封市 only new cars. The other two rows change nothing, one
  // because the user is already there, the other because no business is open. The `events` of a
  // row hides the imported emitter inside the callback.
  it.each([
    { located: "深圳市", now: ["深圳市", "深圳市"], events: [newCar, newCarLabel, carLife, carLifeLabel] },
    { located: "开封市", now: ["开封市", GZ], events: [newCar, newCarLabel] },
    { located: GZ, now: [GZ, GZ], events: [] },
    { located: "东京都", now: [GZ, GZ], events: [] },
  ])("is taken to $located on the first launch without a question", async ({ located, now, events }) => {
    geocoderAnswers(placeIn(located));
    expect(await robot.location(1)).toEqual({ extra_code: -1 });
    expect([chosen(), heard]).toEqual([now, events]);
    // The launch is marked even when no city has changed.
    expect(await SettingStorage.get("ALREADY_LAUNCH_APP")).toBe(true);
  });

  it("keeps a city that was chosen before the first launch could tell the place", async () => {
    geocoderAnswers(placeIn("深圳市"));
    // `location` waits for the list as well as the place, so `compare` reads the current cities
    // only after `release`. By then 佛山市 is no longer the default and stays, while the untouched
    // car-life city moves to 深圳市.
    const release = hold({ path: SUPPORT });
    const run = robot.location(1);
    await robot.cacheNewCarCity({ id: 28343, name: "佛山市" });
    release();
    await run;
    expect(chosen()).toEqual(["佛山市", "深圳市"]);
  });

  it.each([
    { located: "深圳市", offered: [true, true] },
    { located: "安庆市", offered: [false, true] },
    { located: GZ, offered: undefined },
  ])("is later asked about $located", async ({ located, offered }) => {
    // With the mark set, a new place is only offered: both cities stay, and the offer is the one
    // event heard.
    await SettingStorage.set("ALREADY_LAUNCH_APP", true);
    geocoderAnswers(placeIn(located));
    const [extra_ifSupportNewCar, extra_ifSupportCarLife] = offered ?? [];
    expect(await robot.location(2)).toMatchObject(
      offered
        ? { extra_code: 0, extra_type: 2, extra_ifSupportNewCar, extra_ifSupportCarLife, name: located }
        : { extra_code: -1 },
    );
    expect([chosen(), heard]).toEqual([[GZ, GZ], offered ? [offer] : []]);
  });

  // A silent change needs a list fetched in the same run. With an older or later one `compare`
  // falls through to the offer, even on a first launch.
  it("is asked on the first launch too when the city list came late, and not without one", async () => {
    geocoderAnswers(placeIn("深圳市"));
    bend({ path: SUPPORT, status: 500, times: 2 });
    expect(await robot.location(1)).toMatchObject({ extra_code: 0, name: "深圳市" });

    setSupportCityes(null);
    // Removes the stored list and also the launch mark that the call above has set, so the next
    // call counts as a first launch again.
    await deviceStore.clear();
    bend({ path: SUPPORT, status: 500 });
    expect(await robot.location(1)).toEqual({ extra_code: -1 });
    expect(chosen()).toEqual([GZ, GZ]);
  });

  it("keeps everything, the first launch included, while nobody can tell the place", async () => {
    vi.mocked(currentPosition).mockRejectedValueOnce(new Error("refused"));
    expect(await robot.location(1)).toEqual({ extra_code: -1 });

    vi.useFakeTimers();
    // Without a `ReverseGeocode` method the request goes nowhere, and only the robot's 15-second
    // limit ends the wait.
    standIn("BaiduGeocode", {});
    const run = robot.location(1);
    // The limit starts once the position is known. The async variant lets that promise settle
    // before time moves on.
    await vi.advanceTimersByTimeAsync(15_000);
    expect(await run).toEqual({ extra_code: -1 });
    expect([chosen(), heard]).toEqual([[GZ, GZ], []]);
    // Both runs failed before `compare`, so the next one still counts as the first launch.
    expect(await SettingStorage.get("ALREADY_LAUNCH_APP")).toBeNull();
  });

  it("stays in Guangzhou by name when a simulated phone reports its own city", async () => {
    geocoderAnswers(placeIn("San Francisco"));
    await robot.location(1);
    expect([currentCityName, UserLocation.addressDetail.city]).toEqual([GZ, "San Francisco"]);
  });

  it("answers all who wait for the place with one answer", async () => {
    standIn("BaiduGeocode", {});
    // Each call joins the waiting set synchronously, so the answer emitted on the next line
    // reaches both.
    const asked = [robot.produceLocationPromise(), robot.produceLocationPromise()];
    events.emit("onGetReverseGeoCodeResult", placeIn("深圳市"));
    expect(await Promise.all(asked)).toEqual([placeIn("深圳市"), placeIn("深圳市")]);
  });

  it("announces no change that could not be stored", async () => {
    vi.spyOn(deviceStore, "set").mockRejectedValue(new Error("full"));
    expect(await robot.cacheNewCarCity({ id: 28153, name: "深圳市" })).toBe(false);
    // The city is held before it is stored, so it counts as chosen in memory although no event
    // follows.
    expect([chosen(), heard]).toEqual([["深圳市", GZ], []]);
  });
});

// Ids 1 and 2 share section J and id 3 is in L: J comes first, and its later entry, 2, wins.
it("finds a city in the first section that has it, and there the later one", () => {
  const city = (id: number) => ({ id, name: "吉林市" });
  const cities = { J: [city(1), city(2)], L: [city(3)] };
  expect(findSupportCityFromSupportList("吉林市", { citiesGroups: [{ cities }] })).toEqual(city(2));
});
