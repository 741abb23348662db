/*
 * Checks which city the selector shows and reports when the user is placed in 深圳市: the listed
 * city, the default city if the list lacks it, and the user's own city name under the default id
 * if the request fails.
 */
import { defaultCityInfo, setUserLocation, UserLocation } from "@globals";
import { flushInteractions } from "@platform/interactions";
import { bend } from "@service/control";
import { draw, settle } from "@test/draw";
import { afterEach, expect, it, vi } from "vitest";
import { AgencyCitySelector } from "./AgencyCitySelector";

const before = UserLocation;
// The location is shared module state, so each case puts back what it replaced.
afterEach(() => setUserLocation(before));

const shenzhen = { id: 28153, name: "深圳市" };
it.each([
  ["with dealers there", { data: { cities: { B: null, S: [shenzhen] } } }, shenzhen],
  ["without dealers there", { data: { cities: { B: [{ id: 2, name: "北京市" }] } } }, defaultCityInfo],
  ["while the list can't be had", { status: 500 }, { id: defaultCityInfo.id, name: "深圳市" }],
])("tells its host once where the user is, %s", async (_, answer, { id, name }) => {
  setUserLocation({ ...before, addressDetail: { ...before.addressDetail, city: "深圳市" } });
  bend({ path: "getCityList", ...answer });
  const onLocated = vi.fn();
  const label = await draw(<AgencyCitySelector onLocated={onLocated} />);
  await settle(flushInteractions);
  await vi.waitFor(() => expect(onLocated).toHaveBeenCalled());
  // Lets the new name be drawn, and gives a second call of onLocated time to show up in the count.
  await settle();
  expect([label.text(), onLocated.mock.calls]).toEqual([name, [[id, before.longitude, before.latitude]]]);
});
