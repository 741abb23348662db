/*
 * Checks the countdown of a flash sale on a faked clock: its text, and how often it asks for a
 * refresh.
 */
import { draw } from "@test/draw";
import { pass } from "@test/time";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { SaleActivityStrip } from "./SaleActivityStrip";

beforeEach(
  () =>
    void vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] }),
);
afterEach(() => void vi.useRealTimers());

// The first sale starts in 90 s, so the 100 s that pass end its countdown once. The second has 125
// days left, and the third is over and never gets a timer.
it.each([
  [90_000, 200_000, "距开始：00天 00:01:30", 1],
  [0, 125 * 86_400_000, "距结束：125天 00:00:00", 0],
  [-9000, -1000, "距开始：00天 00:00:00", 0],
])("counts a sale from %i to %i ms as %s", async (startTime, endTime, text, ends) => {
  const refresh = vi.fn();
  const strip = await draw(
    <SaleActivityStrip FLASH_SALE={[{ startTime, endTime }]} refreshForFlash={refresh} />,
  );
  expect(strip.text()).toContain(text);
  await pass(100_000);
  expect(refresh).toHaveBeenCalledTimes(ends);
});

it("notices a start that has passed while the phone slept, and goes on with the next answer", async () => {
  const refresh = vi.fn();
  const at = (now: number) => (
    <SaleActivityStrip
      FLASH_SALE={[{ startTime: 60_000, endTime: 180_000, now }]}
      refreshForFlash={refresh}
    />
  );
  const strip = await draw(at(0));
  // Moves the clock without firing timers, as sleep does. The next tick finds the start at 60 s
  // long past.
  vi.setSystemTime(Date.now() + 119_000);
  await pass(1100);
  expect(refresh).toHaveBeenCalledOnce();
  expect(strip.text()).toContain("距开始：00天 00:00:00");
  // 180 s less the new `now` of 120 s leaves one minute.
  await strip.redraw(at(120_000));
  expect(strip.text()).toContain("距结束：00天 00:01:00");
});
