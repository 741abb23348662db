/*
 * Checks the order in which the page shows its kept and its fresh grid, and what it keeps. Storage
 * is the state that counts here: it is emptied before each test, and within the last test the
 * second page lives on what the first one saved.
 */
import { STORAGE } from "@globals";
import { bend, hold } from "@service/control";
import { ok } from "@service/types";
import { draw, settle } from "@test/draw";
import { beforeEach, expect, it, vi } from "vitest";
import MoreServicePage from "./MoreServicePage";

const KEY = { key: "MORESEVKEY" };
const PATH = "getAdvPositionInfoNew";
const wash = { "MA-GDF-02": { items: [{ text: "洗车", jump: { pageId: "1402" } }] } };

async function open() {
  const screen = await draw(<MoreServicePage />);
  // Storage and service answer at different times, so this settles again until the text appears.
  const see = (text: string) =>
    vi.waitFor(async () => {
      await settle();
      expect(screen.text()).toMatch(text);
    });
  return { ...screen, see };
}

beforeEach(() => STORAGE.remove(KEY));

it("shows the last grid at once, then the fresh one, and keeps that", async () => {
  // A position without adverts was once kept as an empty record.
  await STORAGE.save({ ...KEY, data: { 新车: [{ text: "选车" }], 合作伙伴: {} } });
  const release = hold({ path: PATH, refuse: ok(wash) });
  const screen = await open();
  await screen.see("更多服务新车选车");
  release();
  await screen.see("更多服务车生活洗车");
  // Each title is saved with a list, also where the service sent nothing for it.
  expect(await STORAGE.load(KEY)).toEqual({ 新车: [], 车生活: wash["MA-GDF-02"].items, 合作伙伴: [] });
});

it("keeps the last grid when the service fails, and without one offers to load again", async () => {
  bend({ path: PATH, status: 500, times: 2 });
  const first = await open();
  await first.see("加载失败");
  await first.tap("重新加载");
  await first.see("合作伙伴");

  bend({ path: PATH, status: 500 });
  const second = await open();
  await second.see("合作伙伴");
  await settle();
  expect(second.text()).not.toContain("加载失败");
});
