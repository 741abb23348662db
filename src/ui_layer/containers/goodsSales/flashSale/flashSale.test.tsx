/*
 * Checks the flash sale from its time rules up to whole scenes played through to the order. The
 * scene tests draw a scene against a demo service, tap it as a user would and read its text, its
 * requests or the scene it opens. Delayed and failing answers are made with hold and bend, and
 * straighten ends the disturbance. Most scene tests freeze the date first, as periods and
 * countdowns depend on the hour.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass } from "@test/time";
import { afterEach, expect, test, vi } from "vitest";
import { shareObjOf } from "./saleGoods";
import { getTimeStatus, getTimeStatusForPurchaseRestriction, soldShareText } from "./timeStatus";

const DASHCAM = { activityId: 7101, applyId: 710101, skuId: 90002, merchantId: 11 };
/**
 * Its sale starts at 09:01, so at 09:00 it is still waiting, while the dashcam is already on sale.
 */
const PURIFIER = { activityId: 7102, applyId: 710201, skuId: 90009, merchantId: 11 };

// Without this the faked clock would carry over into the next test.
afterEach(() => vi.useRealTimers());

/**
 * The time is given in UTC+8 whatever the machine's zone. The faked clock moves on along with the
 * real one, so that waiting for a drawing still ends.
 */
const atTime = (time: string) =>
  vi.useFakeTimers({ now: new Date(`2026-03-18T${time}+08:00`), shouldAdvanceTime: true });

// Each case gives the activity, then the status, time left and tip of a period sale, then the
// status of a limited purchase, and last the flags in the share link. The last case shows why the
// two statuses are separate: the period is over, giving 2, while 7 are left until the activity's
// end, giving 1.
test.each([
  [{}, [2, 0, "已结束"], 2, "null&readyStart=null"],
  [{ beforeStartTime: "5000", beforeEndTime: 0 }, [0, 5000, "开抢"], 0, "true&readyStart=true"],
  [
    { beforeStartTime: -1, beforeEndTime: 9, startTime: "10点" },
    [0, -1, "10点开抢"],
    0,
    "null&readyStart=null",
  ],
  [{ beforeStartTime: 0, beforeEndTime: 60 }, [1, 60, "抢购中"], 2, "true&readyStart=false"],
  [
    { beforeStartTime: "0", beforeEndTime: 0, beforeActivityEndTime: 7 },
    [2, 0, "已结束"],
    1,
    "false&readyStart=false",
  ],
])("the state and the share flags of %j", (activityInfo, ofPeriod, ofLimited, flags) => {
  const { status, seconds, tipText } = getTimeStatus(activityInfo);
  expect([status, seconds, tipText]).toEqual(ofPeriod);
  expect(getTimeStatusForPurchaseRestriction(activityInfo).status).toBe(ofLimited);
  // The ampersand in this skuId must be encoded as %26; otherwise the link would gain a second m
  // parameter.
  const { url } = shareObjOf({ ...DASHCAM, skuId: "1&m=2" }, { activityInfo, goodsSku: {} });
  expect(url?.split("?")[1]).toBe(`ac=7101&ap=710101&m=11&s=1%26m=2&notFinish=${flags}`);
});

// One of 8 sold is 12.5%, shown as 13%. With no counts at all the share must be 0% rather than the
// NaN of a division by zero.
test("the sold share rounds halves up, and is 0 of nothing", () => {
  expect([{ totalCount: 8, remainCount: 7 }, {}].map(soldShareText)).toEqual(["已抢13%", "已抢0%"]);
});

// At 15:00 the request has to name the period of 16:00:00. The jump's id is given as text, and its
// goods must still be found and stand before the dashcam.
test("the list opens on the period of the hour, with the tapped goods first", async () => {
  atTime("15:00:00");
  const sent = watchRequests();
  const screen = await drawScene("CarLifeSecKillList", { jump: { goodsSkuId: "90006" } });
  await screen.shows("距离本场结束还剩", "车载香薰");
  expect(sent.find(({ url }) => url.includes("SkuList"))?.url).toContain("startTime=16%3A00%3A00");
  expect(screen.text()).toMatch(/车载香薰.*¥ 38.90¥ 59.00已抢71%立即抢购 >.*行车记录仪.*充气泵/);
  // A sold-out row has to open the ordinary goods page, not the sale's.
  await screen.tap("已经卖光 >");
  expect(await arrivalAt("GoodsDetailsPage")).toEqual({ merchantId: 11, skuId: 90013, msg: true });
});

test("a period shows only its own goods: after a late answer, and after none", async () => {
  atTime("09:00:00");
  const spinner = vi.fn();
  const stop = events.on("loadingListener", spinner);
  const screen = await drawScene("CarLifeSecKillList");
  await screen.shows("行车记录仪");
  // Only the afternoon's answer is held back: straighten lets the morning's request through, and
  // the late answer is released after it. Its text 即将开抢 must then not appear under the morning
  // tab.
  const release = hold({ path: "SkuList" });
  await screen.tap("下午场");
  straighten();
  await screen.tap("上午场");
  await settle(release);
  await pass(100);
  expect(screen.text()).not.toContain("即将开抢");

  // Now the afternoon's request fails outright. The tabs stay usable, but the morning's goods have
  // to go, and the last word to the spinner must be false.
  bend({ path: "SkuList", status: 502 });
  await screen.tap("下午场");
  await screen.shows("加载失败", "上午场");
  expect(screen.text()).not.toMatch(/本场已经结束|行车记录仪/);
  expect(spinner).toHaveBeenLastCalledWith(false);
  stop();
});

