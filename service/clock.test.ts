/*
 * Checks timeText with a UTC evening that is already the next day in China.
 */
import { expect, it } from "vitest";
import { timeText } from "./clock";

it("writes China's time, wherever it runs", () => {
  expect(timeText(Date.UTC(2026, 2, 18, 20, 30))).toBe("2026-03-19 04:30:00");
});
