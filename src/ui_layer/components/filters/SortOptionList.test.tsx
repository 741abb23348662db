/*
 * Checks that `SortOptionList` holds its tick by place, in its own state.
 */
import { draw } from "@test/draw";
import { expect, it, vi } from "vitest";
import { SortOptionList } from "./SortOptionList";

it("starts at the given option, tells a tap, and keeps its tick over new options", async () => {
  const commitFun = vi.fn();
  const list = (...values: string[]) => (
    <SortOptionList
      recommendData={values.map((value) => ({ id: `id ${value}`, value }))}
      cickItem={2}
      commitFun={commitFun}
    />
  );
  const screen = await draw(list("甲", "乙", "丙"));
  const ticked = () => screen.place.querySelector("[aria-checked=true]")?.textContent;
  expect(ticked()).toBe("丙");
  await screen.tap("甲");
  await screen.redraw(list("子", "丑", "寅"));
  // The redraw still passes `cickItem` 2, yet the tick stays at place 0, where the tap put it, and
  // so falls on 子. The redraw itself commits nothing.
  expect([ticked(), commitFun.mock.calls]).toEqual(["子", [[0, "id 甲", "甲"]]]);
});
