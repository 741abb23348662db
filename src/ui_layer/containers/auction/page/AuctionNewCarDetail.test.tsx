/*
 * Tests the page of a single auction from the first load to the winner's order, drawn against a
 * simulated service. The helper open prepares a sale in a named state and returns the scene
 * together with counters for the requests sent and the bids made. Amounts are counted in steps
 * from the floor, the least bid at the time of opening. Rivals bid directly in the service's data,
 * so the page learns of them only through its polls and reloads, and the tests move a faked clock
 * to make these happen.
 */
import { openScene, STORAGE, yuanText } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { detailOf } from "@service/data/auctions/answer";
import { bidsOf, itemIdOf, leastBidOf, placeBid, stepOf } from "@service/data/auctions/auctions";
import { winningPriceOf } from "@service/data/auctions/order";
import { demoOrderId } from "@service/data/orders/demo";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { auctionThat } from "@test/features/auctions";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { pass } from "@test/time";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

const DETAIL = "bid-mapi/info";
/**
 * His number appears masked in the list of bids, as 137****1111, which is what the tests look for.
 */
const RIVAL = { id: "30001", mobile: "13700001111" };
const yuan = (amount: number) => `¥${amount.toLocaleString("en")}`;

/**
 * Signs in or out before the scene is drawn, since the page loads for whoever is there at that
 * moment. floor and step are read once and don't follow later bids.
 */
async function open(which: keyof typeof auctionThat, { guest = false } = {}) {
  if (guest) SessionStore.clearLoginInfo();
  else signInDemoUser();
  const sale = auctionThat[which]();
  // Removes what is stored for this user and item, so that nothing kept by an earlier test changes
  // what the page shows.
  await STORAGE.remove({ key: `AUCTIONKEY10001${itemIdOf(sale)}` });
  const sent = watchRequests();
  const scene = await drawScene("AuctionNewCarDetail", { activityId: sale.activityId });
  // Counts by a part of the address: "bid-mapi/" takes in the different requests below it, and "/"
  // matches any request.
  const asked = (path: string) => sent.filter(({ url }) => url.includes(path)).length;
  const bids = () => bodiesTo(sent, "/add").map(({ bidAmount }) => bidAmount);
  // The minus sign directly before the amount ties it to the box, as the same amount can also
  // stand in the price or the list of bids.
  const offers = (amount: number) => scene.shows(`－${yuan(amount)}加价幅度`);
  return { ...scene, sale, asked, bids, offers, floor: leastBidOf(sale), step: stepOf(sale) };
}

beforeEach(() => {
  // With shouldAdvanceTime the faked clock also runs on with the true one, so that waiting for a
  // text still ends, while pass skips over longer times.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  allowQuickTaps();
});
afterEach(() => void vi.useRealTimers());

it.each([
  ["isComing", ["指导价", "出价记录 （暂无出价）", "距开始：", "报名交保证金"]],
  ["heHasNotJoined", ["当前价", "领先", "****", "距结束：01天", "（未中拍结束后退还）"]],
  ["heWon", ["竞拍成功！", "剩余操作时间：", "（逾期不操作将扣除保证金）"]],
  ["heLost", ["很遗憾...", "拍卖已结束"]],
  ["wentUnsold", ["当前价", "保留价：有", "拍卖已结束"]],
] as const)("an auction that %s says so", async (which, texts) => {
  await (await open(which)).shows(...texts);
});

it.each([
  ["heOnlyWatched", "拍卖已结束"],
  ["heOrdered", "竞拍成功，查看订单"],
] as const)("no result pops up over an auction that %s", async (which, bar) => {
  const { shows, text } = await open(which);
  await shows(bar);
  // A popup gets half a second to appear before its absence is checked.
  await pass(500);
  expect(text()).not.toMatch(/很遗憾|恭喜|剩余操作时间/);
});

it("the loser reads the price once", async () => {
  const { shows, tap, text, sale, asked } = await open("heLost");
  await shows(`该拍品已被他人获得，成交价：¥${bidsOf(sale)[0]?.amount}`);
  await tap("我知道了");
  await settle(() => events.emit("GO_TO_BID", {}));
  await pass(500);
  // Two requests show that the second load did ask for the result, so the popup is missing because
  // it was held back and not because nothing was loaded.
  expect(asked("bidEndInfo")).toBe(2);
  expect(text()).not.toContain("很遗憾");
});

