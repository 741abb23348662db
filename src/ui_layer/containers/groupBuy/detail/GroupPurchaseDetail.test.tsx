/*
 * Draws the group page against altered answers of the service and checks what it shows, opens and
 * sends. open() lays the changes over one running group and waits until that group is on screen,
 * so a test starts from a loaded page. Later steps work on the router: they read the parameters of
 * the scene on top and call the callbacks in them, as the options sheet would.
 */
import type { NewCarGroupBuyActivity } from "@components/groupBuy/activity";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { router } from "@platform/router/Router";
import { bend, straighten } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

const path = "groupbuy-mapi/detail";
/** The demo user has paid in the first one. */
const PAID = { activityApplyId: 20_100_100, goodsSkuId: 56_020_101 };
const UNPAID = { activityApplyId: 20_000_100, goodsSkuId: 56_010_201 };

/**
 * The figures are picked to be traced. 90,000 less 500 is 89,500, shown as 8.95万. 90,061 seconds
 * are one day, one hour, one minute and one second, and 65 seconds show as one minute. Of 10
 * places 8 are taken and 2 are left.
 */
const RUNNING: NewCarGroupBuyActivity = {
  id: 7,
  status: 7,
  activityStartTimeSec: 65,
  activityEndTimeSec: 90_061,
  merchantId: 21,
  groupNumber: 10,
  remainNumber: 2,
  joinCount: 8,
  actPrice: 90_000,
  actPriceStr: "9.00",
  bargainPrice: 500,
  depositPrice: 50,
  activitySku: { goodsName: "某车", suggestPriceStr: "10.50", brandId: 1 },
};

async function open(changes: NewCarGroupBuyActivity = {}) {
  bend({ path, data: { ...RUNNING, ...changes } });
  const scene = await drawScene("GroupPurchaseDetail", UNPAID);
  await scene.shows("某车");
  return scene;
}

it.each<[NewCarGroupBuyActivity, string[], string]>([
  [
    {},
    ["砍价中", "拼团价：¥8.95万", "指导价：¥10.50万", "还差2人", "距结束 1天1小时1分", "我要参团定金¥50"],
    "已砍",
  ],
  [{ bargainPrice: 600.8 }, ["拼团价：¥8.94万", "原团价：¥9.00万已砍600元"], "指导价"],
  [{ joinCount: 0 }, ["未成团", "我要参团"], "砍价中"],
  [{ joinCount: 0, remainNumber: 0 }, ["已成团", "参加别的团"], "去分期"],
  [{ activityEndTimeSec: 0 }, ["已结束", "参加别的团"], "距结束"],
  [{ status: 2 }, ["已结束", "距开始 0天0小时1分"], "我要参团"],
  [{ status: 3 }, ["待开团", "距开始"], "已结束"],
  [{ status: 9 }, ["还差2人已结束"], "距"],
])("a group with %j shows %j, and no %s", async (changes, shown, missing) => {
  const { shows, text } = await open(changes);
  await shows(...shown);
  // Checked after the expected texts have appeared, so an absence isn't just a page still loading.
  expect(text()).not.toContain(missing);
});

// Largest first, 1500 is marked whole before 500 and 5 are looked for. With 5 as the only figure,
// it is marked inside 500 and 1500 too, hence three times. In the last row neither the number nor
// the price is above zero, so even 1500 stays plain.
it.each<[NewCarGroupBuyActivity, string[]]>([
  [{ bargainNumber: 5, subtract: 1500, bargainPrice: 500 }, ["5", "500", "1500"]],
  [{ bargainNumber: 5, bargainPrice: 0 }, ["5", "5", "5"]],
  [{ bargainNumber: 0, subtract: 1500, bargainPrice: 0 }, []],
])("with %j the sales message marks %j", async (figures, marked) => {
  const salesMsgApp = "已有5人砍掉500元，最多1500元";
  const { place } = await open({ ...figures, salesMsgApp });
  // The last match is the innermost element with this text. If there is none, the fallback below
  // yields [undefined], so a missing message also fails the row that expects no marks.
  const message = [...place.querySelectorAll("*")].findLast(({ textContent }) => textContent === salesMsgApp);
  expect([...(message?.children ?? [salesMsgApp])].map((one) => Object(one).textContent)).toEqual(marked);
});

