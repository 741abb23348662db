/*
 * Taps through sheets that buy goods past the cart while the service's answers are held back, then
 * compares the open pages with those expected. Each test first draws its page with open, which
 * returns the buying itself as a function, so that requests can be held between the two. Timers
 * are faked, so delays pass only through wait or the faked clock's own advance.
 */
import { openScene } from "@globals";
import { hold } from "@service/control";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { arrivalAt, openKeys } from "./navigation";
import { recordOf } from "./sceneRecords";
import { signInDemoUser } from "./signIn";
import { allowQuickTaps } from "./taps";

beforeEach(() => {
  // During one of the day's flash sales.
  vi.useFakeTimers({ now: new Date("2026-03-18T09:00+08:00"), shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  signInDemoUser();
  allowQuickTaps();
});

/** Where goods are bought past the cart: what opens their sheet, and its button. */
const SHEETS = [
  ["GoodsDetailsPage", "立即购买", "立即购买"],
  ["CarLifeSecKillDetail", "带64G卡2K/1件", "立即抢购"],
  ["CarLiveGroupPurchaseDetail", "单独购买", "确 定"],
  ["CarLiveGroupPurchaseDetail", "2人团", "确 定"],
] as const;

const wait = (ms: number) => settle(() => vi.advanceTimersByTimeAsync(ms));

/**
 * The returned function can be called again: a second call finds and taps the same texts, which
 * opens the sheet anew.
 */
async function open(key: string, ...taps: string[]) {
  const screen = await drawScene(key, recordOf(key));
  return async () => {
    for (const text of taps) {
      await screen.shows(text);
      await screen.tap(text);
    }
    await wait(300);
  };
}

const holdAll = (times?: number) => {
  const releases = ["addCar", "buyNumber"].map((path) => hold({ path, ...(times && { times }) }));
  return () => settle(() => releases.map((release) => release()));
};

test.each([...SHEETS, ["ActHelpDetail", "直接购买", "立即购买"] as const])(
  "%s, %s: no checkout slides over a page that was opened since",
  async (key, ...taps) => {
    const buy = await open(key, ...taps);
    const release = holdAll();
    await buy();
    await settle(() => openScene("AboutInfo"));
    await release();
    await wait(1000);
    expect(openKeys()).toEqual([key, "AboutInfo"]);
  },
);

test.each(SHEETS)(
  "%s, %s: a sheet that is opened anew buys, though the first try hangs",
  async (key, ...taps) => {
    const buy = await open(key, ...taps);
    const release = holdAll(1);
    // The first call's request is the one held. The second gets through to the settlement, and the
    // late release of the first must not stack another checkout on it.
    await buy();
    await buy();
    await arrivalAt("RealgoodsSettlement");
    await release();
    await wait(1000);
    expect(openKeys()).toEqual([key, "RealgoodsSettlement"]);
  },
);
