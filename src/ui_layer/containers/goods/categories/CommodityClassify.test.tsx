/*
 * Tests how the category page passes from a stored tree to a fresh one, recovers from a failed
 * load and opens the goods list. The scene and its stored tree share one key.
 */
import { STORAGE } from "@globals";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { beforeEach, expect, it, vi } from "vitest";

const key = "CommodityClassify";
/**
 * The first category has nothing to choose, so the page must leave it out.
 */
const older = [
  { name: "空分类", categorys: [] },
  { name: "旧分类", categorys: [{ code: "9", name: "旧货" }] },
];
const opened = () => [router.shown?.key, router.shown?.params];

// A tree left by an earlier test would be shown first and hide the failed load.
beforeEach(() => STORAGE.remove({ key }));

it("shows the stored tree until the fresh one comes, and opens a category's goods", async () => {
  await STORAGE.save({ key, data: older });
  const release = hold({ path: "treeCategories" });
  const screen = await drawScene(key);
  await screen.shows("旧分类", "旧货");
  expect(screen.text()).not.toContain("空分类");
  await settle(release);
  await screen.shows("轮胎电瓶");
  await screen.tap("轮胎电瓶");
  await screen.tap("蓄电池");
  expect(opened()).toEqual(["CommidityList", { code: "0202" }]);
});

it("keeps the stored tree over one with nothing to choose", async () => {
  await STORAGE.save({ key, data: older });
  // Sends the empty category alone, which the reader refuses, so the stored tree must remain as it
  // was.
  bend({ path: "treeCategories", data: older.slice(0, 1) });
  const screen = await drawScene(key);
  await screen.shows("旧货");
  await settle();
  expect(await STORAGE.load({ key })).toEqual(older);
});

it("offers a failed load again, and lists the goods of a keyword", async () => {
  bend({ path: "treeCategories", status: 500, times: 2 });
  const screen = await drawScene(key);
  await screen.shows("加载失败");
  await screen.tap("重新加载");
  await screen.shows("保养配件");
  await screen.tap("请输入商品名称");
  await screen.shows("热门搜索");
  await screen.type("机油", true);
  await vi.waitFor(() => expect(opened()).toEqual(["CommidityList", { searchTitleStr: "机油" }]));
  // The keyword page must be gone from the stack, so that going back from the goods leads to the
  // categories.
  expect(router.stack.map((scene) => scene.key)).toEqual(["Opener", key, "CommidityList"]);
});
