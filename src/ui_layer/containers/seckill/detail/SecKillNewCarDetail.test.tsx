/*
 * Draws the flash sale's page against a simulated service and checks what the buyer sees and which
 * requests go out. The tests cover the phases of a sale, subscribing, the check of who may buy,
 * the request for a place and the picture code. `open` picks a sale by its situation and returns
 * the helpers the tests share. Within a test, bend changes an answer, hold keeps one back until
 * its release is called, and settle lets the page react before the next look.
 */
import type { BuyOptionsParams } from "@components/buyOptions/BuyOptions";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { hasSubscribed, placeOf } from "@service/data/carSales/flashSales";
import { detailOf, idsOf } from "@service/data/carSales/flashSalesAnswer";
import { type Sale, salesOf } from "@service/data/carSales/offersOnSale";
import { state } from "@service/state";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

/**
 * Positions in the service's list of flash sales. They depend on the order of that list: an entry
 * put in before one of them shifts the meaning, and saleThat notices only a position past the end.
 */
const PLACES = {
  open: 3,
  subscribersOnly: 4,
  withCode: 5,
  soldOut: 6,
  asksName: 11,
  early: 12,
  over: 13,
  closed: 14,
  near: 15,
};

function saleThat(is: keyof typeof PLACES): Sale {
  const sale = salesOf("flash")[PLACES[is]];
  if (!sale) throw new Error(`no sale that is ${is}`);
  return sale;
}

/**
 * Recording starts before the page is drawn, so that its first requests are counted too. `asked`
 * counts by a part of the address, and `buy` is the button's text in a running sale, the sale's
 * deposit included.
 */
async function open(is: keyof typeof PLACES) {
  const sale = saleThat(is);
  const sent = watchRequests();
  const scene = await drawScene("SecKillNewCarDetail", idsOf(sale));
  await scene.shows("联系客服");
  const asked = (path: string) => sent.filter(({ url }) => url.includes(path)).length;
  return { ...scene, sale, sent, asked, buy: `立即抢购 ¥${sale.deposit}` };
}

beforeEach(() => void allowQuickTaps());
// Some tests replace the clock. Without this the faked one would carry over into the next test.
afterEach(() => void vi.useRealTimers());

// The texts come from different parts of the page. For `open`, the city row and the loan button
// appear only because the sale runs with places and stock left; for `soldOut`, 已抢光 is the note
// that labelOf picks.
it.each([
  ["early", ["预约未开始", "距预约开始", "开始预约"]],
  ["asksName", ["马上预约", "距预约结束", "人预约"]],
  ["closed", ["预约已结束", "距开抢开始"]],
  ["near", ["即将开抢", "距开抢开始"]],
  ["open", ["抢购中", "限量3件", "提车城市", "去分期"]],
  ["soldOut", ["已售罄", "已抢光", "已抢3件"]],
  ["over", ["抢购已结束", "该抢购已结束"]],
] as const)("a sale that is %s says so", async (is, texts) => {
  const { shows } = await open(is);
  for (const text of texts) await shows(text);
});

it("a sale whose start has passed opens by itself", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  signInDemoUser();
  const detail = detailOf(saleThat("near"), undefined);
  // Only the start time is changed, to one hour back (3,600,000 ms). The rest of the answer still
  // describes a sale that has not begun, so the page has to find out by the clock that it may
  // open.
  const activity = { ...detail.activity, activityStartTime: Date.now() - 3_600_000 };
  bend({ path: "seckill/4", data: { ...detail, activity } });
  const { shows, buy, asked } = await open("near");
  await settle(() => vi.advanceTimersByTimeAsync(3100));
  await shows(buy);
  // Opening by the clock has to lead to the check of who may buy, and to just one request for it.
  await vi.waitFor(() => expect(asked("qualification/check")).toBe(1));
});

it.each([
  ["opens for who has subscribed on it", true, true],
  ["opens for who has subscribed as a guest", true, false],
  ["stays as it is for who has not", false, true],
])("when subscribing ends and the sale begins, the page %s", async (_, subscribes, isKnown) => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  if (isKnown) signInDemoUser();
  else SessionStore.clearLoginInfo();
  const detail = detailOf(saleThat("asksName"), undefined);
  // Subscribing ends after 60 s and the sale begins after 90 s. Advancing by 64 s lands between
  // the two, and another 30 s makes 94 s, past the start.
  const times = { subscribeEndTime: Date.now() + 60_000, activityStartTime: Date.now() + 90_000 };
  bend({ path: "seckill/4", data: { ...detail, activity: { ...detail.activity, ...times } } });
  const { tap, fill, shows, buy, asked } = await open("asksName");
  if (subscribes) {
    await tap("马上预约");
    await shows("填写预约信息");
    await fill({ 姓名: "林晓", ...(!isKnown && { 手机号码: "13800138000", 验证码: "123456" }) });
    await tap("立即预约");
    await shows("恭喜你预约成功");
  }
  // With this answer held back until the end of the test, the buy button has to appear, and work,
  // on the strength of the subscription just made and before the service has confirmed it.
  const check = hold({ path: "qualification/check" });
  await shows("马上预约");
  await settle(() => vi.advanceTimersByTimeAsync(64_000));
  await shows(subscribes ? "即将开抢" : "马上预约");
  await settle(() => vi.advanceTimersByTimeAsync(30_000));
  await shows(subscribes ? buy : "马上预约");
  // The page must pass through all the phases with the one answer it loaded at the start.
  expect(asked("seckill/4")).toBe(1);
  if (!subscribes) return;
  bend({ path: "qualification/submit", data: true });
  await tap(buy);
  await vi.waitFor(() => expect(router.shown?.key).toBe("NormalSelectCity"));
  await settle(check);
});

