/*
 * Moves the phone's date past midnight, to the end of an appointment or behind the service's
 * clock, and checks that pages follow. Only Date is faked, so timers run in real time while the
 * date stands still until goTo sets it. A page that is already drawn learns of the new date
 * through wake, which therefore has to come after goTo.
 */
import { today } from "@app/services/times";
import { MINUTE, moveAhead, now } from "@service/clock";
import { bend } from "@service/control";
import { reset } from "@service/state";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { watchRequests } from "./requests";
import { recordOf } from "./sceneRecords";
import { signInDemoUser } from "./signIn";

// All tests run in a zone where it is still yesterday for most of China's day.
const goTo = (time: string) => vi.setSystemTime(new Date(`${time}+08:00`));
const wake = () => settle(() => document.dispatchEvent(new Event("visibilitychange")));

beforeEach(() => {
  vi.useFakeTimers({ toFake: ["Date"] });
  onTestFinished(() => void vi.useRealTimers());
  goTo("2026-12-31T22:00");
  reset();
  signInDemoUser();
});

test.each([
  ["SecKillNewCarDetail", 0, "seckill/1", "00:00:19:5"],
  ["SecKillNewCarChannel", 0, "seckill/list", "00:00:19:5"],
  ["NewCarChannel", 4, "bid-mapi/channel", "00天00时19分5"],
])(
  "on a phone that is ten minutes slow, %s counts down as the service does",
  async (key, index, path, left) => {
    moveAhead(10 * MINUTE);
    // 20 minutes less half a second leave 19 minutes and 59.5 seconds, so the expected text stops
    // at the tens digit 5 and fits 50 to 59 seconds. Counted by the phone's own slow clock it
    // would be 29 minutes.
    const startsAt = now() + 20 * MINUTE - 500;
    const goodsSku = { name: "车" };
    const activity = { status: 4, activityStartTime: startsAt, goodsSku };
    const auction = { status: 0, beginTimeStamp: startsAt };
    bend({
      path,
      data: { activity, merchant: {}, hotGoods: [key === "NewCarChannel" ? auction : activity] },
    });
    const screen = await drawScene(key, { index, goodsSkuId: 1 });
    await screen.shows(left);
  },
);

test.each([
  [
    "WashCarOrder",
    ["预约时间", "明天 (1月1日)", "09:00-10:00"],
    "今天 (1月1日) 09:00-10:00",
    "今天 (1月1日)",
  ],
  ["SelectTime", ["明天"], "今天1月1日明天1月2日", "今天1月1日"],
  ["NSelfMainSelectTimePage", ["1-01"], "周五1-01周六1-02", "1-01"],
])(
  "%s moves its days when the phone wakes in the new year, and keeps the one that was chosen",
  async (key, taps, text, chosen) => {
    const screen = await drawScene(key, recordOf(key));
    for (const tapped of taps) await screen.tap(tapped);
    // 07:00 at +08:00 is 23:00 on 31 December in UTC, so a page that took its day from UTC would
    // still show the old year.
    goTo("2027-01-01T07:00");
    await wake();
    await screen.shows(text);
    expect(screen.text()).not.toMatch(/12月31日|12-31/);
    // The choice follows the date, not its label: what was tapped as 明天 is 今天 by now and has to
    // stay selected.
    expect(screen.place.querySelector("[role=tab][aria-selected=true]")?.textContent).toContain(chosen);
  },
);

test.each(["MsgList", "SystemInformation"])("%s tells no more of today once that is over", async (key) => {
  const screen = await drawScene(key, recordOf(key));
  await screen.shows("今天 ");
  goTo("2027-01-01T07:00");
  await wake();
  await screen.shows("2026年12月31日");
  expect(screen.text()).not.toContain("今天 ");
});

test("the calendar begins with the month in which the phone wakes", async () => {
  const screen = await drawScene("NSelfMainSelectCalendar");
  await screen.shows("2026年12月");
  goTo("2027-01-01T07:00");
  await wake();
  expect(screen.text()).not.toContain("2026年12月");
});

test.each([
  ["MaintainPayment", "去支付", "粤A8K62Q"],
  ["SprayPayment", "去支付", ""],
  ["YearCarMaintainPayment", "提交订单", ""],
])("%s orders nothing for an hour that is over by then", async (key, button, known) => {
  const sent = watchRequests();
  const visit = { day: today(), slot: "23:00-23:30" };
  const screen = await drawScene(key, { ...recordOf(key), visit });
  await screen.shows(known);
  // The slot ends at 23:30, and that very minute already counts as over. The page was drawn at
  // 22:00, when the slot was still ahead.
  goTo("2026-12-31T23:30");
  await screen.tap(button);
  expect(await screen.told()).toBe("当前时间段已失效");
  expect(sent.filter(({ url }) => /order|createBespeak/i.test(url))).toEqual([]);
});
