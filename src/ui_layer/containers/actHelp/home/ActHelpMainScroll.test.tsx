/*
 * Draws the campaign's home against the demo service and checks both what the user sees and what
 * was sent. Each test starts with home, which waits for the offers. With bend the service gives
 * another answer for a path, and with hold it keeps answers back until they are released, which
 * lets a test choose the order in which they arrive; times limits how many requests are affected.
 */
import { FlowStatistics } from "@app/services/statistics/FlowStatistics";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { signIn, state } from "@service/state";
import { settle } from "@test/draw";
import { drawHelp } from "@test/features/help";
import { arrivalAt } from "@test/navigation";
import { bodiesTo } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { afterEach, expect, test, vi } from "vitest";

// Takes back the spies on the statistics and on clientHeight, which would otherwise reach into the
// following tests.
afterEach(() => vi.restoreAllMocks());

async function home(params = {}) {
  const page = await drawHelp("ActHelpMainScroll", params);
  // This text belongs to a loaded offer, so the rows can be tapped from here on.
  await page.shows("已领2861件");
  const buttons = (text: RegExp) =>
    [...page.place.querySelectorAll<HTMLElement>("[role=button]")].filter(({ textContent }) =>
      text.test(textContent ?? ""),
    );
  // The pattern must match the button's whole text: "0元领" is a launch button, while the tab
  // "今日0元领" is not. Rows count from 0.
  const launch = (row: number, text = /^[\d.]+元领$/) => settle(() => buttons(text)[row]?.click());
  return { ...page, launch };
}

test("a guest may look, and is led to the sign-in before anything is sent", async () => {
  // No page has the index 7, and the offers must be usable all the same.
  const page = await home({ tabIndex: 7 });
  await page.tap("活动规则");
  await page.shows("每位好友对同一个任务只能助力一次");
  await page.launch(0);
  await arrivalAt("UserLogin");
  // The first letter is left out of "ddress" so that both spellings of the path are caught.
  expect(page.sent.filter(({ url }) => /validateHelp|getGoodsList|ddress/.test(url))).toEqual([]);
});

test("goods go to the picked address though the book is read anew, and the task joins the list", async () => {
  signInDemoUser();
  const counted = vi.spyOn(FlowStatistics, "startStatisticsFlowEvent");
  // Here the index is text, as a link would carry it; other tests pass a number.
  const page = await home({ tabIndex: "1" });
  await page.shows("继续分享", "查看订单", "重新抢");
  await page.tap("今日0元领");
  await page.launch(0);
  await page.shows("数量(限购3件)");
  await page.tap("立即购买");
  await page.tap("陈伟，13800138000");
  await page.shows("新港东路");
  await page.tap("新港东路1088号6楼前台");
  await arrivalAt("ActHelpMainScroll");
  await page.tap("确定");
  await page.shows("继续邀请3位好友助力", "需3人助力,还差3人>");

  // The launch is checked twice, the second time with the SKU that was chosen.
  expect(bodiesTo(page.sent, "validateHelp")).toEqual([
    { applyId: 8101 },
    { applyId: 8101, goodsSkuId: 90006 },
  ]);
  // Only the named fields are compared. The county shows that the picked address was sent.
  expect(bodiesTo(page.sent, "getHelp")).toMatchObject([
    { shoppingType: 6, deliveryInfo: { countyName: "海珠区" }, orderItems: [{ performMerchantId: 12 }] },
  ]);
  // The joined ids fix the order of the events and their number, so 289 must be counted exactly
  // twice.
  expect(counted.mock.calls.map(([event]) => event?.eventId).join()).toBe("284,282,283,288,289,289,290");
});

test("only the last tap opens a sheet, and other goods start with one piece", async () => {
  signInDemoUser();
  const page = await home();
  await page.launch(0);
  await page.shows("雪松");
  await page.tap("增加");
  await page.tap("关闭");

  // The answer for row 2 is kept back until the sheet for row 1 is open. When it arrives late it
  // must not replace that sheet.
  const release = hold({ path: "validateHelp", times: 1 });
  await page.launch(2);
  await page.launch(1);
  await page.shows("24+18英寸");
  await settle(release);
  await page.tap("立即购买");
  await page.shows("龙口西路");
  await page.tap("确定");
  await page.shows("继续邀请");
  // The quantity is 1 although a piece was added in the first sheet, which was closed.
  expect(bodiesTo(page.sent, "getHelp")).toMatchObject([
    { applyId: 8102, orderItems: [{ skuId: 90003, quantity: 1 }] },
  ]);
});

