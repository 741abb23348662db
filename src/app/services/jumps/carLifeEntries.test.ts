/*
 * Checks the two page ids that car life takes over: the year card, which depends on sign-in and
 * the service's answer, and maintenance. A fake transport supplies the answers, and the router's
 * callback notes each opened scene with its id or url.
 */
import { setUser } from "@globals";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { setTransport } from "@platform/transport";
import { settle } from "@test/draw";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { userYearCarInfo } from "../user/yearCard";
import { takeCarLifeEntries } from "./carLifeEntries";
import { jumpTo } from "./PageJumpRegistry";

let opened: unknown[];
let stop: () => void;

beforeEach(() => {
  opened = [];
  const screen = async () => ({ default: () => null });
  const keys = ["MainScreen", "BeforeMainterance", "NSelfMainTainPage", "MyCardDetail", "CommonWebView"];
  router.start(
    keys.map((key) => [key, screen]),
    (action) => action.type === "push" && opened.push([action.key, action.params.id ?? action.params.url]),
  );
  stop = takeCarLifeEntries();
});
// The handlers and the logout listener are shared module state and would otherwise reach into the
// next case.
afterEach(() => {
  stop();
  setUser({});
});

const jump = async (pageId: string) => {
  jumpTo({ pageId, url: "https://offer.test" });
  await settle(vi.dynamicImportSettled);
};

it("opens the card once for two quick taps", async () => {
  const text = JSON.stringify({ code: "0000", data: { hasCard: true, defalutCard: { id: 88 } } });
  const waiting: (() => void)[] = [];
  setTransport(() => new Promise((done) => waiting.push(() => done({ ok: true, status: 200, text }))));
  setUser({ token: "t" });
  // Both taps are made before any answer arrives, so both remember the same shown screen. The
  // first to go on opens the card; the second then finds another screen shown and stops.
  await Promise.all([jump("3010"), jump("3010")]);
  for (const answer of waiting) answer();
  await settle();
  expect(opened).toEqual([["MyCardDetail", 88]]);
});

it("sends card holders to their card and others to the offer", async () => {
  let card: object = { hasCard: true, defalutCard: { id: 88 } };
  let code = "0000";
  setTransport(async () => ({ ok: true, status: 200, text: JSON.stringify({ code, data: card }) }));
  // Signed out, the jump leads straight to the offer.
  await jump("3010");
  setUser({ token: "t" });
  await jump("3010");
  // A default card alone is not enough: without `hasCard` the offer opens.
  card = { hasCard: false, defalutCard: { id: 88 } };
  await jump("3010");
  // An unsuccessful answer opens neither card nor offer, hence three scenes for four jumps.
  code = "LIFE001";
  await jump("3010");
  expect(opened).toEqual([
    ["CommonWebView", "https://offer.test"],
    ["MyCardDetail", 88],
    ["CommonWebView", "https://offer.test"],
  ]);
  expect(userYearCarInfo).toEqual({ hasCard: false, defalutCard: { id: 88 } });
  events.emit("HAS_LOGOUT_NOTIFY", {});
  expect(userYearCarInfo).toEqual({});
});

it("leads to the notes on maintenance first, as long as the main screen stands", async () => {
  await jump("1501");
  // Once stopped, 1501 falls back to the table's scene, which gets the record and thus its url.
  stop();
  await jump("1501");
  expect(opened).toEqual([
    ["BeforeMainterance", undefined],
    ["NSelfMainTainPage", "https://offer.test"],
  ]);
});
