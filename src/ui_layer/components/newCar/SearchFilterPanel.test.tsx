/*
 * Checks the filter panel from outside, through taps, drags and the calls it makes, and the price
 * scale by itself. The cases share one set of sections, in which only the brand has a `name` on
 * its option.
 */
import { draw, settle } from "@test/draw";
import { expect, it, vi } from "vitest";
import { priceTrack } from "./priceTrack";
import { SearchFilterPanel } from "./SearchFilterPanel";

const SECTIONS = [
  { id: "brandId", name: "品牌", data: [{ id: 3, name: "驰岳" }] },
  { id: "levelIds", name: "级别", data: [{ id: 8, value: "跑车" }] },
  { id: "seats", name: "座位", data: [{ id: 7, value: "七座" }] },
];

// The scale is steeper above 40: the 350 pixels from 400 to 750 add 18, while the 149 from 751 to
// 900 add 33. From 1019 on it reads "100+", well before the end at 1121.
it("reads prices off the track", () => {
  const { priceAt, start, end } = priceTrack(1242);
  expect([start, end]).toEqual([49, 1121]);
  expect([50, 400, 750, 751, 900, 1018, 1019].map(priceAt)).toEqual([2, 21, 39, 40, 73, 99, "100+"]);
});

it("writes a pair for every section, and a second tap clears a choice", async () => {
  const commit = vi.fn();
  const panel = await draw(
    <SearchFilterPanel type="sousuo" searchFiltrateData={SECTIONS} commitSelectStr={commit} />,
  );
  // The second tap on 跑车 clears it, so the first confirmation names the brand. The next ends on
  // 七座, which has no `name`, hence undefined; after the reset nothing is chosen, hence "".
  for (const text of ["驰岳", "跑车", "跑车", "确定", "七座", "确定", "重置", "确定"]) await panel.tap(text);
  expect(commit.mock.calls).toEqual([
    ["&brandIds=3&levelIds=&seats=", "驰岳"],
    ["&brandIds=3&levelIds=&seats=7", undefined],
    ["&brandIds=&levelIds=&seats=", ""],
  ]);
});

it("in the car finder it hides the brands, and its knobs can't pass each other", async () => {
  const prices = vi.fn();
  const panel = await draw(
    <SearchFilterPanel
      type="select"
      showType
      searchFiltrateData={SECTIONS}
      callBack={prices}
      commitSelectStr={() => {}}
    />,
  );
  // Looked up afresh each time, because a reset replaces the slider and its elements.
  const knobs = () => [...panel.place.querySelectorAll<HTMLElement>("[role=slider]")];
  const drag = (knob: number, clientX: number) =>
    settle(() => {
      for (const type of ["pointerdown", "pointermove", "pointerup"])
        knobs()[knob]?.dispatchEvent(new PointerEvent(type, { clientX, bubbles: true }));
    });
  expect(panel.text()).not.toContain("驰岳");

  // The high knob comes down first. Then 199 is too close to it and is refused, which is why three
  // drags and a reset yield only three calls.
  await drag(1, 200);
  await drag(0, 199);
  await drag(0, 100);
  const [low, high] = knobs().map(({ textContent }) => Number(textContent));
  expect(low).toBeLessThan(high ?? 0);
  await panel.tap("重置");
  expect(prices.mock.calls).toEqual([
    [0, high],
    [low, high],
    [5, 100],
  ]);
  expect(knobs().map(({ textContent }) => textContent)).toEqual(["0", "100+"]);
});
