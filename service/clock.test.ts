import { afterEach, expect, it, vi } from "vitest";
import { timeText } from "./clock";

afterEach(() => void vi.restoreAllMocks());

it.each([
  [-480, "2026-03-19 04:30:00"],
  [0, "2026-03-18 20:30:00"],
  [420, "2026-03-18 13:30:00"],
])("writes local time, %i minutes behind the world's", (behind, text) => {
  vi.spyOn(Date.prototype, "getTimezoneOffset").mockReturnValue(behind);
  expect(timeText(Date.UTC(2026, 2, 18, 20, 30))).toBe(text);
});
