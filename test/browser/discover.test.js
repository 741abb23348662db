/*
 * Follows two guests through the articles: one reads, comments, keeps an article and searches for
 * another, the other goes from a video to the car it belongs to. Article text is looked for inside
 * the web frame, while comments, search and buttons are the app's own.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a guest reads an article, signs in, comments, keeps it, and finds another by a word", async () => {
  const { page, faults, shown, press, fill, see, back, signInWhenAsked } = await app.phone();
  const reads = (text) => shown().frameLocator("iframe").getByText(text).first().waitFor();

  await press("发现");
  await press("用车");
  await press("小剐蹭要不要走保险？先算这笔账");
  await reads("出险的代价");
  await see("热门评论");

  await press("写评论...");
  await signInWhenAsked();
  // The first press led to the sign-in instead of the comment field, so it is pressed again.
  await press("写评论...");
  await page.getByLabel("评论内容").fill("算完决定自己修");
  await press("发送");
  // Author and comment are matched as one text, which ties the new comment to the signed-in user.
  await shown().getByRole("listitem").filter({ hasText: "云车主算完决定自己修" }).waitFor();
  await press("收藏");
  await see("已收藏");

  await back();
  await shown().getByLabel("搜索文章").tap();
  await fill("搜索文章", "戈壁");
  await page.keyboard.press("Enter");
  await press("穿过戈壁的三百公里，没有一个加油站");
  await reads("不要开下路基");
  expect(faults).toEqual([]);
});

it("a guest goes from a video to its car, and to an enquiry about it", async () => {
  const { page, faults, shown, press, fill, see, back } = await app.phone();

  await press("发现");
  await shown().getByLabel("搜索文章").tap();
  await fill("搜索文章", "换备胎");
  await page.keyboard.press("Enter");
  await press("路边换备胎，十五分钟完整演示");
  await press("详情");
  await see("更换车型", "云棹E5 2025款 纯电动 长续航版");
  await back();
  await press("询价");
  await see("您感兴趣的询价车型", "云棹E5 2025款 纯电动 长续航版");
  expect(faults).toEqual([]);
});
