/*
 * Draws the comparison table through its scene against test answers and checks what is on the
 * screen. The tests cover the filter for alike rows with the jump that depends on it, a refused
 * request on a second visit, and a category without rows. Where a test needs a special answer, it
 * bends the car request before that scene opens.
 */
import { scale } from "@globals";
import { os, setOs } from "@platform/device";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { expect, it, onTestFinished, vi } from "vitest";

it("hides alike rows, and jumps to a category by the rows that are left", async () => {
  const before = os;
  onTestFinished(() => setOs(before));
  // The button for categories is drawn on iOS alone, so the taps below need this.
  setOs("ios");
  const scrollTo = vi.spyOn(Element.prototype, "scrollTo");
  const screen = await drawScene("CarPkRes", { ids: [30102, 30103] });
  await screen.shows("驰岳X5 2025款 2.0T 尊享型", "能源类型");
  await screen.tap("隐藏相同项");
  await screen.shows("厂商指导价", "车身", "显示相同项");
  expect(screen.text()).not.toContain("能源类型");
  await screen.tap("分类");
  await screen.tap("底盘转向");
  // Two headers and one line: of the two categories above the chosen one, just a single row is
  // left once alike rows are hidden.
  expect(scrollTo.mock.lastCall?.[0]).toMatchObject({ top: expect.closeTo(2 * scale(150) + scale(160)) });
});

it("never shows the figures of the cars compared before", async () => {
  const screen = await drawScene("CarPkRes", { ids: [30102, 30103] });
  await screen.shows("驰岳X5");
  await settle(() => router.pop());
  bend({ path: "goods/carmodels", refuse: refuse("9999", "系统繁忙"), times: 1 });
  await settle(() => router.push("CarPkRes", { ids: [30201, 30202] }));
  await screen.shows("系统繁忙");
  expect(screen.text()).not.toContain("驰岳X5");
  await screen.tap("重新加载");
  await screen.shows("安澜L7");
});

it("compares the rest when a category has no rows", async () => {
  // Nulls in place of both lists, so matrixOf has to fall back for each.
  const rewrite = (name: string, value: unknown) =>
    name === "底盘转向" ? { rows: { titles: null, data: null } } : value;
  bend({ path: "goods/carmodels", rewrite });
  const screen = await drawScene("CarPkRes", { ids: [30102, 30103] });
  await screen.shows("驰岳X5 2025款 2.0T 尊享型", "能源类型", "底盘转向");
});
