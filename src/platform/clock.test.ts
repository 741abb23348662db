/*
 * Feeds the clock told times and checks the offset it then keeps, in whole seconds: first after
 * one answer, then after a second that must correct the first. The expected values count from an
 * offset of zero at the start of each row.
 */
import { expect, it, vi } from "vitest";
import { clock } from "./clock";

const SECOND = 1000;
const HOUR = 3600 * SECOND;

/**
 * The two readings can fall in different milliseconds, which the rounding hides.
 */
const aheadOfPhone = () => Math.round((clock.trueNow() - clock.now()) / SECOND);
const hear = (aheadMs: number, askedMsAgo = 0) =>
  clock.learn(clock.now() + aheadMs, clock.now() - askedMsAgo);

// An hour fast: max(0, -3600) is 0, then the upper limit of -3600 + 1 makes it -3599.
it.each([
  ["a phone that is ten minutes slow", 600 * SECOND, 0, 600],
  ["a phone that is an hour fast", -HOUR, 0, -3599],
  ["a time that was eight seconds on its way", -8 * SECOND, 8 * SECOND, 0],
  ["a time of 1970", -clock.now() + 5000, 0, 0],
  ["no time", Number.NaN, 0, 0],
])("hears of %s", (_what, ahead, asked, seconds) => {
  hear(ahead, asked);
  expect(aheadOfPhone()).toBe(seconds);
});

// First row: 600 is kept from the first answer, then the second one's limit of 0 + 1 cuts it to 1.
it.each([
  ["goes back after an answer that was ahead", 0, 0, 1],
  ["goes on after an answer that was late", 0, 900 * SECOND, 900],
  ["follows a phone that was set ahead", 2 * HOUR, -HOUR, -3599],
  ["follows a phone that was set back", -2 * HOUR, 2 * HOUR, 7200],
])("%s", (_what, setBy, ahead, seconds) => {
  hear(600 * SECOND);
  // Held here because the mock would otherwise call itself.
  const phone = Date.now;
  vi.spyOn(Date, "now").mockImplementation(() => phone() + setBy);
  hear(ahead);
  expect(aheadOfPhone()).toBe(seconds);
});
