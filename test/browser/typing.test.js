/*
 * Types into fields of the running app and leaves the last word unfinished, as a composing
 * keyboard does, then checks what the app makes of it. `compose` takes a field, the unfinished
 * word and, if need be, the finished text before it. A test then presses a button or Enter without
 * ending the word, and reads the outcome from requests, from the screen or from the field. The
 * phones come from one `app`, and each test opens its own.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { DEMO_USER } from "./hand.js";
import { openScene } from "./phone.js";

const app = runningApp();

it("signs in by a number and a shown password that both stand unfinished", async () => {
  const { page, shown, press, pressNamed, compose, closed } = await app.phone();
  await openScene(page, "UserLogin");
  await press("账号登录");
  await pressNamed("显示密码");
  const field = (hint) => shown().getByPlaceholder(hint).locator("visible=true");
  await compose(field("请输入手机号码"), DEMO_USER.mobile);
  await compose(field("请输入密码"), DEMO_USER.password);
  await press("登 录");
  await closed("UserLogin");
});

/** The key of keyboards that leave a word unfinished. */
const pressEnter = ({ page }) => page.keyboard.press("Enter");

// An opener is named only where the field must first be brought up; the search scenes show theirs
// at once and are sent with Enter.
it.each([
  ["NewsDetailPage", { articleId: 7003 }, "写评论...", "评论内容", ({ press }) => press("发送")],
  ["HomePageSearch", {}, undefined, "搜索车型", pressEnter],
  ["DiscoverSearch", {}, undefined, "搜索文章", pressEnter],
  ["SearchCarBrandResult", {}, undefined, "搜索车型", pressEnter],
])("%s sends the word that stands unfinished", async (key, params, opener, label, send) => {
  const hand = await app.phone();
  const { page, signIn, press, compose } = hand;
  await signIn();
  await openScene(page, key, params);
  if (opener) await press(opener);
  await compose(page.getByLabel(label, { exact: true }).locator("visible=true").last(), "kia", "我比较喜欢");
  // The wait begins before the sending, or a quick request would be missed. Address and body are
  // searched together, so one check serves both a search in the query and a comment in the body.
  const sent = page.waitForRequest((request) =>
    decodeURIComponent(request.url() + request.postData()).includes("我比较喜欢kia"),
  );
  await send(hand);
  await sent;
});

it("suggests for a Latin word while it is written and for Pinyin once it is a word; what is cleared stays away", async () => {
  const { page, shown, see, compose, pressNamed } = await app.phone();
  await openScene(page, "HomePageSearch");
  const asked = [];
  page.on("request", (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith("carSerial/tip")) asked.push(searchParams.get("keyword"));
  });
  const field = shown().getByPlaceholder("搜索车型");
  await compose(field, "L7");
  await see("安澜L7");
  await compose(field, "an'lan");
  await pressNamed("清空");
  expect(await field.inputValue()).toBe("");
  await compose(field, "an'lan");
  // Takes the place of the composed letters, so the field now holds a finished word.
  await page.keyboard.insertText("安澜");
  await see("安澜L7");
  // "L" and "L7" were asked for letter by letter. Neither round of "an'lan" adds an entry, so
  // Pinyin isn't asked for before it has become 安澜.
  expect(asked).toEqual(["L", "L7", "安澜"]);
});

it("keeps the word of the message search that stands unfinished", async () => {
  const { page, shown, press, see, compose, closed } = await app.phone();
  await openScene(page, "MsgSearchReact");
  await compose(shown().getByLabel("搜索消息"), "kia");
  await press("搜索");
  await closed("MsgSearchReact");
  // The scene was closed, so the word can only come from what the app has kept.
  await openScene(page, "MsgSearchReact");
  await see("kia");
});

it("keeps nothing of a comment that was sent with an unfinished word", async () => {
  const { page, signIn, press, see, compose } = await app.phone();
  await signIn();
  await openScene(page, "NewsDetailPage", { articleId: 7003 });
  await press("写评论...");
  const comment = page.getByLabel("评论内容").locator("visible=true");
  await compose(comment, "che", "好");
  await press("发送");
  await see("好che");
  await press("写评论...");
  expect(await comment.inputValue()).toBe("");
});