it.each([
  ["the end", "拍卖已结束"],
  ["a failure", "加载失败"],
])("a winner who signs in after %s is led to the form", async (_name, text) => {
  // Has to be set before the page opens, because its first load is the one that fails.
  if (text === "加载失败") bend({ path: DETAIL, status: 500, times: 2 });
  const { shows, tap, sale } = await open("heWon", { guest: true });
  await shows(text);
  signInDemoUser();
  await settle(() => events.emit("HAS_LOGIN_NOTIFY", {}));
  // The form's three amounts must agree: a total of 90000 with a deposit of 2000 leaves an
  // endPrice of 88000.
  const totalPrice = winningPriceOf(sale);
  await shows(`恭喜您竞拍成功，成交价：${yuan(totalPrice)}`);
  await tap("填写提车信息");
  expect(router.shown).toMatchObject({
    key: "SubmitOrder",
    params: {
      auctionId: sale.activityId,
      orderData: { totalPrice, orderPrice: sale.deposit, endPrice: totalPrice - sale.deposit },
    },
  });
});

it("the deposit's button refuses before the start, and takes a known bidder straight to the cashier", async () => {
  const early = await open("isComing");
  await early.shows("报名交保证金");
  await early.tap("（未中拍结束后退还）");
  expect(await early.told()).toBe("活动未开始，暂不能报名！");
  // The first scene is closed so that its button can't be taken for the one of the next.
  await early.close();

  const { shows, tap, sale } = await open("heOwesFor");
  await shows("报名交保证金");
  await tap("（未中拍结束后退还）");
  // The name and phone are known here, so the order goes to the cashier at once and DepositSubmit
  // isn't opened in between.
  expect(router.shown?.params.order).toEqual({
    targetId: itemIdOf(sale),
    fee: yuanText(sale.deposit),
    type: "4",
    from: "AuctionNewCarDetail",
    linkman: "陈伟",
    mobile: "13800138000",
    returnUrl: "",
  });
});

it("who has paid the deposit finds it paid, though he looks at his auctions first", async () => {
  const { shows, tap, sale } = await open("heOwesFor");
  await shows("报名交保证金");
  // The form and the payment's result are laid over the auction by hand, in the order in which a
  // paying user meets them.
  await settle(() => openScene("DepositSubmit", { itemId: itemIdOf(sale), from: "AuctionNewCarDetail" }));
  const order = { targetId: itemIdOf(sale), fee: "1", type: "4", from: "AuctionNewCarDetail" };
  await settle(() => openScene("PayResult", { order, payStatus: true }));
  // From here on the service reports the deposit as paid, while the page below still holds its
  // earlier answer.
  bend({ path: "deposit/check", data: { payStatus: 1 } });
  await shows("我的竞拍");
  await tap("我的竞拍");
  // One step back must reach the auction, so neither the form nor the result may be left on the
  // stack.
  await settle(() => router.pop());
  expect(router.shown?.key).toBe("AuctionNewCarDetail");
  await shows("加价幅度", "出价");
  expect(document.body.textContent).not.toContain("报名交保证金");
});

it("the box follows the other bidders until the user touches it, and never goes below the floor", async () => {
  const { shows, tap, offers, sale, floor, step } = await open("heBidsIn");
  await offers(floor);
  placeBid(sale, RIVAL);
  await pass(5000);
  await offers(floor + 2 * step);

  // With the poll held back, the page doesn't know of the second rival's bid when the user taps.
  const release = hold({ path: "highestPrice" });
  placeBid(sale, RIVAL);
  await pass(5000);
  // This tap is refused but still counts as his first touch: afterwards the price moves to floor +
  // 3 steps while the box stays at floor + 2.
  await tap("减价");
  await shows("出价必须高于当前价格");
  release();
  await pass(5000);
  await shows(`当前价:  ${yuan(floor + 3 * step)}`);
  await offers(floor + 2 * step);
});

it("the amount is his from his first touch until he has bid it, whatever loads the lot again", async () => {
  const { tap, offers, sale, floor, step } = await open("heBidsIn");
  await offers(floor);
  // Three taps take the box from the floor to floor + 3 steps, and neither the reload nor the
  // polls below may change that.
  for (const key of ["加价", "加价", "加价"]) await tap(key);
  placeBid(sale, RIVAL);
  await settle(() => events.emit("GO_TO_BID", {}));
  await pass(10_000);
  await offers(floor + 3 * step);
  await tap("出价");
  // Once his amount has been bid, the box follows again and offers one step more.
  await offers(floor + 4 * step);
});

