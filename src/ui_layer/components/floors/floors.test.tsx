/*
 * Tests floors from the sent record to the drawn row: `readFloors` prepares the records and
 * `FloorRow` draws each of them in a shared store. The tests cover incomplete records, a view that
 * throws, the numbering of floors, the flash sale's clock and what a tap reports. Reports are
 * caught by spies, so `codes` holds just what the floors sent during a test.
 */
import { AdsenseStatistics } from "@app/services/statistics/AdsenseStatistics";
import { HelperUtils } from "@globals";
import { clock } from "@platform/clock";
import { createAppStore } from "@store/createAppStore";
import { draw } from "@test/draw";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { type CmsFloor, readFloors, type SentFloors } from "./CmsPage";
import { FloorRegistry } from "./FloorRegistry";
import { FloorRow } from "./FloorRow";

const show = (sent: SentFloors) =>
  draw(
    <Provider store={createAppStore({})}>
      {readFloors(sent).map((floor: CmsFloor, place) => (
        <FloorRow key={place} floor={floor} pageId={1003} isCache={false} isDrawn hasCar={false} />
      ))}
    </Provider>,
  );

/**
 * Some floors show `name` and others `text`, so both hold the same word; as the id it also turns
 * up in the reported codes.
 */
const item = (name: string, more: object = {}) => ({ id: name, renderData: { name, text: name }, ...more });

it("draws every floor type whatever is missing from its record", async () => {
  const broken = [
    {},
    undefined,
    { renderData: undefined },
    { renderData: { price: "面议", discountPrice: {}, inventory: {} } },
  ] as never;
  // Only watches, without replacing: React logs a view's error here even when a boundary catches
  // it, so a floor that broke unseen still fails the test.
  const fault = vi.spyOn(console, "error");
  const names = Object.keys(FloorRegistry);
  // Every type comes twice, with broken items and without `data`. The sound floor at the end shows
  // that drawing got past them all.
  const view = await show([
    ...names.flatMap((name) => [{ name, data: broken }, { name }]),
    undefined,
    { name: "C_UNKNOWN", data: broken },
    { name: "C_TOPLINE_LIST", data: [item("最后一条")] },
  ]);
  expect(view.text()).toContain("最后一条");
  expect(view.text()).not.toMatch(/NaN|undefined|null|面议/);
  expect(fault).not.toHaveBeenCalled();
});

it("leaves the other floors standing when a view breaks on its record", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // React can't draw a plain object as text, so the first floor throws while it renders.
  const view = await show([
    { name: "C_MENU_LIST", data: [{ renderData: { text: {} } }] } as never,
    { name: "C_MENU_LIST", data: [item("洗车")] },
  ]);
  expect(view.text()).toBe("洗车");
});

it("keeps goods that lead nowhere", async () => {
  const { shows } = await show([
    { name: "C_2_ITEM_LIST", data: [item("座垫"), item("香水", { link: null })] },
  ]);
  await shows("座垫", "香水");
});

it("numbers floors by those with items", () => {
  // All items of a floor share its number. The empty floor uses none up, an unknown name still
  // counts, and floors read later go on from those passed in, here with 3.
  const floors = readFloors([{ data: [{}, {}] }, { data: [] }, { name: "C_UNKNOWN", data: [{}] }]);
  const further = readFloors([{ data: [{}] }], floors);
  expect([...floors, ...further].map(({ data }) => data.map(({ floor }) => floor))).toEqual([
    [1, 1],
    [],
    [2],
    [3],
  ]);
});

it("counts a flash sale down from when its page arrived, however late the floor is drawn", async () => {
  const arrived = Date.now();
  const sale = { name: "C_SECKILL_LIST", data: [{}], timeSource: 3_600_500 };
  const [floor] = readFloors([sale]);
  if (!floor) throw new Error("no floor");
  // Only now does the clock move on, after `readFloors` has noted the arrival; a count started at
  // drawing would show a full hour.
  vi.spyOn(clock, "now").mockReturnValue(arrived + 60_000);
  const view = await draw(<FloorRow floor={floor} pageId={1001} isCache={false} isDrawn hasCar={false} />);
  expect(view.text()).toContain("00时59分00秒");
});

let codes: unknown[];
// Runs before the tests further up as well, as hooks hold for the whole file.
beforeEach(() => {
  codes = [];
  vi.spyOn(HelperUtils, "uploadAction").mockImplementation((code) => codes.push(code));
});

const five = ["大", "二", "三", "四", "五"].map((name) => item(name));

// Places count from 1, so "二" is mostly 2; it is 1 where the large first picture isn't counted.
// "查看更多" takes the link of the last item, "五", but reports place 4.
it.each([
  ["C_3_1_2", "二", 2],
  ["C_1_LIST__1", "二", 2],
  ["C_1_LIST__2", "二", 2],
  ["C_1_LIST__2", "查看更多", 4],
  ["C_1_LIST__3", "二", 1],
  ["C_9_1_8", "二", 1],
  ["C_5_1_4", "二", 2],
  ["C_SECKILL_LIST", "三", 3],
  ["C_SCROLL_1", "二", 2],
])("%s reports a tap on %s as place %i", async (name, tapped, place) => {
  const told = vi.spyOn(AdsenseStatistics, "action").mockImplementation(() => {});
  const view = await show([{ id: 57, name, data: five }]);
  await view.tap(tapped);
  // Page, number of the floor on it, place. The code below has the floor's own id, 57, and the
  // item's id instead.
  expect(codes).toEqual([`1003_1_${place}`]);
  const id = tapped === "查看更多" ? "五" : tapped;
  expect(told).toHaveBeenCalledWith(
    expect.objectContaining({ adsenseCode: `1003_57_${id}`, adsenseName: `1003_${name}` }),
  );
});
