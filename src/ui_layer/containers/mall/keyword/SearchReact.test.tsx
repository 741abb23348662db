/*
 * Tests the keyword page as a drawn scene, with the stored history and the service's answers set
 * up by each case. They check what the caller receives, what the history keeps, and which
 * suggestions appear when answers are late or unwanted.
 */
import { CARLIVEHISTORY_KEY, NEWCAR_HISTORY_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";

it.each([
  [1, NEWCAR_HISTORY_KEY],
  [undefined, CARLIVEHISTORY_KEY],
] as const)(
  "kind %s hands the keyword over as typed, and keeps it first, without blanks",
  async (searchType, key) => {
    // The middle word equals the keyword to come once its blank is removed, so the case proves a
    // move to the front and not a second entry.
    await changeSearchHistory(key, () => ["甲", "家用SUV", "乙"]);
    const callBack = vi.fn();
    const screen = await drawScene("SearchReact", { searchType, callBack });
    // Blanks alone must neither call back nor close the page; the single call expected below
    // confirms it.
    await screen.type("  ", true);
    await screen.shows("请输入关键字", "热门搜索", "历史搜索");
    await screen.type("家用 SUV", true);
    // The caller gets the blank inside the keyword, and the page beneath is on show again.
    expect([callBack.mock.calls, router.shown?.key]).toEqual([[["家用 SUV"]], "Opener"]);
    expect(await readSearchHistory(key)).toEqual(["家用SUV", "甲", "乙"]);
  },
);

it("confirms the caller's keyword from an empty field", async () => {
  const callBack = vi.fn();
  const screen = await drawScene("SearchReact", { searchTitleStr: "机油", callBack });
  // The caller's keyword stays out of the field, yet the search key still confirms it.
  expect(screen.place.querySelector("input")?.value).toBe("");
  await screen.type("", true);
  expect(callBack).toHaveBeenCalledWith("机油");
});

it("shows hot keywords whatever their answer's code", async () => {
  // The answer is marked as refused but still carries data, which must be shown.
  bend({ path: "hotkey", refuse: { code: "9999", msg: "", success: false, data: [{ text: "机油" }] } });
  await (await drawScene("SearchReact")).shows("热门搜索", "机油");
});

it("suggests for the newest text only", async () => {
  const screen = await drawScene("SearchReact");
  // Holds the answer for the first text, so that it arrives after the second one's.
  const release = hold({ path: "carSerial/tip", times: 1 });
  await screen.type("安澜");
  await screen.type("磐岳");
  await screen.shows("磐岳H8");
  await settle(release);
  expect(screen.text()).not.toContain("安澜L5");
});

it("asks for no suggestions where none are wanted, and clears the history when told to", async () => {
  await changeSearchHistory(CARLIVEHISTORY_KEY, () => ["甲"]);
  const screen = await drawScene("SearchReact", { needTips: false });
  await screen.shows("热门搜索", "历史搜索");
  // Watching starts after the page has loaded, so the list would hold just the requests caused by
  // typing and clearing.
  const sent = watchRequests();
  await screen.type("安澜");
  await screen.tap("清空搜索记录");
  await screen.tap("确定");
  await vi.waitFor(() => expect(screen.text()).not.toContain("历史搜索"));
  expect([sent, await readSearchHistory(CARLIVEHISTORY_KEY)]).toEqual([[], []]);
});