it("counts the buyer as soon as his deposit is paid", async () => {
  const { shows } = await open();
  straighten();
  bend({ path, data: { ...RUNNING, remainNumber: 1 } });
  const order = { targetId: 1, fee: 50, type: 3 };
  // The page reloads on the event itself and reads nothing from the order sent with it.
  await settle(() => events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order, payStatus: true }));
  await shows("还差1人");
});

// The loan is reckoned from the full price: 90,000 less the deposit of 50 leaves 89,950. The order
// starts from the bargained 89,500, which leaves 89,450.
it("takes the bargained amount off the order, but not off a loan", async () => {
  const { tap, shows } = await open();
  await tap("去分期");
  expect(router.shown?.params).toMatchObject({
    fromDetail: true,
    buytype: 7,
    orderData: { totalPrice: 90_000, endPrice: 89_950 },
  });
  await settle(() => router.popTo("GroupPurchaseDetail"));

  await tap("我要参团");
  const { callback, jumpToBook } = router.shown?.params ?? {};
  const shop = { id: 3, name: "一二三四五六七", address: { address: "新街2号" } };
  const selection = { shop, currentCity: "广州市", currentCityId: 9, selectPayIndex: 0 };
  // The choice must be stored before jumpToBook runs: without a shop it would lead back to the
  // options.
  await settle(() => typeof callback === "function" && callback(selection));
  await settle(() => typeof jumpToBook === "function" && jumpToBook());
  await shows("广州市-一二三四五六..", "提车地址新街2号", "全款", "总价:￥89500", "尾款:￥89450");
});

it("opens no options before the start, and leads on to the channel", async () => {
  const { tap } = await open({ status: 3 });
  await tap("提车城市/购车方式选择");
  expect(router.shown?.key).toBe("GroupPurchaseDetail");
  await tap("参加别的团");
  expect(router.stack).toMatchObject([{}, { key: "NewCarChannel", params: { index: 6 } }]);
});

it.each([
  ["who has paid", true, PAID, "/wxinfo?entry=grouponbargain&"],
  ["who hasn't", true, UNPAID, "/groupon/groupon_product_details.html?"],
  ["a guest", false, PAID, "/groupon/groupon_product_details.html?"],
])("%s shares the page that fits", async (_, signedIn, ids, page) => {
  // The guest's row clears the login, so that it doesn't depend on the rows before it.
  if (signedIn) signInDemoUser();
  else SessionStore.clearLoginInfo();
  const singleShare = vi.fn();
  standIn("MyShareSdk", { singleShare, singleShareImg: vi.fn() });
  const sent = watchRequests();
  const { tap, shows } = await drawScene("GroupPurchaseDetail", ids);
  await shows("我要参团");
  await tap("分享");
  await shows("微信好友");
  await tap("微信好友");
  expect(singleShare.mock.lastCall?.[0]).toContain(
    `${page}activityApplyId=${ids.activityApplyId}&goodsSkuId=${ids.goodsSkuId}`,
  );
  expect(sent.some(({ url }) => url.includes("isGroupActivityPaid"))).toBe(signedIn);
});

// An error offers another try. An answer without an id means there is no such group, and then the
// foot bar is missing too.
it("tells a failed load from a group that isn't there", async () => {
  bend({ path, status: 500 });
  const { shows, text, tap } = await drawScene("GroupPurchaseDetail", UNPAID);
  await shows("重新加载");
  expect(text()).not.toContain("暂无数据");
  straighten();
  bend({ path, data: {} });
  await tap("重新加载");
  await shows("暂无数据");
  expect(text()).not.toContain("联系客服");
});
