/*
 * Checks which city SelectCityV2Drop shows for each of its two kinds. The first cases vary the age
 * of the last car-life choice and the business of the located city, and compare the label with the
 * cached city. The other test draws a label of each kind side by side, to show that picks and
 * cache changes reach only their own kind.
 */
import { cityRobot } from "@app/services/city/CityRobot";
import type { CityRecord } from "@app/services/city/cities";
import { defaultCityInfo } from "@globals";
import { SettingStorage } from "@network/SettingStorage";
import { clock } from "@platform/clock";
import { router } from "@platform/router/Router";
import { deviceStore } from "@platform/storage/deviceStore";
import { draw, settle } from "@test/draw";
import { beforeEach, expect, it, vi } from "vitest";
import { SelectCityV2Drop } from "./SelectCityV2Drop";

const foshan: CityRecord = { id: 28343, name: "佛山市", isNewCar: true, isCarLife: true };
/**
 * Has the robot report a successful location; the component moves to a city only on an extra_code
 * of 0.
 */
const locate = (city: CityRecord) => {
  const offer = { extra_code: 0, extra_type: 2, extra_ifSupportNewCar: true, extra_ifSupportCarLife: true };
  return vi.spyOn(cityRobot, "location").mockResolvedValue({ ...offer, extra_code: 0, ...city });
};

// Location fails unless a case calls locate. The store is cleared last, so that whatever the two
// cache calls stored doesn't reach the case.
beforeEach(async () => {
  vi.spyOn(cityRobot, "location").mockResolvedValue({ extra_code: -1 });
  await cityRobot.cacheNewCarCity(defaultCityInfo);
  await cityRobot.cacheCarLifeCity(defaultCityInfo);
  await deviceStore.clear();
});

const MINUTE = 60_000;
// The hour is an open limit: 59 minutes is less and keeps the city, while exactly 60 isn't less
// and lets it follow the user.
it.each([
  ["was never chosen", undefined, foshan, "佛山市"],
  ["was chosen 59 minutes ago", 59 * MINUTE, foshan, "广州市"],
  ["was chosen an hour ago", 60 * MINUTE, foshan, "佛山市"],
  [
    "was never chosen, and the new one has no car-life business",
    undefined,
    { ...foshan, isCarLife: false },
    "广州市",
  ],
])("follows the user when the car-life city %s", async (_when, age, located, shown) => {
  if (age) await SettingStorage.set("CARLIFE_CITY_LAST_CACHE_TIMESTAMP", clock.now() - age);
  locate(located);
  const label = await draw(<SelectCityV2Drop cityType={2} />);
  await settle();
  expect([label.text(), (await cityRobot.loadCacheCarLifeCity()).name]).toEqual([shown, shown]);
});

it("takes a picked city, tells its host, and follows changes made elsewhere", async () => {
  router.start([
    ["MainScreen", vi.fn()],
    ["SelectCityV2", vi.fn()],
  ]);
  const hear = vi.fn();
  const carLife = await draw(<SelectCityV2Drop cityType={2} />);
  const newCar = await draw(<SelectCityV2Drop callback={hear} />);
  await newCar.tap("广州市");
  // The scene itself isn't drawn; its callback is taken from the route's parameters.
  const pick = router.shown?.params.callback as (city: CityRecord) => void;
  // Ids are compared, so a copy of the city already shown counts as no change.
  await settle(() => pick({ ...defaultCityInfo }));
  expect(hear).not.toHaveBeenCalled();
  await settle(() => pick(foshan));
  await settle();
  expect([newCar.text(), carLife.text(), hear.mock.calls]).toEqual(["佛山市", "广州市", [[foshan]]]);

  // This change passes through the cache alone, and reaches the label by the event it listens to.
  await settle(() => cityRobot.cacheNewCarCity({ id: 2, name: "北京市" }));
  expect([newCar.text(), carLife.text()]).toEqual(["北京市", "广州市"]);
});
