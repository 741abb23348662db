/*
 * Drives the lottery scenes as a user would, by taps and typed text, against a simulated service.
 * The tests bend single answers of that service, hold them back or let them fail after they took
 * effect, then compare the text on screen with the requests that were sent. Time is faked, so
 * countdowns, delays and scene changes move on just when a test calls pass(). Much of it concerns
 * money: an order must go out once, and its outcome must be told correctly even when the answer is
 * lost or the user has changed.
 */
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { addShares, findStage } from "@service/data/lotteries/lotteries";
import { signIn, state } from "@service/state";
import { refuse } from "@service/types";
import { settle, write } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import type { LotteryStage } from "./lottery";

/**
 * Parts of request addresses, used both to bend answers and to count what was sent.
 */
const DETAIL = "oneyuanbuy-mapi/detail";
const BUY = "oneyuanbuy-mapi/buy";
const RECORDS = "lotteryrecord";
const BUSY = refuse("9999", "系统繁忙");
/** The demo user holds 12 shares of the first, and has won the second. */
const RUNNING = { stageId: 40200100, linkObj: { activityId: 40200000 } };
const WON = { stageId: 40100099, linkObj: { activityId: 40100000 } };
/**
 * The keys are the labels by which fill() finds the fields.
 */
const CONTACT = { 请输入您的姓名: "林晓", 请输入您的联系方式: "13900139000" };

/**
 * Waits for lazily loaded modules first, since the timers of a scene start only after its code has
 * arrived, then moves the fake clock.
 */
async function pass(ms = 300) {
  await vi.dynamicImportSettled();
  await settle(() => vi.advanceTimersByTimeAsync(ms));
}

async function open(key: string, params = {}) {
  // Starts watching before the scene is drawn, so that the requests of its first load are counted
  // too.
  const sent = watchRequests();
  const screen = await drawScene(key, params);
  await pass(0);
  const field = (label: string) => {
    const found = screen.place.querySelector<HTMLInputElement>(`input[aria-label="${label}"]`);
    // Fails with the label in the message, where a null would fail later and less clearly.
    if (!found) throw new Error(`no field "${label}"`);
    return found;
  };
  return {
    ...screen,
    sent,
    field,
    asked: (path: string) => sent.filter(({ url }) => url.includes(path)).length,
    // Lets 300 ms go by after each tap. Use tap() instead where two taps must come with no time
    // between them.
    async press(...texts: string[]) {
      for (const text of texts) {
        await screen.tap(text);
        await pass();
      }
    },
  };
}

/**
 * Without a stage the service answers from its own data. With one, the given fields override the
 * defaults; lotteryInfo is replaced as a whole, not merged.
 */
function openStage(stage?: LotteryStage, params = {}) {
  const data = { ...RUNNING, id: 40200000, cardinalNumber: 10, lotteryInfo: { status: 2 }, ...stage };
  if (stage) bend({ path: DETAIL, data });
  return open("MyDuoBaoDetails", { lottery: RUNNING, ...params });
}

function hear(name: "YJ_UPDATE_USER_INFO_NOTIFY" | "YJ_YJB") {
  const heard = vi.fn();
  // Takes the listener off after the test, so that it hears nothing of later ones.
  onTestFinished(events.on(name, heard));
  return heard;
}

beforeEach(() => {
  signInDemoUser();
  // Only these are faked. Promises still resolve by themselves, which the awaited requests depend
  // on.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
});
afterEach(() => void vi.useRealTimers());

