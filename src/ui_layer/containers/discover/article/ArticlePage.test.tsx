/*
 * Plays a reader's visits to the article pages and the video page against the test service:
 * commenting, liking, keeping, sharing and moving to the next article. Answers are held back, bent
 * or refused to catch what a second tap, a sign-out or a closed page does in between. Results are
 * read from the drawn text, the requests sent and the router's stack.
 */
import "@app/services/ShareService";
import { savingText } from "@components/discover/video/NewsCarModelCard";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { router } from "@platform/router/Router";
import { moveAhead } from "@service/clock";
import { bend, hold } from "@service/control";
import { repliesTo } from "@service/data/articles/comments";
import { state } from "@service/state";
import { refuse } from "@service/types";
import { settle, write } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, describe, expect, it, vi } from "vitest";

// Each test starts as a guest; those that need a customer sign in themselves.
beforeEach(() => SessionStore.clearLoginInfo());

// The video's page asks for comments without waiting for a web page, which doesn't load here.
async function openVideoPage(articleId = 7003, params = {}) {
  const screen = await drawScene("VideoNewsDetailPage", { articleId, ...params });
  // Waits for the comment bar, so that callers can tap it at once.
  await screen.shows("写评论...");
  return screen;
}

const field = () => document.querySelector<HTMLInputElement>("textarea");
/**
 * The field may appear some time after the tap, hence the wait.
 */
const typeComment = async (text: string) => write(await vi.waitUntil(field), text);
const tapFirst = (selector: string) => settle(() => document.querySelector<HTMLElement>(selector)?.click());
/**
 * Leaves out the bottom scene, so an empty list means that the reader is back where he began.
 */
const openScenes = () => router.stack.slice(1).map(({ key, params }) => [key, params.articleId]);

describe("comments", () => {
  it("sends a cleaned comment once, and has it answered a minute later", async () => {
    signInDemoUser();
    const sent = watchRequests();
    const screen = await openVideoPage();
    await screen.tap("写评论...");
    // Nothing is left of this after cleaning, so it is refused as blank.
    await typeComment(" 😀 ");
    await screen.tap("发送");
    await screen.shows("不能发送空白评论");
    // Loses its outer spaces, and the three line breaks become two spaces.
    await typeComment(" 风景\n\n\n真好 ");
    // The first request is still waiting when the second tap comes, and that tap must send
    // nothing.
    const release = hold({ path: "newAddComment" });
    await screen.tap("发送");
    await screen.tap("发送");
    release();
    await screen.shows("提交成功！", "云车主风景  真好");
    expect(bodiesTo(sent, "newAddComment")).toEqual([
      { articleId: 7003, comment: "风景  真好", replyId: 0, commentParentid: 0 },
    ]);

    // Asked afresh at each expectation, because the reply depends on the service's clock.
    const answered = () => state.users.flatMap(repliesTo)[0]?.replyList[0]?.commetContent;
    expect(answered()).not.toBe("风景  真好");
    moveAhead(60_000);
    expect(answered()).toBe("风景  真好");
  });

  it("tries a refused reply again as the same reply", async () => {
    signInDemoUser();
    const sent = watchRequests();
    const screen = await openVideoPage();
    await screen.shows("原评论：云车主");
    await tapFirst("[aria-label=回复]");
    await typeComment("下次一起");
    // Refuses once, so the retry gets through.
    bend({ path: "newAddComment", refuse: refuse("1", "评论太频繁"), times: 1 });
    await screen.tap("发送");
    await screen.shows("评论太频繁");
    await screen.tap("重试");
    await screen.shows("云车主下次一起原评论：");
    const [first, second] = bodiesTo(sent, "newAddComment");
    // Without this, two plain comments with replyId 0 would also pass the comparison below.
    expect(first?.replyId).not.toBe(0);
    expect(second).toEqual(first);
  });

  // The last two columns hold the message expected right after the refusal and the one after going
  // back to the page. Signed out, he hears nothing; on another page he hears it on his return;
  // with the page closed, at once.
  it.each([
    ["signs out", () => SessionStore.clearLoginInfo(), "", ""],
    ["reads on elsewhere", () => router.push("AboutInfo", {}), "", "评论太频繁"],
    ["has closed the page", () => router.pop(), "评论太频繁", ""],
  ])("tells the writer of a refusal, and nobody else: he %s", async (_does, leave, toldNow, toldLater) => {
    signInDemoUser();
    const screen = await openVideoPage();
    await screen.tap("写评论...");
    await typeComment("下次一起");
    // He leaves between the sending and the refusal, which waits for the release.
    const release = hold({ path: "newAddComment", refuse: refuse("1", "评论太频繁") });
    await screen.tap("发送");
    await settle(leave);
    await settle(release);
    const told = () => document.querySelector("[role=alertdialog]")?.textContent ?? "";
    // An empty column stands for no alert, as told gives an empty text then.
    expect(told()).toBe(toldNow && `评论失败！${toldNow}确定重试`);
    if (toldLater) await settle(() => router.pop());
    // Any text contains an empty one, so this asks something of the second row alone.
    expect(told()).toContain(toldLater);
    if (told()) await screen.tap("确定");
  });

  it("lets a guest like once, and leads him to sign in for writing", async () => {
    const sent = watchRequests();
    const screen = await openVideoPage();
    await screen.shows("原评论：");
    const release = hold({ path: "articlecommit" });
    // Both taps fall into the wait for the first answer. The later tap on the mark is answered by
    // a message, so one request is counted in all.
    for (const _ of [1, 2]) await tapFirst("[role=listitem] [aria-label^=点赞]");
    release();
    await vi.waitUntil(() => document.querySelector("[aria-label='已赞 1']"));
    await screen.tap("已赞 1");
    await screen.shows("您已经点过赞");
    expect(sent.filter(({ url }) => url.includes("articlecommit"))).toHaveLength(1);
    await screen.tap("写评论...");
    expect(router.shown?.key).toBe("UserLogin");
  });

  it("keeps the bar when they can't be had, and leads on to a whole conversation", async () => {
    // Both failures have to be spent before a retry can show the comments.
    bend({ path: "commentPage", status: 500, times: 2 });
    const screen = await openVideoPage();
    await screen.shows("网络错误，点击重试");
    await screen.tap("网络错误，点击重试");
    await screen.shows("查看全部3条对话");
    await screen.tap("查看全部3条对话");
    await screen.shows("历史对话", "加载更多");
    // Limited to the new scene, as the page beneath may hold the same comments.
    const talk = document.querySelector("[data-scene=CommentDetailPage]")?.textContent;
    expect(talk).toMatch(/有车友亲自试过吗.*我上个月试过.*这周末就安排上/);
    await screen.tap("加载更多");
    await screen.shows("没有更多对话了");
  });
});

