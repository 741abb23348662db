/*
 * Drives both pickers through the drawn screen against a bent or held service, and checks the
 * requests sent, the ticks shown and what the callback receives. `openPicker` opens a scene with a
 * mocked callback and returns the helpers that the tests share. The first group covers the single
 * list, the second the two sections, including answers that arrive after the user has left.
 */
import { openScene } from "@globals";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, describe, expect, it, vi } from "vitest";

/**
 * The code is also part of the name, so a test can tap a coupon by its text.
 */
const coupon = (code: string, merchantId: number, more = {}) => ({
  couponCode: code,
  name: `券${code}`,
  merchantId,
  favAmount: 10,
  ...more,
});
const priced = { settlementAmount: 90, usedCouponCodes: ["B"] };

beforeEach(signInDemoUser);

async function openPicker(key: string, params: object) {
  const callback = vi.fn();
  const sent = watchRequests();
  const screen = await drawScene(key, { callback, ...params });
  // Reads the codes of the ticked cells from their names; the pattern takes one character, so test
  // codes must be one letter long.
  const ticked = () =>
    [...screen.place.querySelectorAll("[aria-checked=true]")].map(
      (cell) => /券(\w)/.exec(cell.textContent ?? "")?.[1],
    );
  const closes = () => vi.waitFor(() => expect(router.shown?.key).toBe("Opener"));
  return {
    ...screen,
    callback,
    sent,
    ticked,
    closes,
    bodies: () => sent.map(({ body }) => JSON.parse(String(body))),
  };
}

describe("one list", () => {
  it("prices the tick with the other lists' coupons, and marks the opener's records only then", async () => {
    // The refusal is used up by the first request, and the second gets the price.
    bend(
      { path: "coupons", refuse: refuse("9999", "优惠券已失效"), times: 1 },
      { path: "coupons", data: priced },
    );
    const coupons = [coupon("A", 11, { selected: true }), coupon("B", 11)];
    // P is not in the list and must survive the tick; A is listed and must give way to B.
    const picker = await openPicker("CouponUsePage", {
      coupons,
      usedCouponCodes: ["P", "A"],
      shoppingType: 4,
      merchantId: 7,
    });
    await picker.tap("券B");
    await picker.tap("确定");
    expect(await picker.told()).toBe("优惠券已失效");
    // After the refusal B is still ticked on screen, while the opener's record of A is still
    // marked as selected.
    expect([picker.ticked(), coupons[0]]).toMatchObject([["B"], { selected: true }]);

    await picker.tap("确定");
    await picker.closes();
    const body = { cityName: "广州市", shoppingType: 4, coupons: ["P", "B"], merchantId: 7 };
    expect(picker.bodies()).toEqual([body, body]);
    expect(picker.callback.mock.calls).toEqual([[priced, true]]);
    // Now that the price is in, the opener's own objects have changed.
    expect(coupons).toMatchObject([{ selected: false }, { selected: true }]);
  });

  // Columns: shopping type, taps before confirming, arguments of the callback, number of requests.
  // The second tap on S takes the tick away again, hence undefined for type 2; with no tick at
  // all, type 5 gives null without asking the server.
  it.each([
    [2, ["券S"], ["S"], 0],
    [2, ["券S", "券S"], [undefined], 0],
    [5, ["券S"], [{ couponCode: "S" }, true], 1],
    [5, [], [null, true], 0],
  ])("of shopping type %i hands back, after %j, %j", async (shoppingType, taps, told, requests) => {
    bend({ path: "coupons/id/8", data: [{ couponCode: "T" }, { couponCode: "S" }] });
    // P belongs to another list, so type 2 must not hand it back.
    const usedCouponCodes = shoppingType === 2 ? ["P"] : [];
    const params = { coupons: [coupon("S", 11)], usedCouponCodes, shoppingType, goodsId: 8 };
    const { tap, closes, callback, sent } = await openPicker("CouponUsePage", params);
    for (const text of [...taps, "确定"]) await tap(text);
    await closes();
    expect([callback.mock.calls, sent.length]).toEqual([[told], requests]);
  });
});

describe("two sections", () => {
  // P excludes S, and T excludes P. Made afresh on each call, so a test can compare its coupons
  // with an untouched set.
  const sections = () => ({
    0: [coupon("P", 0, { selected: true, excluCouponList: ["S"] })],
    1: [coupon("S", 11, { selected: true }), coupon("T", 11, { excluCouponList: ["P"] })],
  });

  it("keeps apart what excludes each other", async () => {
    bend({ path: "coupons", data: priced });
    const coupons = sections();
    const { tap, told, ticked, closes, callback, bodies } = await openPicker("CouponWholeUsePage", {
      coupons,
    });
    // Both P and S come marked, but P goes first and excludes S, which is therefore unticked and
    // disabled.
    await tap("券S");
    expect(await told()).toContain("该优惠券不能与其他优惠券共用");
    expect(ticked()).toEqual(["P"]);
    // T can be tapped because P does not exclude it. T does exclude P, so P loses its tick and
    // becomes disabled, and S is enabled again.
    await tap("券T");
    await tap("确认");
    await closes();
    expect(bodies()).toEqual([{ cityName: "广州市", shoppingType: 1, coupons: ["T"] }]);
    expect(callback.mock.calls).toMatchObject([
      [priced, { 0: [{ selected: false, enabled: false }], 1: [{ enabled: true }, { selected: true }] }],
    ]);
    // Unlike the single list, this picker leaves the opener's coupons alone.
    expect(coupons).toEqual(sections());
  });

  it("hands back a confirmed choice whose price comes after the user has left", async () => {
    // The answer waits until `release` is called, which happens after the picker has closed.
    const release = hold({ path: "coupons", data: priced });
    const { tap, closes, callback } = await openPicker("CouponWholeUsePage", { coupons: sections() });
    for (const text of ["券T", "确认", "返回"]) await tap(text);
    await closes();
    release();
    await vi.waitFor(() =>
      expect(callback.mock.calls).toMatchObject([[priced, { 1: [{ selected: false }, { selected: true }] }]]),
    );
    expect(router.shown?.key).toBe("Opener");
  });

  it("hands back the choice last that was confirmed last", async () => {
    // Holds the first picker's request only; the second picker's request gets its answer from the
    // line below.
    const release = hold({ path: "coupons", data: priced, times: 1 });
    bend({ path: "coupons", data: priced });
    const { tap, text, shows, callback } = await openPicker("CouponWholeUsePage", { coupons: sections() });
    for (const button of ["券T", "确认", "返回"]) await tap(button);
    // The first picker must be gone from the screen, or the next taps could hit it instead of the
    // second.
    await vi.waitFor(() => settle(() => expect(text()).not.toContain("券T")));
    const newer = vi.fn();
    await settle(() => openScene("CouponWholeUsePage", { coupons: sections(), callback: newer }));
    await shows("券T");
    await tap("确认");
    await settle(release);
    await vi.waitFor(() => expect(newer).toHaveBeenCalledOnce());
    // The older choice was answered later, yet its callback must come first, so that the newer
    // choice has the last word.
    expect(callback).toHaveBeenCalledBefore(newer);
  });

  it("hands nothing back when the user leaves", async () => {
    const pressLeft = vi.fn();
    const { tap, text, closes, callback } = await openPicker("CouponWholeUsePage", {
      coupons: sections(),
      pressLeft,
    });
    expect(text()).toContain("使用优惠券(可用券3张)");
    await tap("返回");
    await closes();
    // Leaving calls `pressLeft` once and gives no result.
    expect([pressLeft.mock.calls.length, callback.mock.calls.length]).toEqual([1, 0]);
  });
});
