/*
 * Checks what the sale components draw at fixed moments. In the card and countdown tests the clock
 * is faked before anything is drawn, so the remaining time can be written out as exact text. The
 * channel test runs on the real clock and bends the service's answer instead. Real timers come
 * back after every test, so a frozen clock can't leak into the next one.
 */
import { bend } from "@service/control";
import { refuse } from "@service/types";
import { draw, settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { afterEach, expect, it, vi } from "vitest";
import { GoodsDetailReact } from "./GoodsDetailReact";
import { SecKillCard } from "./SecKillCard";
import SecKillNewCarChannel from "./SecKillNewCarChannel";
import { TimeCountDownReact } from "./TimeCountDownReact";

const HOUR = 3_600_000;
afterEach(() => void vi.useRealTimers());

// Sale times are in milliseconds and the clock stands at 0, so a time equals what remains. 25
// hours gives one day and one hour, 01:01:00:00, and the text "1000" counts as one second. A time
// already past draws no digits, so the name follows the caption directly.
it.each([
  [{ status: 2, subscribeStatus: 1, subscribeEndTime: 25 * HOUR }, {}, /^距预约结束01:01:00:00.*已预约$/],
  [{ status: 3, activityStartTime: "1000" }, {}, /^距开抢开始00:00:00:01.*即将开抢$/],
  [{ status: 4, activityStartTime: -HOUR }, {}, /^距开抢开始车/],
  [{ status: 5 }, { saleStockNum: 0 }, /仅剩2辆已售罄$/],
  [{ status: 5 }, { saleStockRemainNum: 0 }, /仅剩2辆$/],
  [{ status: 6 }, {}, /^该抢购已结束已结束车/],
])("a card of %j %j", async (activity, sku, text) => {
  vi.useFakeTimers({ now: 0 });
  const goodsSku = { name: "车", saleStockNum: 3, saleStockRemainNum: 3, remainEligibleCount: 2, ...sku };
  const { place } = await draw(<SecKillCard activity={{ ...activity, goodsSku }} />);
  expect(place.textContent).toMatch(text);
});

it("a card's count goes when it has run out, and the card stays as it was", async () => {
  vi.useFakeTimers({ now: 0 });
  const { place } = await draw(<SecKillCard activity={{ status: 4, activityStartTime: HOUR }} />);
  // Moving the clock fires no timer by itself; the ticks advanced next find the end already an
  // hour past.
  vi.setSystemTime(2 * HOUR);
  await settle(() => vi.advanceTimersByTime(3000));
  expect(place.textContent).toMatch(/^距开抢开始[^:]*$/);
});

it("the channel keeps its stored sales when the service refuses, and says why", async () => {
  await (await drawScreen(<SecKillNewCarChannel />)).shows("热门抢购");
  bend({ path: "seckill/list", refuse: refuse("9999", "系统繁忙") });
  const { shows } = await drawScreen(<SecKillNewCarChannel />);
  await shows("系统繁忙");
  await shows("热门抢购");
});

// At 16:00 with one second run, 18:30 leaves 02:29:59. The same time a month later is 746 hours
// away, and the hours stop at 99.
it.each([
  [2, "20170512183000", "02:29:59"],
  [2, "20170612183000", "99:29:59"],
  [2, "no date", "00:00:00"],
  [1, "", "00:00:00"],
])("the plain countdown to a moment of type %i, %j", async (timeType, timeSource, text) => {
  vi.useFakeTimers({ now: new Date("2017-05-12T16:00+08:00") });
  const { place } = await draw(<TimeCountDownReact timeType={timeType} timeSource={timeSource} />);
  await settle(() => vi.advanceTimersByTime(1000));
  expect(place.textContent).toBe(text);
});

it("the tab bar of two parts comes with the lower one", async () => {
  const { place, tap, shows } = await draw(
    <GoodsDetailReact renderTabBar={() => <nav>标签</nav>}>
      <p>上</p>
      <p>下</p>
    </GoodsDetailReact>,
  );
  expect(place.querySelector("nav")).toBeNull();
  await tap("上拉查看图文详情");
  await shows("标签");
  expect(place.querySelector("nav")?.parentElement?.style.opacity).toBe("1");
});