describe("buying shares", () => {
  // The columns are the stage, the typed text, part of the message and the number left afterwards.
  // In the last row a limit of 20 with 16 held leaves 4, so 5 is refused although 500 shares
  // remain.
  it.each([
    [{ remainsNumber: 3 }, "", "参与人次不能为0", "3"],
    [{ remainsNumber: 400 }, "600", "参与人次数不能大于剩余人次", "400"],
    [{ remainsNumber: 500, upperLimit: 20, myJoinCount: 16 }, "5", "限制为20人次，您还可以参加4人次", "4"],
  ])("of %o refuses %j", async (stage, typed, message, left) => {
    const { field, press, told, asked } = await openStage(stage, { isShowBuy: true });
    await write(field("参与人次"), typed);
    await press("立即参与");
    expect(await told()).toContain(message);
    // The number is read after the alert has been answered, as its button makes the correction. No
    // request for the balance shows that the check came first.
    expect([field("参与人次").value, asked("balance")]).toEqual([left, 0]);
  });

  it("pays the last coins for the confirmed shares, once, though others leave fewer meanwhile", async () => {
    const addSuccess = vi.fn();
    // Exactly the price of 10 shares at 1 coin, so this also tests the edge at which a balance is
    // enough.
    bend({ path: "balance", data: 10, times: 1 });
    const { press, tap, told, sent, text } = await openStage(undefined, { addSuccess });
    await press("立即夺宝", "10", "立即参与");
    expect(text()).toContain("vu币余额10vu币需支付10vu币");
    // The next load of the stage finds 3 shares left, which lowers the number in the panel but
    // must leave the bill at 10.
    bend({
      path: DETAIL,
      data: { ...RUNNING, id: 40200000, cardinalNumber: 1, remainsNumber: 3, myJoinCount: 12 },
      times: 1,
    });
    await settle(() => events.emit("HAS_LOGIN_NOTIFY", {}));
    await pass(500);
    // Keeps the purchase unanswered while the buttons are tapped again.
    const release = hold({ path: BUY });
    await tap("确认支付");
    await press("确认支付", "确认", "确认支付");
    await settle(release);
    await press("确认");
    expect(await told()).toBe("购买成功");
    // One order, and for 10 shares, not for the 3 to which the panel was lowered.
    expect(bodiesTo(sent, BUY)).toEqual([{ activityId: 40200000, stageId: 40200100, number: 10 }]);
    expect(addSuccess).toHaveBeenCalledOnce();
    await pass();
    await press("查看夺宝号码");
    await pass();
    // The 12 shares held before and the 10 just bought.
    expect(text()).toMatch(/您参与了22人次.*您本期参与了22人次，以下是夺宝号码100\d{5}/);
  });

  it("opens nothing for a buyer who has left, but tells the user centre", async () => {
    const heard = hear("YJ_UPDATE_USER_INFO_NOTIFY");
    const refresh = vi.fn();
    const { press, text } = await openStage(undefined, { refresh });
    const release = hold({ path: BUY });
    // The last tap leaves the scene while the purchase is still unanswered.
    await press("立即夺宝", "立即参与", "确认支付", "确认", "返回");
    await settle(release);
    await pass();
    // No result scene was opened and nothing is on screen, yet the event and the caller's refresh
    // each came once.
    expect([router.stack.length, text(), heard.mock.calls.length, refresh.mock.calls.length]).toEqual([
      1,
      "",
      1,
      1,
    ]);
  });

  it("finds out what came of a lost answer", async () => {
    const { press, told, sent, text } = await openStage();
    // The service carries out the purchase and then answers with an error, so the buyer has his
    // shares but the app was not told.
    bend({ path: BUY, actsFirst: true, status: 500, times: 1 });
    await press("立即夺宝", "立即参与", "确认支付", "确认");
    await pass();
    expect(await told()).toBe("购买成功");
    // The success was found without ordering a second time.
    expect(bodiesTo(sent, BUY)).toHaveLength(1);
    await press("查看夺宝号码");
    await pass();
    // 12 shares from before and the 5 that the panel offers at first.
    expect(text()).toContain("您本期参与了17人次");
  });

  it("sends no other order before that is known, though he opens the stage anew", async () => {
    const { press, told, sent, text } = await openStage();
    bend({ path: BUY, actsFirst: true, status: 500, times: 1 });
    // One load of the stage succeeds and the next two fail, so that the lost purchase can't be
    // looked up at once.
    bend({ path: DETAIL, times: 1 }, { path: DETAIL, status: 500, times: 2 });
    await press("立即夺宝", "10", "立即参与", "确认支付", "确认");
    await pass();
    expect(await told()).toContain("暂时无法确认");
    expect(router.shown?.key).toBe("MyDuoBaoDetails");
    await press("返回");
    // A new scene has none of the old one's state, so what is still unresolved must be remembered
    // outside it.
    await settle(() => router.push("MyDuoBaoDetails", { lottery: RUNNING }));
    await pass();

    // Asks for 20 this time, which tells the new order apart from the earlier one for 10.
    const buy20 = ["立即夺宝", "20", "立即参与", "确认支付", "确认"];
    await press(...buy20);
    await pass();
    expect(await told()).toContain("上次的提交已成功");
    // The first try for 20 only brings the news about the 10; no order for 20 has been sent yet.
    expect(bodiesTo(sent, BUY)).toHaveLength(1);
    expect(text()).toContain("您参与了22人次");
    await press(...buy20);
    await pass();
    expect(await told()).toBe("购买成功");
    // The second try is a purchase of its own.
    expect(bodiesTo(sent, BUY).map(({ number }) => number)).toEqual([10, 20]);
  });

  // Holding the stage catches the change of user before the order goes out, holding the purchase
  // catches it after.
  it.each([DETAIL, BUY])("buys and tells nothing once another user is there while %s hangs", async (path) => {
    const { press, sent, text } = await openStage();
    await press("立即夺宝", "立即参与");
    const release = hold({ path });
    await press("确认支付", "确认");
    const next = { id: "20002", mobile: "13911112222", password: "", nickname: "新人" };
    // The service has to know the new user before he can be signed in.
    state.users.push(next);
    await settle(() => SessionStore.saveLoginInfo(signIn(next), next));
    await settle(release);
    await pass();
    // With the stage held no order may follow for the new user; with the purchase held it had left
    // already.
    expect(bodiesTo(sent, BUY)).toHaveLength(path === BUY ? 1 : 0);
    expect([router.shown?.key, text()]).toEqual(["MyDuoBaoDetails", expect.not.stringMatching(/成功|抱歉/)]);
  });

  it("takes shares that he has bought elsewhere for no purchase of now", async () => {
    const { press, text, sent } = await openStage();
    await press("立即夺宝", "立即参与");
    const sale = findStage(RUNNING.linkObj.activityId, RUNNING.stageId);
    // Adds 5 shares directly in the service, as many as the order is for, so a larger total alone
    // must not pass for success.
    if (sale) addShares(sale, demoUser(), 5);
    // Without actsFirst the failed purchase leaves nothing behind.
    bend({ path: BUY, status: 500, times: 1 });
    await press("确认支付", "确认");
    await pass();
    expect(text()).toContain("非常抱歉！");
    expect(bodiesTo(sent, BUY)).toHaveLength(1);
  });

  it("shows no bill to who has closed the panel meanwhile", async () => {
    const { press, text } = await openStage();
    const release = hold({ path: "balance" });
    // The panel is closed while the balance is still awaited.
    await press("立即夺宝", "立即参与", "关闭");
    await settle(release);
    await pass();
    expect(text()).not.toContain("结算");
  });

  it("leads from a refusal back to the stage", async () => {
    bend({ path: BUY, refuse: BUSY });
    const { press, text } = await openStage();
    await press("立即夺宝", "立即参与", "确认支付", "确认");
    await pass();
    expect(text()).toContain("非常抱歉！");
    await press("重新支付");
    expect(router.shown?.key).toBe("MyDuoBaoDetails");
    // Both sheets were closed before the result appeared, so neither waits underneath.
    expect(text()).not.toMatch(/立即参与|结算/);
  });

  it("retries the balance, returns from the bill to the panel, and offers coins where they are short", async () => {
    bend({ path: "balance", refuse: BUSY, times: 1 });
    // The default price of 10 coins makes the 50 shares below cost 500.
    const { press, text, field } = await openStage({ remainsNumber: 500 });
    await press("立即夺宝");
    await write(field("参与人次"), "50");
    await press("立即参与");
    expect(text()).toContain("错误系统繁忙");
    await press("重试");
    expect(text()).toContain("vu币余额余额不足需支付500vu币");
    // Closing the bill brings back the panel, with the number still at 50.
    await press("关闭");
    expect(text()).toContain("共500vu币");
    await press("立即参与", "充值vu币");
    expect(router.shown?.key).toBe("MyRecharge");
    expect(text()).not.toContain("立即参与");
  });
});

