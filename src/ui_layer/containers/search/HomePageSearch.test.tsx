/*
 * Drives the search page through its visible texts and checks which scenes it opens, what it
 * stores and what it suggests. The router is started with stub scenes, so a search leaves an entry
 * on the stack without a results page being drawn. Histories go through the real storage
 * functions, which lets a test prepare words or read them back beside the screen. Answers to the
 * suggestion request are held back or made to fail where their timing matters.
 */
import { ARTICLE_KEY, CARLIVEHISTORY_KEY, NEWCAR_HISTORY_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { STORAGE } from "@globals";
import { RootLayer } from "@platform/overlay/rootLayer";
import { showToast } from "@platform/overlay/toast";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { draw, settle } from "@test/draw";
import { beforeEach, expect, it, vi } from "vitest";
import HomePageSearch from "./HomePageSearch";

// Vitest lifts this call above the imports, so the page too gets the spy, and the test without a
// keyword can read its message.
vi.mock("@platform/overlay/toast", () => ({ showToast: vi.fn() }));

const TARGETS = ["SearchCarBrandResult", "CommidityList", "DiscoverSearch", "CarSeriesMain"];
/**
 * Leaves out the first entry, the main screen, so an empty list means that nothing was opened.
 */
const opened = () => router.stack.slice(1).map(({ key, params }) => [key, { ...params }]);
/**
 * Settling lets the history reads that start on mount arrive before a test taps or types.
 */
const open = async () => {
  const screen = await draw(<HomePageSearch />);
  await settle();
  return screen;
};

// Stored words outlive a screen, so without this a search from one test would appear in the
// history of the next.
beforeEach(async () => {
  router.start(["MainScreen", ...TARGETS].map((key) => [key, vi.fn()]));
  for (const key of [NEWCAR_HISTORY_KEY, CARLIVEHISTORY_KEY, ARTICLE_KEY]) await STORAGE.remove({ key });
});

it.each([
  ["新车商城", "SearchCarBrandResult", { defaultValue: "家用SUV" }],
  ["车生活", "CommidityList", { searchTitleStr: "家用SUV" }],
  ["文章", "DiscoverSearch", { searchKeyword: "家用SUV" }],
])("searches %s, counts that, and finds the search again", async (kind, target, params) => {
  const counted = vi.spyOn(NewCarProductDetailsMessage, "action");
  const screen = await open();
  await screen.tap(kind);
  // Blanks inside the text count as well as those around it: the expected keyword is "家用SUV".
  await screen.type(" 家用 SUV ", true);
  expect(opened()).toEqual([[target, expect.objectContaining(params)]]);
  await screen.close();

  const again = await open();
  await again.tap(kind);
  await again.tap("家用SUV");
  expect(opened()).toHaveLength(2);
  // Two scenes were opened but one count is expected: the typed search is counted, the one picked
  // from the history is not.
  expect(counted.mock.calls).toEqual([[{ keyword: "家用SUV", clickUrl: " ", keyFlowId: " " }]]);
  counted.mockRestore();
});

it("opens nothing without a keyword", async () => {
  const screen = await open();
  await screen.type(" \u3000 ", true);
  expect([opened(), vi.mocked(showToast).mock.calls]).toEqual([[], [["请输入关键字"]]]);
});

it("keeps the ten newest searches, each once, with those of other screens", async () => {
  const screen = await open();
  // With 29 characters this is one over the page's limit of 28, so it is searched but not saved.
  const long = "长".repeat(29);
  for (const word of ["甲", "乙", "甲", long]) await screen.type(word, true);
  expect(opened()).toHaveLength(4);
  // Stands in for another screen that stores a long word and "丙" under the same key.
  await changeSearchHistory(NEWCAR_HISTORY_KEY, (words) => [long, "丙", ...words]);
  for (const word of "一二三四五六七") await screen.type(word, true);
  const kept = await readSearchHistory(NEWCAR_HISTORY_KEY);
  // The second "甲" left the order at 乙, 甲. The two words added beside the screen and the seven
  // typed ones make eleven, so "甲" drops off the end. The long word takes one of the ten places in
  // storage, yet the page doesn't show it.
  expect(kept).toEqual([..."七六五四三二一", long, "丙", "乙"]);
  expect(screen.text()).toContain("七六五四三二一丙乙");
});

it("forgets only the shown kind, and shows its later searches the next time", async () => {
  await changeSearchHistory(NEWCAR_HISTORY_KEY, () => ["轿跑"]);
  await changeSearchHistory(ARTICLE_KEY, () => ["露营"]);
  const screen = await open();
  await screen.tap("清空搜索记录");
  // The word is still there because the question has yet to be confirmed. Its dialog is drawn by
  // the root layer in the next step.
  expect(screen.text()).toContain("轿跑");
  await draw(<RootLayer />);
  await screen.tap("确定");
  await screen.type("皮卡", true);
  expect(screen.text()).not.toMatch(/轿跑|皮卡/);
  expect(await readSearchHistory(NEWCAR_HISTORY_KEY)).toEqual(["皮卡"]);
  await screen.tap("文章");
  expect(screen.text()).toContain("露营");
});

it.each<[string, (screen: Awaited<ReturnType<typeof open>>) => Promise<void>]>([
  ["another text", (screen) => screen.type("安澜")],
  ["no text", (screen) => screen.type("")],
  ["another kind", (screen) => screen.tap("文章")],
])("drops suggestions that come after %s", async (_, moveOn) => {
  const screen = await open();
  // Keeps the first suggestion answer waiting, so that the user's next move comes before it.
  const release = hold({ path: "carSerial/tip", times: 1 });
  await screen.type("驰岳");
  await moveOn(screen);
  await settle(release);
  expect(screen.text()).not.toContain("驰岳X3");
});

it("suggests car series and keeps them while a further question fails", async () => {
  const screen = await open();
  await screen.type("驰岳");
  // The failure is set up after the first answer, whose suggestions must then stay open to be
  // tapped.
  bend({ path: "carSerial/tip", status: 500 });
  await screen.type("驰岳X");
  await screen.tap("驰岳X3");
  expect(opened()).toEqual([["CarSeriesMain", { carSerialId: 390 }]]);
});
