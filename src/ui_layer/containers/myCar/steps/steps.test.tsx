/*
 * Drives the picker's year and displacement screens and checks what the caller gets, which
 * requests go out and which rows are offered. The first test depends on the router's stack of
 * scenes, the second on the recorded requests, and the third on replies bent to hold unusable
 * years.
 */
import type { CarPickerSelection } from "@components/myCar/carPicker";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { ok } from "@service/types";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";
import SelectDates from "./SelectDates";
import SelecteMissions from "./SelecteMissions";
import SelectProduceYear from "./SelectProduceYear";

/**
 * Stands for the module of each scene: the router needs just the keys here, as the tested screen
 * is drawn by draw.
 */
const blank = async () => ({ default: () => null });

// The search adds a fourth scene to leave, and both rows must still end on Caller.
it.each([
  [true, ["SelectBrands", "SearchBrands", "SelectEngines", "SelectDates"]],
  [false, ["SelectBrands", "SelectEngines", "SelectDates"]],
])("hands over all that was picked, with the search between: %s", async (fromSearch, steps) => {
  const scenes = ["MainScreen", "Caller", ...steps];
  router.start(scenes.map((key) => [key, blank]));
  for (const key of scenes.slice(1)) router.push(key);
  const selectedCallBack = vi.fn();
  const selectedInfo: CarPickerSelection = {
    fromSearch,
    selectedCallBack,
    car: { id: 301, name: "驰岳X5" },
    engine: { key: "2.0T", value: "2.0T" },
  };
  const { tap } = await draw(<SelectDates selectedInfo={selectedInfo} />);
  await tap("2024款");
  expect(router.shown?.key).toBe("Caller");
  // Comparing the whole list of calls also proves that the callback ran exactly once.
  expect(selectedCallBack.mock.calls).toEqual([
    [{ ...selectedInfo, year: { key: "2024", value: "2024款" } }],
  ]);
});

it("narrows one list by the other's choice, and marks the current one", async () => {
  const sent = watchRequests();
  const callBack = vi.fn();
  // The text 未选择 must not reach the service: the first address below ends in an empty
  // displacement.
  const years = await draw(
    <SelectProduceYear id={301} year={2024} displacement="未选择" callBack={callBack} />,
  );
  // The slash in this id must be sent as %2F, so that the id stays one segment of the path.
  await draw(<SelecteMissions id="../301" year="2024" />);
  expect(years.place.querySelector("[aria-checked=true]")?.textContent).toBe("2024");
  await settle(() => years.tap("2023"));
  expect(callBack).toHaveBeenCalledWith("2023");
  expect(sent.map(({ url }) => url.split("/mycar-mapi/")[1])).toEqual([
    "findYear/carSerialId/301?displacement=",
    "findDisplacement/carSerialId/..%2F301?year=2024",
  ]);
});

// In the first row the entry without a key and the null are dropped, and the key 2024 stands in
// for its missing value. The caption ends in 安装, so the page's text ends in 安装2024. An entry with
// no fields leaves an empty list, while an object in place of a list counts as a failed load.
it.each([
  [[{ key: "2024" }, { value: "2023款" }, null], /安装2024$/],
  [[{}], /暂无车型数据$/],
  [{}, /重新加载$/],
])("offers only years that can be picked: %j", async (years, shown) => {
  bend({ path: "/mycar-mapi/", refuse: ok(years) });
  expect((await draw(<SelectDates />)).text()).toMatch(shown);
});
