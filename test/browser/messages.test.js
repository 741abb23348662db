import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a user comments, answers the reply in his messages, and deletes a notice", async () => {
  const { page, faults, shown, press, see, back, signIn } = await app.phone();
  const row = (text) => shown().locator(".row").filter({ hasText: text });
  const send = async (text) => {
    await page.getByLabel("评论内容").fill(text);
    await press("发送");
    await page.getByLabel("评论内容").waitFor({ state: "detached" });
  };

  await signIn();
  await see("云车主");
  await press("发现");
  await press("用车");
  await press("小剐蹭要不要走保险？先算这笔账");
  await press("写评论...");
  await send("算完决定自己修");
  await back();
  app.moveAhead(61_000);

  await press("我的");
  await shown().getByLabel(/^消息/).tap();
  await press("文章评论");
  await row("算完决定自己修").getByText("回复", { exact: true }).tap();
  await send("修好了，只花了两百");
  await row("算完决定自己修").getByText("回复于").tap();
  await see("修好了，只花了两百");
  await back();
  await see("我的评论");
  await back();

  await press("消息通知");
  await row("保养提醒").hover();
  await page.mouse.down();
  await page.getByText("确定要删除这条消息吗？").waitFor();
  await page.mouse.up();
  await page.getByText("确定", { exact: true }).click();
  await row("保养提醒").waitFor({ state: "detached" });
  await see("低温用车提醒");
  expect(faults).toEqual([]);
});