it("the price follows answers that take longer than the next polls, and never goes back", async () => {
  const { shows, offers, sale, floor, step } = await open("heBidsIn");
  await offers(floor);
  // These three answers are worked out before they are held back, so they still describe the
  // auction without the rival's bid.
  const releaseOld = hold({ path: "bid-mapi/", actsFirst: true, times: 3 });
  await pass(5000);
  placeBid(sale, RIVAL);
  // The next round of three already knows of the bid. The hold after it is never released, so
  // later polls bring nothing and the page depends on these two rounds.
  const release = hold({ path: "bid-mapi/", times: 3 });
  hold({ path: "bid-mapi/" });
  await pass(10_000);
  // The newer answers arrive first. The older ones that follow must leave the price, the list and
  // the box as they are.
  for (const answer of [release, releaseOld]) {
    await settle(answer);
    await pass(100);
    await shows(`当前价:  ${yuan(floor + step)}`, `137****1111${yuan(floor)}`);
    await offers(floor + 2 * step);
  }
});

it("while a bid is on its way no other goes out, unless it turns out that he is outbid", async () => {
  const { shows, tap, offers, bids, sale, floor, step } = await open("heBidsIn");
  await offers(floor);
  // The service takes the bid at once, but the page waits for the answer, and the taps below fall
  // into that wait.
  const release = hold({ path: "/add", actsFirst: true, times: 1 });
  for (const key of ["加价", "减价", "出价", "出价", "加价", "出价"]) await tap(key);
  release();
  await shows("上次的提交已成功", `领先138****8000${yuan(floor)}`);
  await offers(floor + step);
  // 出价 was tapped three times, yet one bid went out; the raises in between didn't turn into a
  // second.
  expect(bids()).toEqual([floor]);

  const releaseNext = hold({ path: "/add", actsFirst: true, times: 1 });
  await tap("出价");
  // Now he is outbid while his second bid is unanswered, which frees the next one: floor + step,
  // raised twice, goes out as floor + 3 steps.
  placeBid(sale, RIVAL);
  for (const key of ["加价", "加价", "出价"]) await tap(key);
  releaseNext();
  await shows(`领先138****8000${yuan(floor + 3 * step)}`);
  expect(bids()).toEqual([floor, floor + step, floor + 3 * step]);
});

it.each([
  ["can be asked about at once", 0, "出价成功"],
  ["can't be asked about until the next tap", 2, "上次的提交已成功"],
])("he never outbids himself after a lost answer that %s", async (_name, lost, told) => {
  const { shows, tap, offers, bids, floor } = await open("heBidsIn");
  await offers(floor);
  bend({ path: "/add", actsFirst: true, status: 500, times: 1 });
  if (lost) bend({ path: "myBidOrderList", status: 500, times: lost });
  await tap("出价");
  // He raises and presses again while in doubt. The page must discover the earlier bid at the
  // floor and not send the higher amount against it.
  if (lost) {
    await shows("暂时无法确认");
    await tap("加价");
    await tap("出价");
  }
  await shows(told, `领先138****8000${yuan(floor)}`);
  expect(bids()).toEqual([floor]);
});

it.each([0, 1])("over %i bids the box offers the least that can be bid", async (bidAmount) => {
  const detail = detailOf(auctionThat.heBidsIn());
  bend({ path: DETAIL, data: { ...detail, bidAmount, highestPrice: 90_000 } });
  const { offers, step } = await open("heBidsIn");
  // With a bid on record the least is the highest price plus a step, so 90000 + step. With none,
  // the starting price itself can be bid, and the 90000 in the answer must not count.
  await offers(bidAmount ? 90_000 + step : Number(detail.auctionItem?.startingPrice));
});

it("the price moves on after a bid though the page's reload hangs", async () => {
  const { shows, tap, offers, sale, floor, step } = await open("heBidsIn");
  await offers(floor);
  // This reload is never answered, so the new price can reach the page only through the polls.
  hold({ path: DETAIL });
  await tap("出价");
  await shows("出价成功");
  placeBid(sale, RIVAL);
  await pass(5000);
  await shows(`137****1111${yuan(floor + step)}`);
  await offers(floor + 3 * step);
});

