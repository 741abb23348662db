/*
 * Checks with fake timers that balls whose flights overlap each keep their own time.
 */
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { afterEach, expect, it, vi } from "vitest";
import { Parabola } from "./Parabola";

afterEach(() => vi.useRealTimers());

it("flies balls side by side and drops each when its own time is over", async () => {
  vi.useFakeTimers();
  const layer = createRef<Parabola>();
  const { text } = await draw(
    <Parabola
      ref={layer}
      duration={1000}
      renderParabola={({ index, translateX, translateY }) => `${index}:${translateX},${translateY} `}
    />,
  );
  const add = (x: number) =>
    settle(() => layer.current?._addBall({ start: { x, y: 5 }, end: { x: 9, y: 9 } }));
  const pass = () => settle(() => vi.advanceTimersByTime(600));
  await add(1);
  await pass();
  await add(2);
  // At 600 ms both fly. At 1200 the first, due at 1000, is gone and the second moves up to index
  // 0; at 1800 that one, due at 1600, is gone too.
  expect(text()).toBe("0:1,5 1:2,5 ");
  await pass();
  expect(text()).toBe("0:2,5 ");
  await pass();
  expect(text()).toBe("");
});
