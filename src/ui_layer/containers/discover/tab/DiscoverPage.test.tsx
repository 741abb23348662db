/*
 * Draws the whole discover page against a test service and checks what a reader sees, what is sent
 * and what is stored. The helpers bend, hold and straighten change how the service answers for a
 * path, and watchRequests collects what is sent from then on. Several tests draw the page twice,
 * the first time just to fill the storage that the second one falls back on.
 */
import { showDiscoverColumn } from "@app/services/jumps/MainTabs";
import { Cnf, STORAGE } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, vi } from "vitest";

const NEWEST = "新手提车必看：验车时别漏掉这八处";
const SLIDE = "海风、日出和一路的大排档";
/**
 * The number 31 is the id of the first column: the page builds these keys from a prefix and the
 * column's id.
 */
const STORED = ["DISCOVERYTABS", "DISCOVERYLISTDATA31", "DISCOVERYSWIPERDATA31", "DISCOVERYHIDDENARTICLES"];

// Sign-in, the column named by a jump and the storage all outlive a drawn page, so each test has
// to start by resetting them.
beforeEach(async () => {
  SessionStore.clearLoginInfo();
  showDiscoverColumn(0);
  await Promise.all(STORED.map((key) => STORAGE.remove({ key })));
});

const chosenTab = () => document.querySelector("[role=tab][aria-selected=true]")?.textContent;

it("shows what it has stored when the service fails, without the tab that only the service allows", async () => {
  const first = await drawScene("DiscoverPage");
  await first.shows(NEWEST, SLIDE, "viz推荐", "新能源viz");
  await first.close();

  // Now the requests fail, and what is shown can come from storage alone.
  bend({ path: "/", status: 500 });
  const again = await drawScene("DiscoverPage");
  await again.shows(NEWEST, SLIDE, "网络错误，点击重试");
  expect(again.text()).not.toMatch(/加载失败|新能源viz/);
});

it("has no late slide push away the articles that a finger is about to tap", async () => {
  stopTimers();
  // Keeps the answer with the slides back while the rows arrive as usual.
  const slides = hold({ path: "DIS-YJSC-01" });
  const { text } = await drawScene("DiscoverPage");
  // Time passes in five steps of a second, more than the page is willing to wait for slides.
  for (let second = 0; second < 5; second += 1) await pass(1000);
  expect(text()).toContain(NEWEST);
  // The slides arrive now, too late, and must stay out: shown above the rows they would shift
  // them.
  await settle(slides);
  await pass(100);
  expect(text()).not.toContain(SLIDE);
});

it("offers the accounts once the service has told of its columns, not beside stored ones", async () => {
  const tabs = () => [...document.querySelectorAll("[role=tab]")].map((tab) => tab.textContent);
  const first = await drawScene("DiscoverPage");
  await vi.waitFor(() => expect(tabs()).toContain("viz"));
  await first.close();

  bend({ path: "discover/categories", status: 500 });
  const sent = watchRequests();
  const asked = (part: string) => sent.filter(({ url }) => url.includes(part)).length;
  const again = await drawScene("DiscoverPage");
  await again.shows(NEWEST);
  // A failed request for the columns is made a second time. Waiting for it makes sure that the
  // service has had its last chance before the tabs are checked.
  await vi.waitFor(() => expect(asked("discover/categories")).toBe(2), 3000);
  await settle();
  // Zero requests for the switch show that stored columns don't even ask whether accounts are
  // allowed.
  expect([asked("MA-ZOD-TAB"), tabs()]).toEqual([0, expect.not.arrayContaining(["viz"])]);
});

it("keeps the rows without the slides, and the slides without the rows", async () => {
  bend({ path: "DIS-YJSC-02", status: 500 });
  const screen = await drawScene("DiscoverPage");
  await screen.shows(SLIDE, "加载失败");
  // The failure changes sides: the rows answer again and the slides fail. The retry asks for both,
  // and the slides shown before must survive their own failed request.
  straighten();
  bend({ path: "DIS-YJSC-01", status: 500 });
  await screen.tap("重新加载");
  await screen.shows(NEWEST, SLIDE);
});

it("opens at the column that a jump named before it, and refreshes only that one", async () => {
  // Named before the page is drawn, so it has to be picked up at construction and not by an event.
  showDiscoverColumn(2);
  const screen = await drawScene("DiscoverPage");
  await screen.shows("路边换备胎");
  expect(chosenTab()).toBe("视频");
  const sent = watchRequests();
  await settle(() => events.emit("YJ_UPDATE_NEWS", true));
  // One code in the list means one request for articles: neither the neighbouring columns nor any
  // slides were asked for.
  expect(sent.flatMap(({ url }) => /DIS-[\w-]+/.exec(url) ?? [])).toEqual(["DIS-SP-02"]);
  // There is no column 40, so the chosen tab stays.
  await settle(() => showDiscoverColumn(40));
  expect(chosenTab()).toBe("视频");
});

it("hides an article in every column, for the one who dismissed it, and reports his reasons in order", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const screen = await drawScene("DiscoverPage");
  await screen.shows(NEWEST);
  await screen.tap("用车");
  await screen.shows("小剐蹭要不要走保险");
  await settle(() => screen.place.querySelector<HTMLElement>("[aria-label=屏蔽这篇文章]")?.click());
  // The second tap on the same reason takes it back: of four taps two reasons remain, the first
  // and the third.
  for (const choice of ["内容质量差", "来源有误", "重复、旧闻", "来源有误"]) await screen.tap(choice);
  await screen.shows("已选择2个理由");
  await screen.tap("确定");
  await vi.waitFor(() => expect(screen.text()).not.toContain(NEWEST));
  // The ids come as 2, then 1: the order of tapping, not of the numbers.
  expect(bodiesTo(sent, "/hidden")).toMatchObject([
    { articleId: 7001, hiddenReasons: [{ hiddenId: 2 }, { hiddenId: 1 }] },
  ]);
  // Dismissed articles are kept per user, which is why the article is back after signing out
  // below.
  expect(await STORAGE.load({ key: "DISCOVERYHIDDENARTICLES" })).toEqual({ 10001: [7001] });

  SessionStore.clearLoginInfo();
  await settle(() => events.emit("HAS_LOGOUT_NOTIFY", {}));
  await screen.shows(NEWEST);
});

it.each([
  [
    "our own page",
    `${Cnf.SHARE_DOMAIN}/ask`,
    { from: "a", wxAccessToken: "t", wechatopenid: "o", unionid: "u" },
  ],
  ["a foreign page", "https://advertiser.example/ask", { from: "a" }],
])("tells %s of the question entry what it may know", async (_name, sourceUrl, params) => {
  // The advert's own parameter must arrive in both cases; the three about the reader are added for
  // our own page alone.
  const jump = { actionName: "CommonWebView", sourceUrl, params: { from: "a" } };
  bend({ path: "newIndex-mapi", data: { "MA-FDR-02": { items: [{ jump }] } } });
  // With the WeChat record stored, the tap opens the page directly and needs no sign-in.
  SessionStore.saveWechatInfo(JSON.stringify({ accessToken: "t", openID: "o", unionid: "u" }));
  const screen = await drawScene("DiscoverPage");
  await screen.shows(NEWEST);
  await screen.tap("问答");
  await vi.waitFor(() => expect(router.shown?.params.params).toEqual(params));
});

it("tells a reader without WeChat why the question entry doesn't open", async () => {
  const screen = await drawScene("DiscoverPage");
  await screen.shows(NEWEST);
  await screen.tap("问答");
  expect(await screen.told()).toBe("没有安装微信");
});