it("a bid that has been overtaken is refused in the service's words", async () => {
  const { shows, tap, offers, sale, floor, step } = await open("heBidsIn");
  await offers(floor);
  // No poll is waited for after this, so the page still offers the floor and the refusal has to
  // come from the service.
  placeBid(sale, RIVAL);
  await tap("出价");
  await shows(`出价不能低于¥${floor + step}`);
});

it("the clock starts anew when a load brings the same seconds, also after a failed one", async () => {
  // Each load with this answer brings the same 20 seconds, so the clock can't rely on a changed
  // number to start again.
  const extended = { path: DETAIL, data: { ...detailOf(auctionThat.heBidsIn()), surplusSec: 20 } };
  bend(extended);
  const { shows, asked } = await open("heBidsIn");
  await shows("距结束：00天00时00分");
  straighten();
  // The failure is used up after two requests, and then the answer with 20 seconds applies again.
  bend({ path: DETAIL, status: 500, times: 2 }, extended);
  // Longer than the 20 seconds, so the clock runs out while the load at its end fails.
  await pass(24_000);
  await shows("拍卖已结束");
  await pass(8000);
  await shows("距结束：00天00时00分1", "加价幅度：¥");
  // One request for the first load, two that failed and one that brought the new time.
  expect(asked(DETAIL)).toBe(4);
});

it("the polls rest under another page, and ask at once when he is back", async () => {
  const { offers, floor, asked, sale, step } = await open("heBidsIn");
  await offers(floor);
  await settle(() => openScene("AboutInfo"));
  // Counted once the other page is on top, so that requests from before don't blur the comparison.
  const before = asked("bid-mapi/");
  await pass(20_000);
  expect(asked("bid-mapi/")).toBe(before);
  placeBid(sale, RIVAL);
  await settle(() => router.pop());
  // One round of polls is three requests, and it goes out on the return itself without any time
  // being passed.
  expect(asked("bid-mapi/")).toBe(before + 3);
  await offers(floor + 2 * step);
});

it("nothing is asked after the page has closed", async () => {
  const { offers, floor, asked } = await open("heBidsIn");
  await offers(floor);
  await settle(() => router.pop());
  // Leaves a moment for whatever the closing sets off, so that it is counted in before.
  await pass(100);
  const before = asked("/");
  await pass(20_000);
  expect(asked("/")).toBe(before);
});

it("the order opens when its number has come, however late", async () => {
  const { shows, tap, text } = await open("heOrdered");
  await shows("查看订单");
  const release = hold({ path: "bid-mapi/bid/" });
  await tap("竞拍成功，查看订单");
  // While the number is merely late, the page mustn't claim that the order is still being made.
  await pass(1000);
  expect(text()).not.toContain("订单正在生成");
  release();
  await vi.waitFor(() => expect(router.shown?.params).toEqual({ orderNum: demoOrderId("wonCar") }));
});

it("a failed winner check is a failure, not a lost auction", async () => {
  // Refuses a single time, so that 重新加载 gets a proper answer and the winner is recognised after
  // all.
  bend({ path: "bidEndInfo", refuse: refuse("9999", "系统繁忙"), times: 1 });
  const { shows, tap } = await open("heWon");
  await shows("系统繁忙");
  await tap("重新加载");
  await shows("竞拍成功！");
});

it("a failed deposit check closes the page after its alert, which waits until the page is shown", async () => {
  const { told, offers, floor, text } = await open("heBidsIn");
  await offers(floor);
  bend({ path: "deposit/check", refuse: refuse("9999", "系统繁忙") });
  // Another page covers the auction while the failing check runs, so the alert has to wait until
  // that page is gone.
  await settle(() => openScene("BidDetailPage", { itemId: 1 }));
  await settle(() => events.emit("GO_TO_BID", {}));
  await pass(500);
  expect(text()).not.toContain("系统繁忙");
  await settle(() => router.pop());
  expect(await told()).toBe("提示");
  expect(router.shown?.key).toBe("Opener");
});

it("an `extraInfo` that is no JSON counts as missing", async () => {
  const detail = detailOf(auctionThat.heBidsIn());
  // The text breaks off after its first brace and can't be parsed. The load must still succeed and
  // the box offer the floor.
  bend({ path: DETAIL, data: { ...detail, auctionItem: { ...detail.auctionItem, extraInfo: "{oops" } } });
  const { offers, floor } = await open("heBidsIn");
  await offers(floor);
});
