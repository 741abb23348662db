/*
 * Checks how the camera roll screen limits and orders a selection, using three made-up photos and
 * a limit of 2.
 */
import { addToCameraRoll } from "@platform/cameraRoll";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { expect, it, vi } from "vitest";
import Camera from "./Camera";

it("hands back the selection in its order, and refuses one beyond the limit", async () => {
  addToCameraRoll(["a", "b", "c"].map((uri) => ({ uri, fileName: uri, file: new File([], uri) })));
  const confirm = vi.fn();
  const { place, tap, shows } = await drawScreen(<Camera limit={2} confirm={confirm} />);
  const mark = (at: number) =>
    settle(() => place.querySelectorAll<HTMLElement>("[role=checkbox]")[at]?.click());
  // Selects c and b; a would be the third and brings up the warning.
  for (const at of [2, 1, 0]) await mark(at);
  await shows("只能选择2张图");
  await tap("确定");
  // The first tap drops b, which makes room for a. The result is c, a: the order of the taps, not
  // of the grid.
  for (const at of [1, 0]) await mark(at);
  await tap("使用");
  expect(confirm.mock.calls).toMatchObject([[[{ uri: "c" }, { uri: "a" }]]]);
});
