/*
 * Drives CouponReceivePopup as a signed-in user. One set of cases checks what a refusal does to
 * the button and the toast; the other test holds the answer back, to check that a double tap sends
 * one request and changes one row.
 */
import type { GoodsCoupon } from "@app/services/coupon/coupons";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { createRef } from "react";
import { expect, it } from "vitest";
import { CouponReceivePopup } from "./CouponReceivePopup";

const path = "issueCouponCode";
/**
 * The start is a string and the end a number, so both forms are tried. The end is midnight in
 * China, which in UTC would still be the day before.
 */
const ofPlatform: GoodsCoupon = {
  code: "A",
  name: "",
  merchantId: "0",
  isReceive: 0,
  startTime: "2026-03-07",
  endTime: Date.parse("2026-11-30T00:00+08:00"),
  couponRuleModel: { offerValue: 20 },
};
const ofShop: GoodsCoupon = { ...ofPlatform, code: "B", merchantId: 11, dateType: 2, days: 7 };

/**
 * The sheet has no rows until show copies them in, so show runs after the drawing.
 */
async function open(...coupons: GoodsCoupon[]) {
  signInDemoUser();
  const popup = createRef<CouponReceivePopup>();
  const screen = await drawScreen(<CouponReceivePopup ref={popup} couponsDatas={coupons} />);
  await settle(() => popup.current?.show());
  return screen;
}

it.each([
  ["AACOU24004", "已领取", "你已领取过该优惠券,不能重复领取"],
  ["AACOU25006", "已抢光", "优惠券已过期"],
  ["AACOU24006", "立即领取", "领券失败"],
  ["0000", "立即领取", "领券失败"],
])("after %s the button reads %s", async (code, button, toast) => {
  bend({ path, refuse: refuse(code, "") });
  const popup = await open(ofPlatform);
  await popup.tap("立即领取");
  await popup.shows(toast, `¥ 20满0元可用平台专用${button}2026.3.7--2026.11.30`);
});

it("asks once for a coupon that is tapped twice, and marks only its row", async () => {
  const popup = await open(ofPlatform, ofShop);
  const sent = watchRequests();
  // Held until both taps are made, so the second falls while the first request is still running.
  const answer = hold({ path, data: true });
  await popup.tap("立即领取");
  await popup.tap("立即领取");
  answer();
  await popup.shows("优惠券领取成功", "平台专用立即领取", "商户券已领取领取后7天内有效");
  expect(sent.filter(({ url }) => url.includes(path)).map(({ body }) => body)).toEqual([
    "couponCode=B&issueType=1",
  ]);
});
