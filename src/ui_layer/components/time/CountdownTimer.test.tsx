/*
 * Runs CountdownTimer on fake timers and reads the text it draws along with the calls to
 * onTimeEnd. open mounts a timer with a fresh mock, pass moves the time, and change redraws the
 * same timer with other props.
 */
import { draw } from "@test/draw";
import { act } from "preact/test-utils";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { CountdownTimer, type CountdownTimerProps } from "./CountdownTimer";

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

/**
 * act flushes the state updates that the ticks cause, so the text is current once this resolves.
 */
const pass = (ms: number) => act(async () => void (await vi.advanceTimersByTime(ms)));

async function open(props: Partial<CountdownTimerProps>) {
  const onTimeEnd = vi.fn();
  // more is spread last, so change overrides the props that open was given.
  const timer = (more: Partial<CountdownTimerProps>) => (
    <CountdownTimer
      seconds={undefined}
      onInteral={(left) => Object.values(left).join(":")}
      onTimeEnd={onTimeEnd}
      {...props}
      {...more}
    />
  );
  const view = await draw(timer({}));
  return { ...view, onTimeEnd, change: (more: Partial<CountdownTimerProps>) => view.redraw(timer(more)) };
}

it("counts down by the clock and tells of the end two seconds after it", async () => {
  const { text, onTimeEnd } = await open({ seconds: 3.5 });
  expect(text()).toBe("0:0:0:3");
  await pass(1000);
  expect(text()).toBe("0:0:0:2");
  await pass(2000);
  expect(text()).toBe("0:0:0:0");
  await pass(1000 + 1999);
  expect(onTimeEnd).not.toHaveBeenCalled();
  await pass(60_000);
  expect(onTimeEnd).toHaveBeenCalledTimes(1);
});

it("does not drift while its ticks are held up", async () => {
  const { text } = await open({ seconds: 100 });
  // Moves the clock without running any tick. The next tick then reads 100 - 50 - 1 = 49, where
  // counting ticks would give 99.
  vi.setSystemTime(Date.now() + 50_000);
  await pass(1000);
  expect(text()).toBe("0:0:0:49");
});

it("starts anew for other seconds only, and forgets the end before", async () => {
  const { text, change, onTimeEnd } = await open({ seconds: 2.5 });
  await pass(1000);
  await change({ seconds: 2.5 });
  expect(text()).toBe("0:0:0:1");
  // At 3000 ms the count is over and its end call is waiting for 5000 ms. The new seconds must
  // cancel it, or it would fire during the ten seconds that follow.
  await pass(2000);
  await change({ seconds: 90 });
  expect(text()).toBe("0:0:1:30");
  await pass(10_000);
  expect(text()).toBe("0:0:1:20");
  expect(onTimeEnd).not.toHaveBeenCalled();
});

it("shows nothing and ends at the first tick when the seconds say nothing of now", async () => {
  // Cached or absent seconds leave NaN as the end and -3 one in the past, so the first tick finds
  // no time left. One second to that tick plus the delay of two make the 3000 ms.
  for (const props of [{ seconds: 60, dataIsCached: true }, { seconds: -3 }, {}]) {
    const { text, onTimeEnd } = await open(props);
    expect(text()).toBe("");
    await pass(3000);
    expect(onTimeEnd).toHaveBeenCalledTimes(1);
  }
});

it("calls nobody after it has closed", async () => {
  const { close, onTimeEnd } = await open({ seconds: 0 });
  // The first tick, at 1000 ms, has set the end call for 3000 ms, so closing at 1500 falls while
  // it is pending.
  await pass(1500);
  await close();
  await pass(5000);
  expect(onTimeEnd).not.toHaveBeenCalled();
});