it("marks what a guest had kept once he signs in, and keeps the mark when its removal fails", async () => {
  const screen = await openVideoPage(5001);
  expect(screen.text()).not.toContain("已收藏");
  signInDemoUser();
  // The mark is expected after this event, which tells the open page of the sign-in.
  await settle(() => events.emit("HAS_LOGIN_NOTIFY", {}));
  await screen.shows("已收藏");
  bend({ path: "favorite-mapi/remove", status: 500 });
  await screen.tap("已收藏");
  await screen.shows("取消收藏失败，请重试", "已收藏");
});

// The number counts the getHeadlines requests: the article page asks even when told of the
// removal, the video page doesn't.
it.each([
  ["NewsDetailPage", { articleId: 5005 }, 1],
  ["NewsDetailPage", { articleId: 7003, isRemoved: true }, 1],
  ["VideoNewsDetailPage", { articleId: 7003, isRemoved: true }, 0],
])("%s shows %o as withdrawn", async (key, params, questions) => {
  const sent = watchRequests();
  const screen = await drawScene(key, params);
  await screen.shows("dize", "该文章已下架");
  await vi.waitFor(() =>
    expect(sent.filter(({ url }) => url.includes("getHeadlines"))).toHaveLength(questions),
  );
  await screen.tap("查看其它");
  expect(openScenes()).toEqual([]);
});

// Article 1 lies beneath and stays through all three events. On top, 2 gives way to 3, 3 to 4 and
// 4 to 5, with the key changing between NewsDetailPage and NewsDetailPage2 until a videoUrl leads
// to the video page.
it("replaces only the shown article by the next, under the two keys in turn", async () => {
  bend({ path: "getHeadlines", silent: true });
  await drawScene("NewsDetailPage", { articleId: 1 });
  await router.prepare("NewsDetailPage2");
  await settle(() => router.push("NewsDetailPage2", { articleId: 2 }));
  for (const [next, key] of [
    [{ articleId: 3 }, "NewsDetailPage"],
    [{ articleId: 4 }, "NewsDetailPage2"],
    [{ articleId: 5, videoUrl: "v" }, "VideoNewsDetailPage"],
  ] as const) {
    await settle(() => events.emit("newsDetailReload", next));
    await vi.waitFor(() =>
      expect(openScenes()).toEqual([
        ["NewsDetailPage", 1],
        [key, next.articleId],
      ]),
    );
    await settle();
  }
});

// The second address ends like a video but has a scheme that must not be played. Undefined means
// that there is no video or iframe at all, since an element without src would give null.
it.each([
  ["https://v.example/a.mp4?t=1", "https://v.example/a.mp4?t=1"],
  ["javascript:alert(1)//.mp4", undefined],
  [undefined, undefined],
])("plays %s as %s, and can be left", async (videoUrl, played) => {
  const screen = await openVideoPage(7020, { videoUrl });
  expect(document.querySelector("video, iframe")?.getAttribute("src")).toBe(played);
  await screen.tap("返回");
  expect(openScenes()).toEqual([]);
});

it.each([
  ["分享微信", 1],
  ["分享朋友圈", 0],
])("logs %s without an outcome %i times", async (button, times) => {
  // Never calls back, so the share stays without an outcome.
  const singleShare = vi.fn();
  standIn("MyShareSdk", { singleShare, singleShareImg() {} });
  const sent = watchRequests();
  const screen = await openVideoPage();
  await screen.tap(button);
  // The shared address ends alike for both buttons; the log differs, and is counted after the page
  // has closed.
  expect(singleShare.mock.lastCall?.[0]).toMatch(/articleId=7003&channelId=WEIXIN_open$/);
  await screen.close();
  expect(sent.filter(({ url }) => url.endsWith("ShareLogModel?articleId=7003&channel=android"))).toHaveLength(
    times,
  );
});

// Savings are given in units of 10,000. For 0.57 the text says 5699, which fits a product just
// short of 5700 that is cut and not rounded. A small saving like 0.19 gives no text. No-break
// spaces are replaced before comparing.
it.each([
  [0.19, ""],
  [0.57, "(节省¥ 5699 )"],
  [1, "(节省¥ 1.00 万)"],
])("tells a saving of %d as %s", (saving, text) =>
  expect(savingText(saving).replaceAll("\u00a0", " ")).toBe(text),
);