it("opens the subscription's form with the first tap, however slow the line", async () => {
  signInDemoUser();
  const { tap, shows } = await open("asksName");
  // The two taps could cause two requests. Only the first answer is released before the form is
  // looked for, so a page that waited for the answer to its latest tap would fail here.
  const first = hold({ path: "custInfo", times: 1 });
  const second = hold({ path: "custInfo" });
  await tap("马上预约");
  await tap("马上预约");
  await settle(first);
  await shows("填写预约信息");
  await settle(second);
});

it("a guest whose subscription was refused tries again with what he has typed, signed in once", async () => {
  const { tap, fill, told, shows, sent, asked, sale } = await open("asksName");
  await tap("马上预约");
  await fill({ 手机号码: "13800138000", 验证码: "123456", 姓名: "   " });
  await tap("获取验证码");
  await shows("已发送验证码(60)");
  await tap("立即预约");
  expect(await told()).toContain("请填写正确的姓名");

  // Only the name is typed again. The phone number and the code have to survive both the rejected
  // name and the refusal that follows.
  await fill({ 姓名: "林晓" });
  bend({ path: "promotion-mapi/subscribe", refuse: refuse("9999", "请稍后再试") });
  await tap("立即预约");
  await shows("请稍后再试");
  straighten();
  await tap("立即预约");
  await shows("恭喜你预约成功");
  // Two submits but one quick-login: the retry goes out on the sign-in that the refused attempt
  // had already made.
  expect(asked("quick-login")).toBe(1);
  expect(bodiesTo(sent, "/subscribe")[1]).toMatchObject({ mobile: "13800138000", userName: "林晓" });
  expect(hasSubscribed(sale, demoUser())).toBe(true);
});

it("who has not subscribed is told so, until a later check lets him in", async () => {
  signInDemoUser();
  const { tap, shows, buy, asked } = await open("subscribersOnly");
  await vi.waitFor(() => expect(asked("qualification/check")).toBe(1));
  await shows("猜您喜欢");
  await tap(buy);
  await shows("活动仅限预约用户参加");
  // The buy button is shown to everyone, but without the right to buy a tap must end in the notice
  // and ask for no place.
  expect(asked("qualification/submit")).toBe(0);

  bend({ path: "qualification/check", data: true });
  // The login event makes the page repeat the check, which now answers true, so the same button
  // leads on to the city page.
  await settle(() => events.emit("HAS_LOGIN_NOTIFY", {}));
  await shows("您已获得抢购资格");
  await tap(buy);
  expect(router.shown?.key).toBe("NormalSelectCity");
});

it("two taps ask for one place, which opens nothing once the buyer has gone on", async () => {
  signInDemoUser();
  const { tap, buy, asked, sale } = await open("open");
  const release = hold({ path: "qualification/submit" });
  await tap(buy);
  await tap(buy);
  // The buyer moves to another scene while the request is held. The place is still given to him,
  // but the late answer must not open the city page on top of where he is now.
  await settle(() => router.push("DoOrderFail", {}));
  release();
  // Waits until the service has recorded the place, then settles once more, so that a wrong jump
  // would have had time to show.
  await vi.waitFor(() => expect(state.users.some((user) => placeOf(sale, user))).toBe(true));
  await settle();
  expect([asked("qualification/submit"), router.shown?.key]).toEqual([1, "DoOrderFail"]);
});

it("a place that is on its way counts for what the buyer has tapped since in the options", async () => {
  signInDemoUser();
  const { tap, buy, asked } = await open("open");
  const release = hold({ path: "qualification/submit" });
  await tap(buy);
  await tap("提车城市");
  const options = router.shown?.params as BuyOptionsParams;
  // The wish to book arrives while the first tap's request is still held. That request has to
  // serve both: the page goes to BookOrder, not to the city page, and no second place is asked
  // for.
  await settle(() => options.jumpToBook?.(true));
  await settle(release);
  await vi.waitFor(() => expect(router.shown?.key).toBe("BookOrder"));
  expect(asked("qualification/submit")).toBe(1);
});

it("the picture code outlasts a redraw, is asked anew when wrong, and tells of a sell-out", async () => {
  signInDemoUser();
  const { tap, fill, shows, buy, place, asked } = await open("withCode");
  const typed = () => place.querySelector<HTMLInputElement>("[placeholder=请输入图形验证码]")?.value;
  await tap(buy);
  await fill({ 请输入图形验证码: "00" });
  // This event makes SecKillNewCarDetail load the sale again while the code is half typed. The
  // field must still hold "00" afterwards, and a code that short is turned down without a request.
  await settle(() => events.emit("HAS_POPTO_REFRESH", {}));
  await tap("确定");
  await shows("请填写正确的验证码");
  expect([typed(), asked("qualification/submit")]).toEqual(["00", 0]);

  await fill({ 请输入图形验证码: "0000" });
  await tap("确定");
  await shows("＊验证码错误，请重新输入");
  // A wrong code empties the field, unlike the short one above, which stayed for the buyer to
  // complete.
  expect(typed()).toBe("");

  bend({ path: "qualification/submit", refuse: refuse("AAACT24101", "已售罄") });
  await fill({ 请输入图形验证码: "0000" });
  await tap("确定");
  await shows("商品已售罄");
  expect(place.textContent).not.toContain(buy);
});

// The id is percent-encoded, so its slashes become %2F and its question mark %3F. It stays one
// segment of the path and can neither climb out of it nor start a query.
it("an id can't lead the request to another path", async () => {
  const sent = watchRequests();
  const { shows } = await drawScene("SecKillNewCarDetail", { goodsSkuId: "../../submit?x=" });
  await shows("该抢购活动不存在");
  expect(sent.map(({ url }) => url).join()).toContain("/seckill/..%2F..%2Fsubmit%3F");
});