describe("a stage", () => {
  it("counts down second by second, and asks once for a draw that is late", async () => {
    const { text, asked } = await openStage({ lotteryTimeSec: 3, lotteryInfo: { status: 3 } });
    for (const second of [3, 2, 1, 0]) {
      expect(text()).toContain(`揭晓倒计时：00:00:0${second}`);
      // One millisecond over a second, so that the tick surely falls within it.
      await pass(1001);
    }
    for (let turn = 0; turn < 4; turn++) await pass(3000);
    expect(text()).toMatch(/正在揭晓，请等待.*去看看其它夺宝/);
    // The first load and one more when the time ran out; 12 further seconds bring no third.
    expect(asked(DETAIL)).toBe(2);
  });

  it("takes a winner's contact, and offers the prize no more", async () => {
    const { press, fill, told, text, sent } = await open("MyDuoBaoDetails", { lottery: WON });
    await press("去领奖", "提交");
    expect(await told()).toBe("填写的内容不能空");
    // Eleven digits, but with a 2 in front, which is refused as a mobile number.
    await fill({ ...CONTACT, 请输入您的联系方式: "23900139000" });
    await press("提交");
    expect(await told()).toBe("请输入正确的手机号码");
    await fill(CONTACT);
    await press("提交", "是");
    expect(await told()).toBe("提交成功");
    expect(bodiesTo(sent, "receive/")).toHaveLength(1);
    expect(text()).toContain("查看中奖详情");

    // Opens the same stage again above the first.
    await settle(() => router.push("MyDuoBaoDetails", { lottery: WON }));
    await pass();
    // Found twice because the text takes in both scenes: the old one and the one loaded anew know
    // of the claim.
    expect(text().match(/查看中奖详情/g)).toHaveLength(2);
  });

  it("shows nothing of a user who has signed out", async () => {
    const { text } = await open("MyDuoBaoDetails", { lottery: WON });
    expect(text()).toMatch(/您中奖啦.*本期参与：10人次/);
    // Signs out while the scene is open; it has to drop the win and the 10 shares without being
    // opened again.
    await settle(() => SessionStore.clearLoginInfo());
    expect(text()).toMatch(/本期得主.*本期参与：0人次.*登录，以查看夺宝号码/);
  });
});

