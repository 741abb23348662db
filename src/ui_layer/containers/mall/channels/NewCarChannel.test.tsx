/*
 * Drives the mall and its channels through drawn scenes: it taps by visible text, bends the
 * server's answers and checks the words shown, the statistics counted, the scenes opened and the
 * copies stored. Timers and the clock are faked for each test, so waits and countdowns are stepped
 * with `pass`. Where the calls made by the opening itself should stay out of a result, the spy is
 * set after the scene has opened.
 */
import { HelperUtils, STORAGE } from "@globals";
import { router } from "@platform/router/Router";
import { moveAhead } from "@service/clock";
import { bend, hold, straighten } from "@service/control";
import { refuse } from "@service/types";
import { draw, settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { allowQuickTaps } from "@test/taps";
import { pass } from "@test/time";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { LotteryTimeCounter } from "./lottery/LotteryTimeCounter";
import { OlderChannelBar } from "./NewCarChannelBar";

const FIXED = "fixedbuy/channel";
const FLOOR = "c2bchannel-mapi/channel";
const AUCTION = "bid-mapi/channel";
const GROUP = "groupbuy-mapi/channel";
const LOTTERY = "oneyuanbuy-mapi/channel";
const DAY_MS = 86_400_000;

/**
 * Writes the first tab list as one string with `*` before the selected tab, so order and choice
 * are checked together; without a tab list it is empty.
 */
const tabsOf = (place: Element) =>
  [...(place.querySelector("[role=tablist]")?.querySelectorAll("[role=tab]") ?? [])]
    .map((tab) => `${tab.getAttribute("aria-selected") === "true" ? "*" : ""}${tab.textContent}`)
    .join(" ");

async function openMall(index: unknown) {
  const mall = await drawScene("NewCarChannel", { index });
  await pass(50);
  return mall;
}

/** The scenes that are asked for from now on. */
function watchScenes() {
  const opened: unknown[] = [];
  vi.spyOn(router, "push").mockImplementation((key, params) => opened.push([key, params]) > 0);
  vi.spyOn(router, "pushIf").mockImplementation((_may, key, params) => opened.push([key, params]) > 0);
  return opened;
}

beforeEach(async () => {
  // Awaited before the timers are faked, so that the storage call cannot hang on a timer that
  // nobody moves.
  await STORAGE.removeStartingWith("");
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe("the mall", () => {
  // No index and 7 both land on page 1, and "3" counts as 3. Page 5 has no tab, so nothing is
  // marked and the bar keeps its given order. Pages 4 and 5 count no visit.
  it.each([
    [undefined, "*一口价 限时抢购 询底价 团购 竞拍", "更多一口价", [[2]]],
    [7, "*一口价 限时抢购 询底价 团购 竞拍", "更多一口价", [[2]]],
    ["3", "*询底价 一口价 限时抢购 团购 竞拍", "更多询底价", [[19]]],
    [4, "*竞拍 一口价 限时抢购 询底价 团购", "更多竞拍", []],
    [5, "一口价 限时抢购 询底价 团购 竞拍", "抽出幸运者", []],
  ])("opens at index %s", async (index, tabs, text, counted) => {
    // Set before the opening, as the first visit is counted while the scene mounts.
    const count = vi.spyOn(HelperUtils, "uploadAction");
    const { place, shows } = await openMall(index);
    await shows(text);
    expect(tabsOf(place)).toBe(tabs);
    expect(count.mock.calls).toEqual(counted);
  });

  it("orders its bar by the latest choice, and counts a page again without loading it again", async () => {
    const { place, tap, text, shows } = await openMall(1);
    const count = vi.spyOn(HelperUtils, "uploadAction");
    await tap("团购");
    await tap("询底价");
    // From 1 2 3 6 4 the taps give 6 1 2 3 4 and then 3 6 1 2 4. The page below is still the first
    // one, as it follows 200 ms later.
    expect(tabsOf(place)).toBe("*询底价 团购 一口价 限时抢购 竞拍");
    expect(text()).toContain("更多一口价");
    await pass(200);
    await shows("更多询底价");

    const sent = watchRequests();
    await tap("询底价");
    await pass(200);
    // Both early taps are counted once their wait is over, then the third. That one finds its page
    // already open, and the same key keeps it mounted, so no request goes out.
    expect(count.mock.calls).toEqual([[72], [19], [19]]);
    expect(sent).toEqual([]);
  });

  it("changes no channel while it slides out", async () => {
    const { tap, place } = await openMall(1);
    await tap("团购");
    const count = vi.spyOn(HelperUtils, "uploadAction");
    await settle(() =>
      place.querySelector<HTMLElement>("[data-scene=NewCarChannel] [aria-label=返回]")?.click(),
    );
    // Longer than the bar's wait of 200 ms, so a choice still pending would have been counted by
    // now.
    await pass(210);
    expect(count).not.toHaveBeenCalled();
  });

  it("had a bar that put the choice before the others, and took no tap on it", async () => {
    const setIndex = vi.fn();
    const { place, tap } = await draw(<OlderChannelBar height={80} setIndex={setIndex} />);
    // The first tap hits the tab already chosen and is ignored, which leaves 6 and 4 for
    // `setIndex`. The last choice stands before the given order, and 团购 is back at its end.
    for (const label of ["一口价", "团购", "新车拍卖"]) await tap(label);
    await pass(200);
    expect(tabsOf(place)).toBe("*新车拍卖 一口价 限时抢购 询底价 一元夺宝 团购");
    expect(setIndex.mock.calls).toEqual([[6], [4]]);
  });

  it.each([
    [1, FIXED, "爆款推荐"],
    [3, FLOOR, "人正在询价"],
    [4, AUCTION, "专场拍卖"],
    [5, LOTTERY, "最新揭晓"],
    [6, GROUP, "立即参团"],
  ])("page %i tells a failure, and lives on its stored copy once it has one", async (index, path, cars) => {
    // The first opening has no copy to fall back on, so the failure is shown; the reload that
    // follows leaves the copy for the second opening.
    bend({ path, status: 503 });
    const first = await openMall(index);
    await first.shows("加载失败");
    straighten();
    allowQuickTaps();
    await first.tap("重新加载");
    await first.shows(cars);
    await first.close();

    bend({ path, status: 503 });
    const second = await openMall(index);
    await second.shows(cars);
    expect(second.text()).not.toContain("加载失败");
  });

  it.each([
    [1, "更多一口价 >", 3, 1],
    [3, "更多询底价 >", 20, 0],
    [4, "更多竞拍 >", 53, 4],
    [6, "更多团购 >", 73, 3],
  ])("page %i leads on by %s", async (index, button, statistic, selecrSeverItemIndex) => {
    const { tap, shows } = await openMall(index);
    await shows(button);
    const count = vi.spyOn(HelperUtils, "uploadAction");
    const opened = watchScenes();
    await tap(button);
    expect(count).toHaveBeenCalledWith(statistic);
    expect(opened).toEqual([
      ["SearchCarList", { searchTitleStr: "", selecrSeverItemIndex, from: null, CarTypeStr: null }],
    ]);
  });
});

describe("fixed prices", () => {
  const car = (name: string, fixedPriceStr: string, suggestPriceStr: string) => ({
    name,
    fixedPriceStr,
    suggestPriceStr,
    saleStockRemainNum: 2,
    linkObj: { pageId: "0802", name },
  });

  // Three cars follow the first one, so 丁 would stand alone in its row and is left out. Guide
  // prices show when they are higher as numbers: 105.00 over 95.00 counts, though as text it would
  // sort lower, while 9.00 against 9.00 and 6.00 against 7.00 do not.
  it("fills whole rows, strikes only a higher guide price, and opens the tapped car", async () => {
    const hotGoods = [
      car("甲 一 2025款", "9.00", "9.00"),
      ...["乙", "丙", "丁"].map((name) => car(name, "8.00", "8.50")),
    ];
    const selectedGoods = [car("戊", "95.00", "105.00"), car("己", "7.00", "6.00")];
    bend({ path: FIXED, data: { topBanners: [], secondBanners: [], hotGoods, selectedGoods } });
    const { tap, shows, text } = await openMall(1);
    await shows(
      "甲 一￥9.00万剩余：2辆",
      "丙￥8.00万￥8.50万剩2辆品牌精选戊￥95.00万￥105.00万己￥7.00万更多",
    );
    expect(text()).not.toContain("丁");
    const opened = watchScenes();
    await tap("丙");
    await vi.waitFor(() => expect(opened).toMatchObject([["SearchCarList", { name: "丙" }]]));
  });

  it("neither shows nor stores a record that lacks a section", async () => {
    const stored = { topBanners: [], secondBanners: [], hotGoods: [car("旧车", "9.00", "9.00")] };
    await STORAGE.save({ key: "FixPriceChannelPage", data: stored });
    // Without both banner lists the answer is dropped whole: 旧车 stays on the page and in storage.
    bend({ path: FIXED, data: { hotGoods: [car("新到", "9.00", "9.00")] } });
    const { shows, text } = await openMall(1);
    await shows("旧车");
    expect(text()).not.toContain("新到");
    expect(await STORAGE.load({ key: "FixPriceChannelPage" })).toEqual(stored);
  });
});

describe("floor prices", () => {
  it("keeps the stored sections that the answer lacks, and stores the answer as it came", async () => {
    const series = (index: number, carSerialName: string) => ({ index, items: [{ carSerialName }] });
    await STORAGE.save({ key: "InquiryBasePriceChannel", data: [series(2, "旧热门"), series(6, "旧车系")] });
    // Section 2 is then shown from the copy and section 6 from the answer. What gets stored is the
    // answer alone, so 旧热门 is gone from the copy afterwards.
    bend({ path: FLOOR, data: { floors: [series(6, "新车系")] } });
    const { shows, text } = await openMall(3);
    await shows("旧热门", "新车系");
    expect(text()).not.toMatch(/旧车系|选车中心/);
    expect(await STORAGE.load({ key: "InquiryBasePriceChannel" })).toEqual([series(6, "新车系")]);
  });

  it("starts a search from a brand, a price and a level", async () => {
    const { tap, shows } = await openMall(3);
    await shows("条件选车");
    await tap("条件选车");
    await shows("10-15万");
    const opened = watchScenes();
    for (const choice of ["秋津", "10-15万", "MPV"]) await tap(choice);
    expect(opened).toMatchObject([
      ["SelectCarCenter", { hotBrandItem: { name: "秋津" } }],
      ["SearchCarList", { selecrSeverItemIndex: 0, priceId: 3 }],
      ["SearchCarList", { selecrSeverItemIndex: 0, levelId: 7 }],
    ]);
  });
});

describe("auctions", () => {
  // Begin and end share one stamp, so the time left is the same whichever of them the status
  // picks.
  const auction = (status: number, endsIn: number) => ({
    status,
    highestPriceStr: `${status}0万`,
    auctionItem: { activityId: 7 },
    beginTimeStamp: Date.now() + endsIn,
    endTimeStamp: Date.now() + endsIn,
  });

  // 90,061,900 ms are 1 day, 1 hour, 1 minute and 1.9 seconds, and the spare 900 ms in both times
  // cover what the opening takes. Only the first answer is bent: once the 3.9 seconds have run
  // out, the new request gets the usual data, known here by 拍卖预告.
  it("counts down the open ones, and asks again when one has run out", async () => {
    bend({
      path: AUCTION,
      times: 1,
      data: { startGoods: [auction(0, 90_061_900), auction(1, 3900), auction(2, 0)] },
    });
    const { text, shows } = await openMall(4);
    expect(text()).toMatch(/距开始01天01时01分01秒.*当前价：¥10万.*距结束00天00时00分03秒/);
    expect(text()).not.toContain("活动已结束");
    await pass(6100);
    await shows("拍卖预告");
  });

  it.each([
    ["5001", "竞拍维护中"],
    ["APBAE3003", "授权失败"],
  ])("tells a refusal by %s over a stored auction, which shows zeros once it is over", async (code, why) => {
    await STORAGE.save({ key: "AuctionNewCarChannel", data: { hotGoods: [auction(1, -6 * DAY_MS)] } });
    bend({ path: AUCTION, refuse: refuse(code, why) });
    const { shows } = await openMall(4);
    await shows("距结束00天00时00分00秒", why);
    const sent = watchRequests();
    // A countdown that was over from the start must not ask again, or a stale copy would cause
    // request after request.
    await pass(60_000);
    expect(sent.filter(({ url }) => url.includes(AUCTION))).toEqual([]);
  });

  // `startGoods` is no list, so it is dropped and with it `noticeGoods`, although that one is well
  // formed; `hotGoods` stands before it and stays.
  it("leaves out a list that is none, and those after it", async () => {
    bend({
      path: AUCTION,
      data: { hotGoods: [auction(1, DAY_MS)], startGoods: 1, noticeGoods: [auction(0, DAY_MS)] },
    });
    const { shows, text, tap } = await openMall(4);
    await shows("爆款推荐");
    expect(text()).not.toMatch(/专场拍卖|拍卖预告/);
    const opened = watchScenes();
    await tap("立即竞拍");
    expect(opened).toEqual([["AuctionNewCarDetail", { activityId: 7 }]]);
  });
});

describe("group buys", () => {
  it("marks each group by its status, names its colours and opens it", async () => {
    const activitySku = { goodsName: "安澜", goodsSkuId: 9, spec: [{ 外观: "白" }, { 内饰: "黑" }] };
    // The id equals the status, so the opened group can be told from its `activityApplyId`: 8 is
    // the one shown as 已成团. For status 0 the expected text goes straight from 5人团 to the price,
    // with no button between.
    const groups = [7, 3, 8, 0].map((status) => ({
      id: status,
      status,
      groupNumber: 5,
      actPriceStr: "9.80",
      activitySku,
    }));
    bend({ path: GROUP, data: { startGroupGoods: groups } });
    const { shows, tap } = await openMall(6);
    await shows(
      "5人团立即参团¥ 9.80万¥ 0.00万安澜 白外观/ 黑内饰",
      "即将开团即将开始",
      "已成团已结束",
      "5人团¥",
    );
    const opened = watchScenes();
    await tap("已成团");
    expect(opened).toEqual([["GroupPurchaseDetail", { activityApplyId: 8, goodsSkuId: 9 }]]);
  });

  it("tells of an answer without data, and keeps its copy", async () => {
    const stored = { startGroupGoods: [{ status: 7 }] };
    await STORAGE.save({ key: "GroupChannelPage", data: stored });
    bend({ path: GROUP, data: null });
    const { told, shows } = await openMall(6);
    expect(await told()).toBe("暂无数据");
    await shows("立即参团");
    expect(await STORAGE.load({ key: "GroupChannelPage" })).toEqual(stored);
  });
});

describe("the lottery", () => {
  it("counts down to a draw, and then shows its winner", async () => {
    await (await openMall(5)).close();
    // The quickest stage has sold out by then.
    moveAhead(3.5 * 60_000);
    const { shows, text } = await openMall(5);
    await shows("爆款推荐嘉屿小满", "揭晓倒计时00:00:");
    // Less than a minute is left here. After 30 seconds the draw is running, and 3 more bring the
    // winner.
    await pass(30_000);
    expect(text()).toContain("正在开奖中...");
    await pass(3000);
    await shows("获得者:");
    expect(text()).not.toContain("揭晓倒计时");
  });

  it("has a counter to a local time, which rests at zero", async () => {
    // From 09:28:30 to 09:30:00 are 90 seconds, so one second later 89 remain. The source names no
    // offset, so these times fit only where it is read as +08:00. The 95 seconds then run past the
    // end.
    vi.setSystemTime(new Date("2026-03-18T09:28:30+08:00"));
    const { text } = await draw(<LotteryTimeCounter timeSource="20260318093000" />);
    await pass(1000);
    expect(text()).toBe("00:01:29");
    await pass(95_000);
    expect(text()).toBe("00:00:00");
  });

  it("counts days as hours, and asks once however often the stage's page calls back", async () => {
    // 90,090 seconds are 25 hours and 90 seconds, hence 25:01:30 rather than a day and an hour.
    const recommend = { skuName: "青柠", lotteryTimeSec: 90_090, lotteryInfo: { status: 3 } };
    bend({ path: LOTTERY, times: 1, data: { recommend, present: [{ skuName: "落单" }] } });
    const { text, tap } = await openMall(5);
    expect(text()).toContain("25:01:30");
    expect(text()).not.toContain("落单");

    const push = catchOpenings();
    await tap("青柠");
    const [key, params] = push.mock.calls[0] ?? [];
    expect([key, params?.lottery]).toEqual(["MyDuoBaoDetails", recommend]);
    const sent = watchRequests();
    // Holding the answer keeps the first request open while `refresh` is called again, so a second
    // one would show in `sent`.
    const release = hold({ path: LOTTERY });
    const refresh = params?.refresh;
    if (typeof refresh === "function") await settle(() => [refresh(), refresh()]);
    await settle(release);
    expect(sent.filter(({ url }) => url.includes(`${LOTTERY}?cityName=`))).toHaveLength(1);
  });
});
