/*
 * Opens the date picker through its ref, taps wheel labels and then the confirming button under a
 * fake clock, and compares the days that reach `onPick`.
 */
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { afterEach, expect, it, vi } from "vitest";
import { OnRoadDatePicker } from "./OnRoadDatePicker";

afterEach(() => vi.useRealTimers());

async function openPicker() {
  const picker = createRef<OnRoadDatePicker>();
  const onPick = vi.fn();
  const { tap } = await draw(<OnRoadDatePicker ref={picker} onPick={onPick} />);
  const choose = async (...labels: string[]) => {
    await settle(() => picker.current?.open());
    for (const label of [...labels, "确定"]) await tap(label);
    await settle(() => vi.runAllTimers());
  };
  return { choose, picked: () => onPick.mock.calls.flat() };
}

it("begins today, and keeps to the days that a month has", async () => {
  vi.useFakeTimers({ now: new Date("2024-03-31T12:00:00Z") });
  const { choose, picked } = await openPicker();
  await choose();
  // Each opening goes on from the last choice: February cuts day 31 to 29 in the leap year 2024,
  // then 2023 cuts 29 to 28.
  await choose("2月");
  await choose("2023年");
  await choose("9日");
  expect(picked()).toEqual(["2024-03-31", "2024-02-29", "2023-02-28", "2023-02-09"]);
});

it("offers the new year in an app that was open before it", async () => {
  vi.useFakeTimers({ now: new Date("2026-12-31T12:00+08:00") });
  const { choose, picked } = await openPicker();
  // In UTC this is still 16:10 on 31 December, so the expected day holds only if the picker goes
  // by China's time.
  vi.setSystemTime(new Date("2027-01-01T00:10+08:00"));
  await choose();
  expect(picked()).toEqual(["2027-01-01"]);
});