describe("the user's records", () => {
  /** A window that the few rows of a test leave half empty. */
  beforeEach(() => {
    vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockReturnValue(600);
  });

  // A row whose draw is over, unless more says otherwise. They share one id, so stageId is what
  // tells them apart.
  const row = (stageId: number, more: object) => ({ id: 1, stageId, stageStatus: 4, ...more });

  it("show what a second try will send", async () => {
    bend({ path: "receive", status: 500, times: 1 });
    const { press, fill, told, field, text } = await open("MyDuoBaoRecord");
    await press("去领奖");
    // The country code and the spaces have to be gone when the form is shown again.
    await fill({ ...CONTACT, 请输入您的联系方式: "+86 137 0013 7000" });
    await press("去领奖", "是");
    expect(await told()).toBe("提交失败");
    await press("去领奖");
    // The form keeps its entries after the failure, with the number in the form in which it is
    // sent.
    expect([field("姓名").value, field("联系方式").value]).toEqual(["林晓", "13700137000"]);
    await press("去领奖", "是");
    expect(await told()).toBe("已提交信息");
    expect(text()).not.toContain("去领奖");
  });

  it("offer a prize no more whose claim was taken though its answer was lost", async () => {
    // The claim is stored although the answers are errors, so the app has to learn of it in
    // another way.
    bend({ path: "receive", actsFirst: true, status: 500 });
    const { press, fill, told, text } = await open("MyDuoBaoRecord");
    await press("去领奖");
    await fill(CONTACT);
    await press("去领奖", "是");
    expect(await told()).toBe("已提交信息");
    expect(text()).not.toContain("去领奖");
  });

  it("seek a win through the pages, past a failure", async () => {
    // Two pages without a win, so the list of wins stays empty and has to read on.
    const pages = [[row(1, {})], [row(2, {})]].map((data) => ({ path: RECORDS, data, times: 1 }));
    const win = [row(3, { lotteryInfo: { win: 1, lotteryNumber: 777 } })];
    bend(...pages, { path: RECORDS, refuse: BUSY, times: 1 }, { path: RECORDS, data: win });
    const { press, text, sent } = await open("MyDuoBaoRecord");
    await press("中奖记录");
    expect(text()).toContain("系统繁忙");
    await press("重新加载");
    expect(text()).toContain("幸运号码：777");
    // Page 3 is asked for twice: the reload goes on from the page that failed instead of starting
    // over. More requests may follow.
    expect(sent.map(({ url }) => new URL(url).searchParams.get("pageNo")).join()).toMatch(/^1,2,3,3,/);
  });

  it("ask once for a draw that is late", async () => {
    // Due now but not drawn, and the answer stays the same however often it is asked for.
    bend({ path: RECORDS, data: [row(1, { stageStatus: 3, lotteryTimeSec: 0 })] });
    const { press, text, sent } = await open("MyDuoBaoRecord");
    await pass(3000);
    await press("中奖记录");
    expect(text()).toContain("您暂时没有中奖记录");
    await press("夺宝记录");
    await pass(3000);
    expect(text()).toContain("正在揭晓，请等待...");
    // The first load and a single repeat; changing tabs and waiting add none.
    expect(sent.filter(({ url }) => url.includes("pageNo=1&"))).toHaveLength(2);
  });
});

