/*
 * Checks, row by row, where a tap on an article leads from each kind of list. The page jump, the
 * live room and the router are replaced by recorders that write into one shared array. Comparing
 * that whole array shows both that the right target opened and that nothing else did.
 */
import { router } from "@platform/router/Router";
import { expect, it, vi } from "vitest";
import type { Article } from "./articles";
import { type ArticleList, openArticle } from "./openArticle";

/**
 * `vi.mock` factories are moved above the imports, so the array they write to must be hoisted as
 * well.
 */
const done = vi.hoisted((): unknown[][] => []);
vi.mock("../jumps/PageJumpRegistry", () => ({ jumpTo: (jump: object) => done.push(["jump", jump]) }));
vi.mock("../live/enterLiveRoom", () => ({
  enterLiveRoom: (...room: unknown[]) => done.push(["live", ...room]),
}));

const jump = { pageId: "1500" };
const link = { contentType: 2, extLink: JSON.stringify(jump) };
/**
 * The room names article 9 while the tapped article is 7, so a row shows which of the two ids was
 * passed on.
 */
const live = (room: object) => ({
  contentType: 3,
  extLink: JSON.stringify({ isLive: true, liveId: "r", share: {}, articleId: 9, ...room }),
});
const page = ["NewsDetailPage", { articleId: 7 }];

it.each<[string, ArticleList, Article, unknown[] | undefined]>([
  ["a link", "column", link, ["jump", jump]],
  ["an empty link", "column", { contentType: 4, extLink: "" }, page],
  ["a link that is no JSON", "column", { contentType: 2, extLink: "{" }, undefined],
  [
    "a video",
    "column",
    { contentType: 1, extLink: "v" },
    ["VideoNewsDetailPage", { articleId: 7, videoUrl: "v" }],
  ],
  ["a video without one", "moreNews", { contentType: 1, extLink: "-------" }, page],
  ["a live room", "moreNews", live({}), ["live", "r", {}, 9]],
  ["a room that is not live", "column", live({ isLive: false }), undefined],
  ["a link that is no advert", "search", link, page],
  ["an advert", "search", { ...link, isAdv: true }, ["jump", jump]],
  ["a live advert", "account", { ...live({}), isAdv: true }, ["live", "r", {}, undefined]],
  ["a live advert without a room", "account", { ...live({ liveId: "" }), isAdv: true }, undefined],
  ["a live advert", "commentHistory", { ...live({}), isAdv: true }, ["live", "r", {}, 9]],
  ["a text", "commentHistory", {}, ["NewsDetailPage", { articleId: 7, scrollToCommentAera: true }]],
])("follows %s of the list %s", (_name, list, article, expected) => {
  // Emptied in place, because the recorders hold on to this very array.
  done.length = 0;
  vi.spyOn(router, "push").mockImplementation((...opened) => done.push(opened) > 0);
  openArticle({ id: 7, ...article }, list);
  expect(done).toEqual(expected ? [expected] : []);
});
