/*
 * Tests the list of the user's auctions and the pick-up form that a winner reaches from it, drawn
 * as scenes against a simulated service. The helper open signs in and waits for the list, and
 * openForm goes on from there to the form. The tests steer the service: hold keeps an answer back
 * until its release function is called, and bend changes an answer, where actsFirst lets the
 * request take effect before the failure is sent. Most of them check what happens when answers are
 * late or lost.
 */
import { router } from "@platform/router/Router";
import { moveAhead, now } from "@service/clock";
import { bend, hold } from "@service/control";
import { enter, leastBidOf, placeBid } from "@service/data/auctions/auctions";
import { winningPriceOf } from "@service/data/auctions/order";
import { pickUpStores } from "@service/data/places/dealers";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { auctionThat } from "@test/features/auctions";
import { LICENSE, registerCompany } from "@test/features/booking";
import { openKeys } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

/**
 * Waiting for these texts makes sure that the rows are drawn before a test taps on them. The
 * requests are watched before the scene is drawn, so its first ones are recorded as well.
 */
async function open() {
  signInDemoUser();
  const sent = watchRequests();
  const scene = await drawScene("MyAuction");
  await scene.shows("待支付", "交易关闭", "竞拍中", "出局", "已获拍", "查看提车信息", "我的出价--");
  return { ...scene, submitted: () => bodiesTo(sent, "/submit") };
}

/**
 * Taps twice while the purchase data are held back and then expects a single SubmitOrder on the
 * stack, so each test that starts here also checks that a double tap opens one form.
 */
async function openForm() {
  const scene = await open();
  const sale = auctionThat.heWon();
  const [shop] = pickUpStores(sale.seller, sale.model.brandId);
  const release = hold({ path: "trade-mapi/buycar" });
  await scene.tap("填写提车信息");
  await scene.tap("填写提车信息");
  release();
  const price = winningPriceOf(sale);
  // The rest is the price less the deposit: a price of 90000 with a deposit of 2000 leaves 88000.
  const rest = `尾款：(已付保证金将转为定金)¥ ${price - sale.deposit}`;
  await scene.shows(`总价：¥ ${price}定金：¥ ${sale.deposit}${rest}`, `提车地址${shop?.name}`);
  expect(openKeys()).toEqual(["MyAuction", "SubmitOrder"]);
  return { ...scene, sale, shop };
}

// The list asks checkQuick before it acts on a row, which could swallow taps that a test sends in
// close succession.
beforeEach(() => void allowQuickTaps());
afterEach(() => void vi.useRealTimers());

it("a row whose time is up shows its new state, and keeps it when the list is drawn again", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const sale = auctionThat.endsSoon();
  // Leaves ten seconds until the end, so that the 14 seconds advanced below carry the row past it
  // with time for its refresh.
  moveAhead(sale.endsAt - now() - 10_000);
  // He has paid but places no bid, so the end turns his row from 竞拍中 to 出局.
  const { id } = enter(sale, {
    userId: "10001",
    linkman: "陈伟",
    mobile: "13800138000",
    at: now(),
    paid: true,
  });
  const { shows } = await open();
  await shows(`${id}竞拍中`);
  await settle(() => vi.advanceTimersByTimeAsync(14_000));
  await shows(`${id}出局`);
  // Drawing again shows that the fresh row was stored in the list and doesn't give way to the one
  // loaded first.
  await settle(() => router.refresh({}));
  await shows(`${id}出局`);
});

it("who comes back from a bid sees it, though its answer was lost, beside the one that has outbid it", async () => {
  const { tap, shows } = await open();
  const sale = auctionThat.heBidsIn();
  await settle(() => router.push("AuctionNewCarDetail", { activityId: sale.activityId, from: "MyAuction" }));
  // Read before the bid, because the least bid rises as soon as one is placed.
  const own = leastBidOf(sale);
  // The bid is recorded although a 500 comes back, so the page has to find out by asking.
  bend({ path: "bid-trade-mapi/add", actsFirst: true, status: 500, times: 1 });
  await tap("出价");
  await shows("出价成功");
  const next = leastBidOf(sale);
  placeBid(sale, { id: "30001", mobile: "13700001111" }, next);
  await settle(() => router.pop());
  await shows(`当前价格¥${next.toLocaleString("en")}我的出价¥${own.toLocaleString("en")}`);
});

it("a form that was asked for earlier doesn't cover what was opened since", async () => {
  const { tap, text } = await open();
  // The form's data stay on their way until the other row's order is open, and must then open
  // nothing.
  const release = hold({ path: "trade-mapi/buycar" });
  await tap("填写提车信息");
  await tap("查看提车信息");
  await settle(release);
  await settle();
  expect(openKeys()).toEqual(["MyAuction", "CarOrderDetail"]);
  expect(text()).not.toContain("提车地址");
});

it("the winner's form sends once, from either button, and leads to his order above the fresh list", async () => {
  const scene = await openForm();
  const { tap, shows, told, text, submitted, sale, shop } = scene;
  await tap("确认提交");
  expect(await told()).toBe("请输入上牌人姓名");
  await registerCompany(scene);
  await tap("分期");

  // With the first answer held back, the later taps fall into the time of sending; the expected
  // array below has one entry, so a second order would fail the test.
  const release = hold({ path: "/submit" });
  await tap("确认提交");
  await tap("提车地址");
  await tap("确认提交");
  release();
  await shows("您的提车信息提交成功");
  expect(submitted()).toMatchObject([
    {
      auctionId: sale.activityId,
      isLoan: true,
      performMerchantId: shop?.id,
      cityId: shop?.city.id,
      receiverName: "远帆贸易",
      contractModel: { customerType: 2, carCode: LICENSE },
    },
  ]);
  await tap("查看提车信息");
  expect(openKeys()).toEqual(["MyAuction", "CarOrderDetail"]);
  await shows("远帆贸易");
  await vi.waitFor(() => expect(text()).not.toContain("填写提车信息"));
});

it("a form whose answer was lost finds out that the order is there", async () => {
  const scene = await openForm();
  await registerCompany(scene);
  // The order exists before the 500 is sent, so the screen can't learn of it from this answer.
  bend({ path: "/submit", actsFirst: true, status: 500 });
  await scene.tap("确认提交");
  await scene.shows("您的提车信息提交成功");
  expect(router.shown?.params).toEqual({ orderId: "260100001001", from: "MyAuction" });
});

it("no order goes out for a store that nobody has seen", async () => {
  signInDemoUser();
  // Without the cities no store can be shown, and the merchantId passed in must not be sent in its
  // place.
  bend({ path: "getCityList", status: 500 });
  const scene = await drawScene("SubmitOrder", { merchantId: 21, orderData: { isGenEContract: true } });
  await registerCompany(scene);
  await scene.tap("确认提交");
  expect(await scene.told()).toBe("请选择提车地址");
});