test("a failed reload of the list is told only when it is the shown page", async () => {
  atTime("09:00:00");
  const screen = await drawScene("CarLifeSecKillList");
  await screen.tap("立即抢购 >");
  const { onRefreshList: reload } = await arrivalAt("CarLifeSecKillDetail");
  bend({ path: "SkuList", refuse: refuse("9", "系统繁忙") });
  if (typeof reload !== "function") throw new Error("the list hears of no order");
  // Stands for the call after a finished order, while the detail scene still covers the list. The
  // failure may show only once the list is back on top.
  reload();
  await pass(500);
  expect(screen.text()).not.toContain("系统繁忙");
  await settle(() => router.pop());
  await screen.shows("系统繁忙");
});

test("the limit holds, and two taps on a slow day open one checkout", async () => {
  atTime("09:00:00");
  signInDemoUser();
  const [sent, onRefreshList] = [watchRequests(), vi.fn()];
  const screen = await drawScene("CarLifeSecKillDetail", { ...DASHCAM, onRefreshList });
  await screen.shows("限时秒杀", "抢购中");
  await screen.tap("带64G卡2K/1件");
  // The count starts at 1, so three taps ask for 2, 3 and 4. The last exceeds the limit of 3, and
  // the selection must stay at 3.
  for (const _ of [2, 3, 4]) await screen.tap("增加");
  await screen.shows("每单最多只能选择3件", "已选: 带64G卡2K/3件");
  await screen.tap("确定");

  // The first answer is held while a second tap follows 900 ms later. Count and opening are
  // unchanged between the two, so exactly one request body is expected below.
  const release = hold({ path: "addCar" });
  await screen.tap("立即抢购");
  await pass(900);
  await screen.tap("立即抢购");
  release();
  expect(await arrivalAt("RealgoodsSettlement")).toMatchObject({ shoppingType: 5, merchantType: 6 });
  const addItems = [{ itemType: 4, skuId: 90002, merchantId: 11, quantity: 3 }];
  expect(bodiesTo(sent, "addCar")).toEqual([
    { shoppingType: "5", cityName: "广州市", activityId: 7101, addItems },
  ]);
  await screen.shows("应付金额：¥788.70", "龙口西路");
  await screen.tap("提交订单");
  await arrivalAt("ConfirmPay");
  // The callback has travelled from the detail scene through the checkout and runs once the order
  // is placed.
  expect(onRefreshList).toHaveBeenCalledOnce();
});

test("who waits for the start without a network keeps the page and his number", async () => {
  atTime("09:00:00");
  signInDemoUser();
  const sent = watchRequests();
  const screen = await drawScene("CarLifeSecKillDetail", PURIFIER);
  await screen.shows("距离本场开始还剩", "09:01开抢");
  await screen.tap("石墨灰/1件");
  await screen.tap("增加");
  await screen.tap("即将开抢");
  // The button can be tapped before the start, but no purchase may be sent.
  expect(bodiesTo(sent, "addCar")).toEqual([]);

  bend({ path: "skuView", status: 502 });
  // 105 seconds lead from 09:00:00 to 09:01:45, past the start. The countdown's end asks for the
  // goods again, meets the 502 and drops what was shown; after a retry the count must still be 2.
  await pass(105_000);
  await screen.shows("加载失败");
  straighten();
  await screen.tap("重新加载");
  await screen.shows("石墨灰/2件", "立即抢购");
});

test("what a countdown has ended under another scene is told on the way back", async () => {
  atTime("09:00:00");
  const screen = await drawScene("CarLifeSecKillDetail", PURIFIER);
  await screen.shows("距离本场开始还剩");
  // Another scene now covers the page, so the refusal that arrives when the countdown ends has to
  // wait. Only after the way back is it told, and the page then closes to the scene that opened
  // it.
  await settle(() => router.push("AboutInfo", {}));
  bend({ path: "skuView", refuse: refuse("1", "活动已取消") });
  await pass(105_000);
  expect(screen.text()).not.toContain("活动已取消");
  await settle(() => router.pop());
  expect(await screen.told()).toBe("提示");
  expect(router.shown?.key).toBe("Opener");
});

// Here the refusal comes with the very first load; confirming the alert must lead back to the
// opener.
test("goods that the service doesn't sell close the page", async () => {
  const screen = await drawScene("CarLifeSecKillDetail", { ...DASHCAM, skuId: 1 });
  await screen.shows("该商品不在秒杀活动中");
  await screen.tap("确定");
  expect(router.shown?.key).toBe("Opener");
});
