/*
 * Drives the search screens against a controlled service and checks what is shown, sent and
 * stored. The cases cover the history, answers that arrive late or fail, and markup in titles.
 */
import { ARTICLE_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";

it("searches a word as typed, and keeps it trimmed at the front of the history for next time", async () => {
  await changeSearchHistory(ARTICLE_KEY, () => ["露营", "a&b"]);
  const sent = watchRequests();
  const screen = await drawScene("DiscoverSearch");
  await screen.shows("热门搜索", "历史搜索露营a&b");
  // Blanks alone bring the toast and no search, as the single request checked below confirms.
  await screen.type("  ", true);
  await screen.shows("请输入关键字");
  await screen.type(" a&b ", true);
  await screen.shows("暂无相关搜索结果");
  expect(sent.flatMap(({ url }) => new URL(url).searchParams.getAll("searchName"))).toEqual([" a&b "]);
  // The history is written without the screen waiting for it, hence the repeated check. The word
  // moves from second place to the front and is not doubled.
  await vi.waitFor(async () => expect(await readSearchHistory(ARTICLE_KEY)).toEqual(["a&b", "露营"]));

  await screen.tap("清空");
  // Still the order from the opening of the screen, although the stored one has changed.
  await screen.shows("历史搜索露营a&b");
  await screen.tap("清空搜索记录");
  expect(await screen.told()).toBe("是否清空搜索记录");
  expect(screen.text()).not.toContain("历史搜索");
  await vi.waitFor(async () => expect(await readSearchHistory(ARTICLE_KEY)).toEqual([]));
});

it("shows nothing of an earlier word: neither its late suggestions nor its rows", async () => {
  const screen = await drawScene("DiscoverSearch", { searchKeyword: "机油" });
  await screen.shows("机油该多久换一次");
  // Holds back the first answer alone, so the one for the second word overtakes it.
  const release = hold({ path: "queryTagsNameList", times: 1 });
  await screen.type("新");
  await screen.type("轮胎");
  await screen.shows("轮胎更换");
  await settle(release);
  expect(screen.text()).not.toContain("新能源");

  // The next search fails, so any rows still showing would have to be left over from the first.
  bend({ path: "queryArticleListByName", status: 500 });
  await screen.tap("轮胎更换");
  await screen.shows("加载失败");
  expect(screen.text()).not.toContain("机油该多久换一次");
});

it("shows only the words of a title's markup", async () => {
  const title = '<img src=x onerror="alert(1)">冬季<em>轮胎</em>&amp;雪<script>alert(2)</script>';
  bend({ path: "queryArticleListByName", data: { data: [{ id: 1, title }] } });
  const screen = await drawScene("DiscoverSearchResult", { searchKey: "冬" });
  await screen.shows("冬季轮胎&雪抱歉没有更多文章");
  // The text alone would not prove that no element or handler was created from the markup.
  expect(screen.place.querySelector("[onerror], script")).toBeNull();
});
