import { expect, it } from "vitest";
import { clock } from "./clock";

const SECOND = 1000;

it.each([
  ["a phone that is ten minutes slow", 600 * SECOND, 0, 600],
  ["a phone that is an hour fast", -3600 * SECOND, 0, -3599],
  ["a time that was eight seconds on its way", -8 * SECOND, 8 * SECOND, 0],
  ["a time of 1970", -clock.now() + 5000, 0, 0],
  ["no time", Number.NaN, 0, 0],
])("hears of %s", (_what, ahead, asked, seconds) => {
  clock.learn(clock.now(), clock.now() + SECOND);
  clock.learn(clock.now() + ahead, clock.now() - asked);
  expect(Math.round((clock.trueNow() - clock.now()) / SECOND)).toBe(seconds);
});
