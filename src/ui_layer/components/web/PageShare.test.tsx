/*
 * Follows a share from the popup to the coupon request, once for a signed-in user and once for a
 * guest. The helper draws the popup, taps a target and emits the result that the share SDK would
 * report, and the tests then look at the messages, the callback and the requests sent.
 */
import { setUser } from "@globals";
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { RootLayer } from "@platform/overlay/rootLayer";
import { bend } from "@service/control";
import { refuse } from "@service/types";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { createRef } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { PageShare } from "./PageShare";

beforeEach(() => standIn("MyShareSdk", { singleShare: vi.fn(), singleShareImg: vi.fn() }));

async function share() {
  const popup = createRef<PageShare>();
  const onCouponTaken = vi.fn();
  const screen = await draw(
    <>
      <PageShare ref={popup} card={{}} picture="" needShareCoupon givesCoupon onCouponTaken={onCouponTaken} />
      <RootLayer />
    </>,
  );
  await settle(() => popup.current?.show());
  // Read before the tap, while the popup is still as it was opened.
  const tip = screen.text().includes("分享给好友立得vu红包");
  await screen.tap("微信");
  await settle(() => events.emit("shareStatus", { code: "1" }));
  return { ...screen, tip, onCouponTaken };
}

// In each case the callback is expected once, even where no coupon was issued.
it.each([
  ["issues it", {}, "分享好友成功"],
  ["has none left", { data: null }, "优惠券已被领完"],
  ["is busy", { refuse: refuse("9999", "系统繁忙") }, "系统繁忙"],
  ["can't be reached", { status: 503 }, "网络异常"],
])("takes the coupon of a share once, and tells when the service %s", async (_name, answer, said) => {
  signInDemoUser();
  // Must stand before the share, whose result sets off the request.
  bend({ path: "issue/sharedCoupon", ...answer });
  const { tip, text, onCouponTaken } = await share();
  expect(tip).toBe(true);
  await vi.waitFor(() => settle(() => expect(text()).toContain(said)));
  // Watching starts after the first answer has shown, so a second success event must add no
  // request: the count stays 0.
  const sent = watchRequests();
  await settle(() => events.emit("shareStatus", { code: "1" }));
  expect([onCouponTaken.mock.calls.length, sent.length]).toEqual([1, 0]);
});

it("invites a guest to sign in, and asks for no coupon", async () => {
  setUser({});
  // Here watching starts before the share, so that any request at all would fail the test.
  const sent = watchRequests();
  expect((await share()).tip).toBe(true);
  expect(sent).toEqual([]);
});
