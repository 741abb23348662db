/*
 * Checks the tap guard, the back key and the small text and picture helpers. The first two measure
 * gaps between calls, so time is faked and moved by hand. Last taps are kept in the module and
 * outlive a test, which is why the order of taps matters.
 */
import { standIn } from "@platform/native/registry";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { onBackForAndroid } from "./backHandler";
import { HelperUtils } from "./HelperUtils";

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/**
 * `after` is the time since the previous tap, as the clock moves first.
 */
const tap = (key?: string, after = 0) => {
  vi.advanceTimersByTime(after);
  return HelperUtils.checkQuick(key);
};

it("refuses taps that follow too soon, each key by itself", () => {
  // Taps fall at 0, 500, 1000 and 1800 ms. The third is refused although 1000 ms have passed since
  // the accepted one, because the refused tap at 500 restarted the gap; exactly 800 is enough.
  expect([tap(), tap(undefined, 500), tap(undefined, 500), tap(undefined, 800)]).toEqual([
    true,
    false,
    false,
    true,
  ]);
  expect([tap("buy"), tap("share"), tap("buy", 799)]).toEqual([true, true, false]);
});

it("goes back a scene, and leaves the app from the first one at the second press within two seconds", () => {
  const exitApp = vi.fn();
  standIn("DeviceInfoModule", { exitApp });
  const toast = vi.fn();
  const pop = vi.fn().mockReturnValueOnce(true).mockReturnValue(false);
  HelperUtils.handleAndroidBackAction({ pop }, toast);
  const press = (after: number) => {
    vi.advanceTimersByTime(after);
    // The counts are running totals, not those of one press.
    return [onBackForAndroid(), toast.mock.calls.length, exitApp.mock.calls.length];
  };
  // The first press pops a scene. The third comes 1 ms too late, so it asks again and starts a new
  // two seconds; the fourth, at exactly 2000, leaves.
  expect([press(0), press(0), press(2001), press(2000)]).toEqual([
    [true, 0, 0],
    [true, 1, 0],
    [true, 2, 0],
    [false, 2, 1],
  ]);
});

const { formatNumber, emojiFilter, isPhoneValidate, replaceSpecialTextView, ThumbnailsUri } = HelperUtils;
const picture = { uri: "https://p.example/a/b.jpg", id: 1 };

// The smaller picture is `_400` only in a window narrower than 640; a wider one gives `_200`.
it.each([
  ["groups of three digits", formatNumber("-1234567.9"), "-1,234,567"],
  ["no group for three digits", formatNumber(999), "999"],
  ["one space for an emoji", emojiFilter("车🚗好"), "车 好"],
  ["no for ten digits", isPhoneValidate("1380013800"), false],
  ["yes for a mobile number", isPhoneValidate("13800138000"), true],
  ["a view between the pieces", replaceSpecialTextView("3天5小时", "\\d", 0), ["", 0, "天", 0, "小时"]],
  ["a smaller picture", ThumbnailsUri(picture, "i400").uri, "https://p.example/a/b_400_400.jpg"],
  ["the picture itself for an unknown size", ThumbnailsUri(picture, "i1"), picture],
  ["what is no address as it is", ThumbnailsUri(JSON.parse('{"uri":5}'), "i400"), { uri: 5 }],
])("gives %s", (_, given, expected) => expect(given).toEqual(expected));
