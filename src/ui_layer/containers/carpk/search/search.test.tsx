/*
 * Drives the two search scenes as a user would and checks the text drawn, the stored history and
 * the scene that opens. Single requests are steered on the way: bend replaces an answer, and hold
 * keeps one back until the test lets it go.
 */
import { NEWCAR_HISTORY_KEY } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { ok, refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { expect, it } from "vitest";

it("searches what is submitted, without blanks, and puts it first in the history", async () => {
  await changeSearchHistory(NEWCAR_HISTORY_KEY, () => ["云棹", "驰岳X5"]);
  const screen = await drawScene("SearchCarBrandResult", { defaultValue: "安澜" });
  await screen.shows("安澜L7");
  // Blanks alone bring up the hint and leave the earlier results standing.
  await screen.type("  ", true);
  await screen.shows("请输入关键字", "安澜L7");
  await screen.type("驰岳 X5", true);
  await screen.shows("15.98-22.08万");
  expect(screen.text()).not.toContain("安澜L7");
  // "驰岳 X5" loses its blank, matches the stored "驰岳X5" and moves to the front, so there are two
  // entries and not three. The scene's opening word 安澜 is not stored.
  expect(await readSearchHistory(NEWCAR_HISTORY_KEY)).toEqual(["驰岳X5", "云棹"]);
});

it.each([
  [ok([]), "搜索不到您要的结果"],
  [refuse("9999", "系统繁忙"), "系统繁忙"],
  [ok([{ id: 1, name: "新车", minOfficialPrice: "9万" }]), "暂无报价"],
])("tells no results from a failure: %j", async (answer, text) => {
  bend({ path: "carSerial/search", refuse: answer });
  await (await drawScene("SearchCarBrandResult", { defaultValue: "新车" })).shows(text);
});

it("suggests for the newest text only, and nothing after the box was cleared", async () => {
  const screen = await drawScene("SelectCarSearchPage");
  const older = hold({ path: "carSerial/tip", times: 1 });
  await screen.type("鼎");
  await screen.type("秋");
  await screen.shows("秋津枫");
  // Let go only after the newer answer is on screen, the order in which it could overwrite it.
  await settle(older);
  const cleared = hold({ path: "carSerial/tip", times: 1 });
  await screen.type("鼎岚");
  await screen.tap("清空");
  await settle(cleared);
  await screen.shows("家用七座");
  expect(screen.text()).not.toContain("鼎岚M8");
  await screen.tap("家用七座");
  expect(router.shown).toMatchObject({ key: "SearchCarBrandResult", params: { defaultValue: "家用七座" } });
});
