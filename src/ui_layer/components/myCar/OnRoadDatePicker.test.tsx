import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { afterEach, expect, it, vi } from "vitest";

afterEach(() => vi.useRealTimers());

it("begins today, and keeps to the days that a month has", async () => {
  vi.useFakeTimers({ now: new Date("2024-03-31T12:00:00Z") });
  const { OnRoadDatePicker } = await import("@components/myCar/OnRoadDatePicker");
  const picker = createRef<InstanceType<typeof OnRoadDatePicker>>();
  const onPick = vi.fn();
  const { tap } = await draw(<OnRoadDatePicker ref={picker} onPick={onPick} />);
  const choose = async (...labels: string[]) => {
    await settle(() => picker.current?.open());
    for (const label of [...labels, "确定"]) await tap(label);
    await settle(() => vi.runAllTimers());
  };
  await choose();
  await choose("2月");
  await choose("2023年");
  await choose("9日");
  expect(onPick.mock.calls.flat()).toEqual(["2024-03-31", "2024-02-29", "2023-02-28", "2023-02-09"]);
});
