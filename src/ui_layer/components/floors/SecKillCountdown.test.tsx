/*
 * Runs the countdown on fake time against a replaced transport and compares its text with the
 * number of requests made. `pass` moves the time on second by second, and `next` holds the answer
 * that the following request gets, so a test can change it midway.
 */
import { lookAgain } from "@platform/askingAgain";
import { setTransport } from "@platform/transport";
import { draw, settle } from "@test/draw";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { SecKillCountdown } from "./SecKillCountdown";

let requests: number;
/**
 * Looked up at each request and not when the transport is set.
 */
let next: () => Promise<{ ok: boolean; status: number; text: string }>;

/** The service's answer: how long the next sale lasts, in milliseconds. */
const sale = (timeSource: number | string) => async () => {
  const data = { "COMMON-TTMS-01": { timeSource } };
  return { ok: true, status: 200, text: JSON.stringify({ code: "0000", data }) };
};

beforeEach(() => {
  vi.useFakeTimers();
  requests = 0;
  setTransport(() => {
    requests += 1;
    return next();
  });
});
afterEach(() => vi.useRealTimers());

/**
 * One second at a time, so that redraws and answers settle between two ticks as they would on a
 * phone.
 */
const pass = async (seconds: number) => {
  for (let passed = 0; passed < seconds; passed++) await settle(() => vi.advanceTimersByTimeAsync(1000));
};

it("counts down, whole days left out, and goes on with the next sale", async () => {
  next = sale(2 * 3600 * 1000);
  // 90030.5 seconds are a day, an hour and 30.5 seconds; the day and the half second aren't shown.
  const view = await draw(<SecKillCountdown times={86_400 + 3600 + 30.5} />);
  expect(view.text()).toBe("剩余时间01时00分30秒");
  await view.redraw(<SecKillCountdown times={2.5} />);
  await pass(1);
  // With 1.5 seconds left nothing is asked. The next tick leaves 0.5 and asks; the one after it
  // shows 7200 - 1 seconds of the new sale.
  expect([view.text(), requests]).toEqual(["剩余时间00时00分01秒", 0]);
  await pass(1);
  await pass(1);
  expect([view.text(), requests]).toEqual(["剩余时间01时59分59秒", 1]);
});

it("goes on with the next sale on a phone that has slept through the end of the last one", async () => {
  next = sale(2 * 3600 * 1000);
  const view = await draw(<SecKillCountdown times={60} />);
  // Moves the clock an hour on without running a tick, as sleep does.
  vi.setSystemTime(Date.now() + 3_600_000);
  await pass(2);
  expect([view.text(), requests]).toEqual(["剩余时间01时59分59秒", 1]);
});

it("asks again when the user looks again, and at the end of a later sale, when an answer was lost", async () => {
  next = async () => {
    throw new Error("offline");
  };
  const view = await draw(<SecKillCountdown times={1.5} />);
  await pass(3);
  expect([view.text(), requests]).toEqual(["每日10点上新", 2]);
  next = sale(2 * 3600 * 1000);
  lookAgain();
  await pass(1);
  expect([view.text(), requests]).toEqual(["剩余时间01时59分59秒", 3]);
  // A time of 0 sets no new end, so the count runs out and the total rises from 3 to 4.
  next = sale("0");
  await view.redraw(<SecKillCountdown times={1.2} />);
  await pass(3);
  expect([view.text(), requests]).toEqual(["每日10点上新", 4]);
});

it("asks for nothing without a time, as while the stored page is shown", async () => {
  // `end` and `askedFor` both start at 0, and a request needs them to differ.
  const view = await draw(<SecKillCountdown times={0} />);
  await pass(3);
  expect([view.text(), requests]).toEqual(["每日10点上新", 0]);
});
