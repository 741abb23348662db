/*
 * Walks through the user's own tab as a guest, as the demo user and as a second user on the same
 * phone. The steps build on each other: the visits saved here are the ones ticked later, and
 * signing out must empty the place before the next user comes. Faults of the page are gathered all
 * the while and compared once, at the end.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { askModule } from "./phone.js";

const app = runningApp();

const visits = ["驰岳X5", "安澜L7", "云棹E3"].map((goodsName, place) => ({
  pageId: "0903",
  productId: 60100 + place,
  goodsName,
  saveprice: 6200,
  guideprice: 15.98,
}));

it("shows a user his own place, removes what he ticks, and shows the next user nothing of it", async () => {
  await app.bend();
  const { page, faults, shown, press, see, answer, back, tab, signIn } = await app.phone();
  const rows = (pattern) => shown().getByText(pattern).locator("visible=true").allTextContents();
  const tick = (place) => shown().getByRole("checkbox").nth(place).tap();

  await tab("我的");
  await see("添加爱车", "0个浏览历史");
  await signIn();
  await see("云车主", "驰岳X5", "12600km", "2张可用年/次卡", "8张未使用");

  await press("云车主");
  await press("云车主");
  await shown().getByLabel("昵称").fill("海边的老王");
  await press("完 成");
  await see("海边的老王");
  await back();
  await see("海边的老王", "VIP");

  // Saved one after the other through the app's own store; the list shows the latest first, so
  // 云棹E3 leads and `tick(1)` takes 安澜L7.
  for (const visit of visits) {
    const record = JSON.stringify(visit);
    const path = "/src/app/services/user/BrowseHistoryStore.ts";
    await askModule(page, path, `BrowseHistoryStore.saveHistory("NEWCAR", ${record})`);
  }
  await press("足迹");
  await see("云棹E3");
  await press("编辑");
  await tick(1);
  await press("删 除");
  await expect.poll(() => rows(/^(驰岳|安澜|云棹)/)).toEqual(["云棹E3", "驰岳X5"]);
  await back();
  await see("2个浏览历史");

  await press("收藏");
  await see("【车系】");
  // Read before anything is ticked, so the expected rest follows from the list itself: of rows 0
  // to 4, say, 1, 3 and 4 must stay in their order.
  const before = await rows(/^【/);
  await press("编辑");
  await tick(0);
  await tick(2);
  await press("取消收藏");
  await answer("确定");
  await shown().getByText("【车系】").waitFor({ state: "detached" });
  await expect.poll(() => rows(/^【/)).toEqual(before.filter((_, place) => place !== 0 && place !== 2));
  await back();

  await shown().getByLabel("设置").tap();
  await press("退出登录");
  await answer("退出");
  await see("登录/注册", "添加爱车", "0个浏览历史", "vu年卡499元", "0张未使用");

  // Registered by a plain request, past the app, so the phone knows nothing of this user until he
  // signs in.
  await page.request.post(`${app.origin}/customer-main-mapp/register-mapi/register`, {
    data: { mobile: "13900139000", password: "second_1" },
  });
  await signIn({ mobile: "13900139000", password: "second_1" });
  await see("车主9000", "添加爱车", "0个浏览历史", "vu年卡499元");
  await press("收藏");
  await see("您暂无商品收藏记录");
  expect(faults).toEqual([]);
});
