/*
 * Checks `openCashier` against caught navigation: how a fee is written into the order, that the
 * ordering page closes before the cashier opens, and that an order without a number opens nothing.
 */
import { HelperUtils } from "@globals";
import { catchOpenings } from "@test/navigation";
import { expect, it, vi } from "vitest";
import { openCashier } from "./openCashier";

const type = "7";

it.each([
  [349.5, "349.50"],
  ["0", "0.00"],
  ["", undefined],
  [null, undefined],
  ["面议", undefined],
])("hands a fee of %j over as %j", (fee, handed) => {
  const opened = catchOpenings();
  // The check sits inside `leave`, since call counts taken afterwards couldn't show which of the
  // two came first.
  const leave = vi.fn(() => expect(opened).not.toBeCalled());
  expect(openCashier({ targetId: 5, fee, type }, { leave })).toBe(true);
  expect(leave).toBeCalledTimes(1);
  expect(opened.mock.calls).toMatchObject([["ConfirmPay", { order: { targetId: 5, fee: handed, type } }]]);
});

it.each([undefined, ""])("tells of an order whose number is %j, and leaves nothing", (targetId) => {
  const opened = catchOpenings();
  const tell = vi.spyOn(HelperUtils, "alert").mockReturnValue();
  const leave = vi.fn();
  expect(openCashier({ targetId, fee: 5, type }, { leave })).toBe(false);
  expect([tell.mock.calls, leave.mock.calls, opened.mock.calls]).toEqual([[["创建订单出错"]], [], []]);
});
