/*
 * Drives the goods list as a user would, by taps and typing, and checks both the prices on screen
 * and the requests sent. Each test opens the scene through a shared helper that records the
 * skuList requests from the start. Control calls delay or fail chosen answers, which makes races
 * and broken pages repeatable. The expected prices depend on the goods that the test service
 * holds.
 */
import { hotKeywords } from "@app/services/search/searchWords";
import { dataOf } from "@network/read";
import { router } from "@platform/router/Router";
import { Scroll } from "@platform/view/Scroll";
import { bend, hold } from "@service/control";
import { settle, write } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { afterEach, expect, it, vi } from "vitest";
import { NO_FILTER, searchGoods } from "./goodsSearch";

/**
 * The watch must start before the scene is drawn, or the first request would be missed. Prices are
 * read from the screen text in drawn order, so the checks cover sorting as well as content, and
 * lists waits until exactly those prices show.
 */
async function open(params: Record<string, unknown>) {
  const sent = watchRequests();
  const screen = await drawScene("CommidityList", params);
  const asked = () =>
    sent.filter(({ url }) => url.includes("skuList")).map(({ body }) => JSON.parse(String(body)));
  const prices = () => [...screen.text().matchAll(/¥ (\d+\.\d\d)/g)].map(([, yuan]) => Number(yuan));
  const lists = (...yuan: number[]) => vi.waitFor(() => expect(prices()).toEqual(yuan));
  return { ...screen, asked, prices, lists };
}

// Removes the spy on Scroll, which would otherwise change paging in later tests.
afterEach(() => vi.restoreAllMocks());

it("sorts a category by the prices after reductions, whichever answer comes last", async () => {
  const screen = await open({ code: "0101" });
  await screen.lists(139, 299, 268);
  // Holds back one answer, that of the first tap on the price. The second tap's answer overtakes
  // it, and the list must stay descending after the late one is released.
  const release = hold({ path: "skuList", times: 1 });
  await screen.tap("价格");
  await screen.tap("价格");
  await screen.lists(299, 268, 139);
  await settle(release);
  await screen.tap("切换为网格");
  expect(screen.prices()).toEqual([299, 268, 139]);
  expect(screen.asked().map(({ code, ecPrice }) => [code, ecPrice])).toEqual([
    [["0101"], null],
    [["0101"], "ASC"],
    [["0101"], "DESC"],
  ]);
});

it("starts by price for a jump, filters by brand and price, and drops all that for the newest", async () => {
  const screen = await open({ pageId: "1802", code: "0101" });
  await screen.lists(139, 268, 299);
  expect(screen.asked()[0]).toMatchObject({ ecPrice: "ASC", startOfPrice: null, endOfPrice: 999999999 });
  await screen.tap("筛选");
  await screen.tap("润驰");
  const [lowest, highest] = screen.place.querySelectorAll("input");
  if (!lowest || !highest) throw new Error("no price fields");
  // The limits are typed the wrong way round on purpose; they apply as 100 to 280. Of the three
  // goods, 299 is too dear, and 139 lies within the range, so it is the brand that excludes it.
  await write(lowest, "280");
  await write(highest, "100");
  await screen.tap("确定");
  await screen.lists(268);
  await screen.tap("最新");
  await screen.lists(139, 299, 268);
});

it("leaves its category for a keyword, also after finding nothing", async () => {
  const screen = await open({ code: "0101", searchTitleStr: "轮胎" });
  await screen.shows("没有找到合适的商品");
  await screen.tap("轮胎");
  await screen.shows("热门搜索");
  await screen.tap("静音轮胎");
  await screen.lists(629);
  // The keyword replaces the category, so code is null, and paging begins again at 1.
  expect(screen.asked().at(-1)).toMatchObject({ code: null, key: "静音轮胎", start: 1 });
});

it("finds goods for every hot keyword", async () => {
  const words = await hotKeywords(2);
  const query = { ...NO_FILTER, code: undefined, merchantId: "", ecPrice: null };
  // Without this check an empty list of words would let the loop pass with nothing tested.
  expect(words).not.toEqual([]);
  for (const keyword of words)
    expect(dataOf(await searchGoods({ ...query, keyword }, 1))?.total, keyword).toBeGreaterThan(0);
});

it("leads back into the search box that opened it", async () => {
  const carLiveBackFun = vi.fn();
  const screen = await open({ carLiveBackFun });
  await screen.tap("请输入商品名称");
  // The scene below must be showing again and the callback must have run exactly once.
  expect([router.shown?.key, carLiveBackFun.mock.calls.length]).toEqual(["Opener", 1]);
});

it("keeps its first page when the second fails, and asks for none after the last", async () => {
  // Offset and length together equal the content length, so the list takes itself to be at its end
  // and asks for the next page without real scrolling.
  vi.spyOn(Scroll.prototype, "place", "get").mockReturnValue({ offset: 0, length: 600, contentLength: 600 });
  // Lets the first page through and fails the next two requests with status 500.
  bend({ path: "skuList", times: 1 }, { path: "skuList", status: 500, times: 2 });
  const screen = await open({});
  await screen.shows("加载出错，点击重试");
  expect(screen.prices()).toHaveLength(20);
  await screen.tap("加载出错，点击重试");
  await vi.waitFor(() => expect(screen.prices().length).toBeGreaterThan(20));
  await screen.shows("抱歉没有更多商品");
  // Page 1 once, then page 2 three times: two failures and the success. No request for page 3
  // follows, as the second page was the last.
  expect(screen.asked().map(({ start }) => start)).toEqual([1, 2, 2, 2]);
});