test("a launch that was left for an offer's page opens no sheet behind it", async () => {
  signInDemoUser();
  const page = await home();
  // Without times each validateHelp is held, so the launch is still waiting when the offer's page
  // opens.
  const release = hold({ path: "validateHelp" });
  await page.launch(0);
  await page.tap("无骨静音雨刮器 一对装");
  await settle(release);
  await page.shows("助力价");
  // The first row is offer 8101; once its answer is released, no request may name it in the
  // address.
  expect(page.sent.filter(({ url }) => url.includes("applyId=8101"))).toEqual([]);
});

test("tasks are paged by the service's numbers; a failed page takes the list, and its reload the advert along", async () => {
  signInDemoUser();
  // Each list is at its end at once.
  vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockReturnValue(300);
  const task = { taskId: 1, status: "5", goodsSkuName: "旧任务" };
  // The first answer calls itself page 3, so page 4 is asked for next. That fails twice, and the
  // reload starts at 1 again, which gives the order 1, 4, 4, 1 checked below. The advert's failure
  // has no limit, so it can be asked for again each time.
  bend(
    { path: "getGoodsList", data: { helpGoodsList: [task], paginator: { page: 3 } }, times: 1 },
    { path: "getGoodsList", status: 500, times: 2 },
    { path: "getAdvPositionInfoNew", status: 500 },
  );
  const page = await home({ tabIndex: 1 });
  const adverts = () => page.sent.filter(({ url }) => url.includes("MA-ZLHD-02"));
  await page.shows("加载失败");
  // The task of the first page was loaded, but it goes when the next page fails.
  expect(page.text()).not.toContain("旧任务");
  // The advert is loaded apart from the list, so its requests are waited for.
  await vi.waitFor(() => expect(adverts()).toHaveLength(2));
  await page.tap("重新加载");
  await page.shows("继续分享");
  expect(bodiesTo(page.sent, "getGoodsList").slice(0, 4)).toMatchObject(
    [1, 4, 4, 1].map((pageNo) => ({ pageNo })),
  );
  await vi.waitFor(() => expect(adverts().length).toBeGreaterThan(2));
});

test("the friends shown are those of the tapped task", async () => {
  signInDemoUser();
  const page = await home({ tabIndex: 1 });
  await page.shows("查看助力详情>");
  // The answer for the first task arrives after the second task's sheet is opened. That one needs
  // 5 friends and lacks 3, so it has 2 to show, and a fourth could only come from the other task.
  const release = hold({ path: "getGoodsInfo", times: 1 });
  await page.tap("查看助力详情>");
  await page.tap("关闭");
  await page.tap("需5人助力,还差3人>");
  await settle(release);
  await page.shows("第2位", "没有更多了...");
  expect(page.text()).not.toContain("第4位");
});

test("the next user finds neither tasks nor an open sheet of the last one", async () => {
  signInDemoUser();
  const page = await home({ tabIndex: 1 });
  await page.shows("重新抢");
  await page.launch(0, /^重新抢$/);
  await page.shows("银黑");
  await page.tap("立即购买");
  await page.shows("龙口西路");

  const other = { id: "10002", mobile: "13900139000", password: "x", nickname: "新车友" };
  state.users.push(other);
  // Both parts of the login change together while the page stays open, with a purchase sheet still
  // on it.
  await settle(() => {
    SessionStore.saveLoginInfo(signIn(other));
    SessionStore.saveCustomerId(other.id);
  });
  await page.shows("还未有领取的商品哦");
  // Covers the address and the sheet as well as the task, as each belongs to the last user.
  expect(page.text()).not.toMatch(/龙口西路|信息确认|重新抢/);
});

test.each([
  ["validateHelp", "未知错误"],
  ["getHelp", "发起助力失败!"],
  ["getShareInfo", "获取助力分享数据失败！"],
])("a failed %s says %s", async (path, message) => {
  signInDemoUser();
  const page = await home();
  await page.launch(0);
  await page.shows("雪松");
  await page.tap("立即购买");
  await page.shows("龙口西路");
  // The failure is set only now because opening the sheet needs validateHelp to succeed; the tap
  // on the confirm button then meets it.
  bend({ path, status: 500 });
  await page.tap("确定");
  await page.shows(message);
  expect(page.text()).not.toContain("继续邀请");
  // A failed launch leaves the user on the home page.
  expect(router.shown?.key).toBe("ActHelpMainScroll");
});
