/*
 * Checks that a brand without a name leaves its neighbour under the same letter visible and
 * tappable, reported as not hot.
 */
import { draw } from "@test/draw";
import { expect, it, vi } from "vitest";
import { LetteredBrands } from "./LetteredBrands";

it("shows the brands beside one that has no name", async () => {
  const onPick = vi.fn();
  const brand = { id: 2, name: "安澜" };
  const list = await draw(<LetteredBrands brands={{ A: [{ id: 1 }, brand] }} onPick={onPick} />);
  await list.tap("安澜");
  expect(onPick).toHaveBeenCalledWith(brand, false);
});