it.each([
  ["MyDuoBaoDetails", "9999：系统繁忙"],
  ["MyDuoBaoNumber", "9999系统繁忙"],
  ["ToAnnounce", "系统繁忙"],
  ["PhotoDetail", "系统繁忙"],
  ["MyDuoBaoRecord", "系统繁忙"],
])("%s tells a failure from emptiness", async (key, cause) => {
  // The path matches all requests, so whatever a scene loads is refused.
  bend({ path: "/", refuse: BUSY });
  const { text } = await open(key);
  expect(text()).toContain(cause);
  expect(text()).toContain("重新加载");
});

describe("a recharge", () => {
  it("takes only whole amounts", async () => {
    const { field, press, told, text } = await open("MyRecharge");
    // Focus alone switches to an own amount, which is still empty, so the payment is refused.
    await settle(() => field("其他数量").focus());
    await press("立即支付");
    expect(await told()).toBe("请输入充值数量");
    // Only the first is accepted, as 50. The other three are turned down and leave it standing.
    for (const typed of ["5 0", "0", "012", "12a"]) await write(field("其他数量"), typed);
    expect(text()).toContain("需支付  50元");
    await press("100vu币");
    // Choosing a preset puts the caption back into the field.
    expect([field("其他数量").value, text()]).toEqual(["其他数量", expect.stringContaining("需支付  100元")]);
  });

  it("tells a refusal, orders once, and ends only when it is paid", async () => {
    const heard = hear("YJ_YJB");
    const params = { paySuccessFun: vi.fn(), doRefresh: vi.fn() };
    bend({ path: "create/order", refuse: BUSY, times: 1 });
    const { press, told, asked } = await open("MyRecharge", params);
    await press("立即支付");
    expect(await told()).toBe("系统繁忙");
    const release = hold({ path: "create/order" });
    // Two taps while the order is unanswered must make one order.
    await press("立即支付", "立即支付");
    await settle(release);
    // The refused order and the one after it.
    expect(asked("create/order?channel=app&amount=10")).toBe(2);
    const { order, callBack } = router.shown?.params ?? {};
    expect(order).toMatchObject({ fee: "10.00", type: 15 });

    const calls = () => [heard, params.paySuccessFun, params.doRefresh].map(({ mock }) => mock.calls.length);
    await settle(() => typeof callBack === "function" && callBack(false));
    // Coming back unpaid tells nobody and leaves the recharge open.
    expect(calls()).toEqual([0, 0, 0]);
    await settle(() => typeof callBack === "function" && callBack(true));
    await pass();
    // doRefresh is counted as well, since being paid closes the screen.
    expect(calls()).toEqual([1, 1, 1]);
  });

  // The first case fails once and is then asked again; the second answers after 6 seconds, too
  // late to be used.
  it.each([
    ["asks again what was bought before", { refuse: BUSY, times: 1 }, expect.any(String)],
    ["doesn't take what it hears late for that", { delayMs: 6000 }, undefined],
  ])("%s", async (_, fault, known) => {
    const { press } = await open("MyRecharge");
    bend({ path: "balance/history", ...fault });
    await press("立即支付");
    await pass(10_000);
    // Object() gives an empty object if there is no order, so the failure shows in the expectation
    // rather than here.
    const { earlierRecharge } = Object(router.shown?.params.order);
    // The order carries a promise, which is why it is awaited.
    expect(await earlierRecharge).toEqual(known);
  });
});
