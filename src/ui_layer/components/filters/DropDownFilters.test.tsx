/*
 * Drives a bar of three labels, the last without a panel, by taps and the back key.
 */
import { catchBack, pressBack } from "@platform/backKey";
import { draw, settle } from "@test/draw";
import { expect, it, onTestFinished, vi } from "vitest";
import { DropDownFilters } from "./DropDownFilters";

it("opens one panel at a time, and the back key closes that before it leaves the screen", async () => {
  const filters = [{ label: "甲", panel: () => "一" }, { label: "乙", panel: () => "二" }, { label: "丙" }];
  const { tap, text } = await draw(<DropDownFilters filters={filters}>表</DropDownFilters>);
  const leave = vi.fn(() => true);
  onTestFinished(catchBack(leave));
  const shown: string[] = [];
  for (const label of ["甲", "乙", "乙", "甲", "丙", "乙"]) {
    await tap(label);
    // The three labels lead the text, so what follows is the open panel, if any, and then the
    // filtered 表.
    shown.push(text().slice(3));
  }
  expect(shown).toEqual(["一表", "二表", "表", "一表", "表", "二表"]);
  await settle(pressBack);
  // The last tap left 乙 open, so the first press only closes it and the outer handler stays
  // uncalled.
  expect([text(), leave.mock.calls.length]).toEqual(["甲乙丙表", 0]);
  await settle(pressBack);
  expect(leave).toHaveBeenCalledOnce();
});
