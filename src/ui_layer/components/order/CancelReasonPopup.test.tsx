/*
 * Draws the dialog, bends single answers of the demo service, and checks what is posted, what the
 * caller hears and what the user reads.
 */
import { bend } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { createRef } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { CancelReasonPopup, type CancelReasonPopupProps } from "./CancelReasonPopup";

beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

async function draw(props: Omit<CancelReasonPopupProps, "onCancel">) {
  const popup = createRef<CancelReasonPopup>();
  const onCancel = vi.fn();
  const sent = watchRequests();
  const screen = await drawScreen(<CancelReasonPopup ref={popup} onCancel={onCancel} {...props} />);
  return {
    ...screen,
    onCancel,
    // Leaves out requests by other methods, so the first entry is the cancellation or refund
    // itself.
    posted: () => sent.filter(({ method }) => method === "POST"),
    open: (info?: number, orderId?: string) => settle(() => popup.current?.open(info, orderId)),
  };
}

// The second opening names no order and the props hold none, so confirming must stop at the
// notice. Were the first id kept, a cancellation would be posted.
it("forgets the order of the opening before", async () => {
  const popup = await draw({ orderType: "life_service_cancel_reason" });
  await popup.open(undefined, demoOrderId("unpaidGoods"));
  await popup.tap("取消");
  await popup.open();
  await popup.tap("确定");
  expect(await popup.told()).toBe("订单号为空");
  expect(popup.posted()).toEqual([]);
});

it("cancels an appointment by the id it was opened with", async () => {
  bend({ path: "annualcarAppoint/cancel", data: { id: 5 } });
  const onCancelFun = vi.fn();
  const popup = await draw({ orderType: "cancel_annualcar_appoint_reason", onCancelFun });
  await popup.open(5);
  await popup.tap("确定");
  expect(JSON.parse(String(popup.posted()[0]?.body))).toEqual({ annualcardAppointId: 5, remark: "1" });
  expect(onCancelFun).toHaveBeenCalledBefore(popup.onCancel);
  expect(popup.onCancel).toHaveBeenCalledWith(true, { id: 5 });
});

// The data `false` does not make a failure by itself: the first answer still counts as success. As
// `false` is no record, the caller gets `{}`.
it.each([
  [true, { data: false }],
  [false, { refuse: refuse("1", "", false) }],
])("calls a car's refund failed only when it has: success %j", async (success, answer) => {
  bend({ path: "ncar/return", ...answer });
  const popup = await draw({ orderType: "ncar_return_reason", orderId: "../1" });
  await popup.open(undefined, "2");
  await popup.tap("确定");
  // A refund takes the order of the props, not the "2" given to `open`. Its slash is encoded,
  // which keeps the id one segment of the path.
  expect(popup.posted()[0]?.url).toMatch(/\/order\/\.\.%2F1$/);
  expect(popup.onCancel).toHaveBeenCalledWith(success, {});
  expect(popup.text().includes("申请退款失败")).toBe(!success);
});

it.each([{ data: [] }, { status: 500, times: 2 }])(
  "without reasons (%j) says so, and asks again",
  async (answer) => {
    // The spread comes last, so the 500 case is bent twice. The first opening has to use up both
    // answers for the second to find reasons.
    bend({ path: "cancelReason", times: 1, ...answer });
    const popup = await draw({ orderType: "ncar_cancel_reason" });
    await popup.open();
    await popup.shows("取消失败，请过会重试！");
    await popup.open();
    await popup.shows("请选择取消订单的理由", "想换一款车型");
  },
);
