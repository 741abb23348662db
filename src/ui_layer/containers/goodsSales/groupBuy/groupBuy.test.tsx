/*
 * Runs the group-buy scenes against a simulated service, from the channel through the offer to
 * payment and the group's page. Tests tap the visible texts and then check what is shown, which
 * scene was reached or which requests were sent. bend, hold and straighten make the service fail,
 * wait or behave again, which is how failures and late answers are staged. A user is signed in
 * before each test, so the guest's way to the login isn't covered here.
 */
import { groupAddress, offerAddress } from "@app/services/goods/groupLinks";
import { back, openScene } from "@globals";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { offeredAs } from "@service/data/goods/groupsOffers";
import { billOf } from "@service/data/orders/payments";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { afterEach, beforeEach, expect, test, vi } from "vitest";

const DETAIL = "CarLiveGroupPurchaseDetail";

beforeEach(signInDemoUser);
// Two tests below fake the clock. Restoring it here also works when one of them fails halfway.
afterEach(() => vi.useRealTimers());

/**
 * Translates the service's names for a drawing's goods into the params that the detail scene
 * expects, such as productId into goodsSpuId.
 */
function idsOf(drawing: string) {
  const { offer, goods } = offeredAs(drawing);
  const { skuId: goodsSkuId, productId: goodsSpuId, merchantId } = goods;
  return { activityApplyId: offer.id, activityId: offer.activityId, goodsSkuId, goodsSpuId, merchantId };
}

async function open(drawing: string) {
  const screen = await drawScene(DETAIL, idsOf(drawing));
  // The group price label is drawn only with a loaded offer, so the tests can tap at once after
  // this.
  await screen.shows("拼团价");
  return screen;
}

// The ids are given in another order than the links carry them, which shows that the order doesn't
// come from the object. The & inside the group code must arrive as %26, or it would start a new
// parameter.
test("links carry their ids in a fixed order, and no id breaks out", () => {
  const ids = {
    groupCode: "A&b",
    merchantId: 5,
    goodsSpuId: 4,
    activityId: 3,
    activityApplyId: 2,
    goodsSkuId: 1,
  };
  expect([offerAddress(ids), groupAddress(ids)].map((address) => address.split("?")[1])).toEqual([
    "goodsSkuId=1&goodsSpuId=4&merchantId=5&activityApplyId=2&activityId=3",
    "goodsSkuId=1&activityApplyId=2&activityId=3&goodsSpuId=4&merchantId=5&groupCode=A%26b",
  ]);
});

test("the channel tells a failure from an empty list, and opens an offer", async () => {
  bend({ path: "lifegroupbuy-mapi/list", status: 502 });
  const screen = await drawScene("CarLiveGroupPurchaseChannel");
  await screen.shows("加载失败");
  // The service answers normally from here on, so the retry can succeed.
  straighten();
  await screen.tap("重新加载");
  await screen.shows("2人团¥329.9单独购买¥458去开团", "即将开始");
  await screen.tap("四季通用透气座垫 米棕色 五座全套");
  expect(await arrivalAt(DETAIL)).toEqual(idsOf("seat-cover"));
});

test("a failed refresh keeps the last visit's rows, and is tried again from the first page", async () => {
  const screen = await drawScene("CarLiveGroupPurchaseChannel");
  await screen.shows("去开团");
  await settle(back);
  bend({ path: "lifegroupbuy-mapi/list", status: 502 });
  await settle(() => openScene("CarLiveGroupPurchaseChannel"));
  // Both texts are expected together: the old rows stay although the refresh failed.
  await screen.shows("去开团", "加载出错，点击重试");
  straighten();
  const sent = watchRequests();
  await screen.tap("加载出错，点击重试");
  // Only requests sent after the failure are watched, so this is the retry, and it starts at page
  // 1.
  await vi.waitFor(() => expect(sent.map(({ url }) => url).join()).toContain("list?pageNumber=1&"));
});

test("a visit asks anew, though the last one's question still hangs", async () => {
  // Only the first request goes unanswered. The second visit must send its own instead of waiting
  // for that one.
  bend({ path: "lifegroupbuy-mapi/list", silent: true, times: 1 });
  const screen = await drawScene("CarLiveGroupPurchaseChannel");
  await settle(back);
  await settle(() => openScene("CarLiveGroupPurchaseChannel"));
  await screen.shows("去开团");
});

// A 502 offers a retry. The notice that the goods are off the shelf appears only once the service
// has answered properly for an id that has no offer.
test("only the service's word takes an offer off the shelf", async () => {
  bend({ path: "lifegroupbuy-mapi/detail", status: 502 });
  const screen = await drawScene(DETAIL, { activityApplyId: 1 });
  await screen.shows("加载失败");
  straighten();
  await screen.tap("重新加载");
  await screen.shows("商品已下架");
});

test("a choice that no SKU carries buys nothing", async () => {
  const sent = watchRequests();
  const screen = await open("child-seat");
  await screen.tap("请选择 颜色 规格");
  await screen.tap("标准版");
  await screen.tap("确 定");
  await screen.shows("请选择属性");
  // 确定 without a space answers the notice; 确 定 with a space is the picker's own button.
  await screen.tap("确定");
  await screen.tap("通风版");
  await screen.tap("确 定");
  await screen.shows("暂无此商品");
  // The quantity is part of the purchase requests' address, so an empty list proves that neither
  // attempt reached the service.
  expect(sent.filter(({ url }) => url.includes("buyNumber"))).toEqual([]);
});

test("the chosen variant outlasts the start of the offer, and is ordered once under its name", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const sent = watchRequests();
  const screen = await open("air-purifier");
  await screen.tap("请选择 颜色 规格");
  await screen.tap("月光白");
  await screen.tap("增加");
  // 125 seconds carry the page past the start of the offer. The countdown then asks for the offer
  // again, and the chosen colour has to survive that new answer.
  await settle(() => vi.advanceTimersByTimeAsync(125_000));
  await screen.shows("距结束");

  // The held answer keeps the first purchase pending, so that the second tap falls into the middle
  // of it.
  const release = hold({ path: "buyNumber" });
  await screen.tap("确 定");
  await screen.tap("确 定");
  release();
  await arrivalAt("RealgoodsSettlement");
  // One tap on 增加 made two pieces, so 393.80 comes to 196.90 for each.
  await screen.shows("颜色:月光白", "应付金额：¥393.80");
  expect(sent.filter(({ url }) => url.includes("buyNumber"))).toHaveLength(1);
});

// Each row gives the end of the title, the service's faults after payment, the scene expected and
// the params it must carry. The second row has no params, so the check of them is skipped.
test.each([
  ["is had", [], "CommonWebView2", { params: { canshare: "1", goodsSkuId: 90005 } }],
  ["can't be had", [{ path: "joinGroupBuyDetail", status: 502 }], "MyGroupPurchaseList", {}],
])(
  "who has paid is shown his group when its code %s",
  async (_, bends, scene, { params }: { params?: object }) => {
    const screen = await open("seat-cover");
    await screen.tap("2人团");
    await screen.tap("确 定");
    await screen.shows("龙口西路");
    await screen.tap("提交订单");
    const { order, callBack } = await arrivalAt("ConfirmPay");
    const bill = billOf({ user: demoUser(), type: 21, targetId: Object(order).targetId });
    // Narrows the types for the lines below, and stops with a clear error if there is nothing to
    // pay.
    if (typeof bill === "string" || typeof callBack !== "function") throw new Error("nothing to pay");
    bill.pay();
    // Bent only after the payment, so the order itself went through undisturbed.
    bend(...bends);
    // The callback runs only if the payment scene could be left first.
    await settle(() => back() && callBack());
    const shown = await arrivalAt(scene);
    if (params) expect(shown.params).toMatchObject({ ...params, groupCode: expect.stringMatching(/^PT/) });
  },
);

test("who has paid is shown his group though the offer has ended meanwhile", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const screen = await open("seat-cover");
  await screen.tap("2人团");
  await screen.tap("确 定");
  await screen.shows("龙口西路");
  await screen.tap("提交订单");
  const { callBack } = await arrivalAt("ConfirmPay");
  // The order already exists at this point. From now on the offer is gone, while the group code
  // can still be had.
  bend(
    { path: "lifegroupbuy-mapi/detail", data: null },
    { path: "joinGroupBuyDetail", data: { groupBuyCode: "PT7" } },
  );
  // Jumps nine days ahead; the two seconds of timers after it let the countdown notice that its
  // time is up.
  vi.setSystemTime(Date.now() + 9 * 86_400_000);
  await settle(() => vi.advanceTimersByTimeAsync(2000));
  // Makes sure that the page has given up the offer before the payment is reported, as otherwise
  // the test would prove nothing.
  await screen.shows("商品已下架");
  if (typeof callBack !== "function") throw new Error("nobody hears of the payment");
  await settle(() => back() && callBack());
  expect((await arrivalAt("CommonWebView2")).params).toMatchObject({ groupCode: "PT7" });
});

test("whoever buys alone pays the shop's price for each piece", async () => {
  const screen = await open("seat-cover");
  await screen.tap("单独购买");
  await screen.tap("增加");
  await screen.tap("确 定");
  await arrivalAt("RealgoodsSettlement");
  // Two pieces at the shop's 458.00 make 916.00; at the group price of 329.90 they would come to
  // 659.80.
  await screen.shows("商品金额:¥916.00");
});

test("the cart takes no more than the stock", async () => {
  const sent = watchRequests();
  const screen = await open("floor-mat");
  await screen.tap("加入购物车");
  await screen.tap("咖啡色");
  await screen.tap("双层");
  // Asks for a second piece of a variant that has one in stock. The picker falls back to the
  // stock, so the cart request below carries quantity 1.
  await screen.tap("增加");
  await screen.shows("库存不足");
  await screen.tap("确 定");
  await screen.shows("添加购物车成功！");
  expect(bodiesTo(sent, "addCar")).toMatchObject([
    { shoppingType: 1, addItems: [{ skuId: 93017, quantity: 1 }] },
  ]);
});

test("an offer that is over leads to the channel, also where none is open", async () => {
  const screen = await open("coolant");
  // The offer still loads and its button can be pressed; the refusal comes as a notice with a way
  // on to the channel.
  await screen.tap("3人团");
  await screen.shows("团购已结束，看看别的团购商品！");
  await screen.tap("更多团购");
  await arrivalAt("CarLiveGroupPurchaseChannel");
});

test("two offers above each other keep their own goods, whichever answers first", async () => {
  // Holds back the answer for the first offer, so that the second one, opened above it, is
  // answered first.
  const release = hold({ path: "lifegroupbuy-mapi/detail" });
  const screen = await drawScene(DETAIL, idsOf("seat-cover"));
  straighten();
  await settle(() => openScene(DETAIL, idsOf("wash-gun")));
  await screen.shows("¥148.90");
  // The late answer arrives while the other offer is on top, and must fill only the page that
  // asked for it.
  release();
  await settle(back);
  await screen.shows("¥329.90");
  expect(router.stack).toHaveLength(2);
  expect(screen.text()).not.toContain("¥148.90");
});

test("a group that doesn't tell its goods is shared with those of the page", async () => {
  // The lone brace is no valid JSON, so name and price can't be read from it and the page's own
  // must stand in. The SKU id still comes from the group.
  const groupLeader = { lackNumber: 1, extra: "{", groupGoodsSkuId: 91005 };
  bend({ path: "groupApplyList", data: [{ groupBuyCode: "PT7", groupEndTime: 3_700_900, groupLeader }] });
  const screen = await open("seat-cover");
  // 3700.9 seconds are one hour, one minute and 40.9 seconds; the clock drops the fraction.
  await screen.shows("还差1人成团仅剩01:01:40");
  await screen.tap("去拼团");
  expect(await arrivalAt("CommonWebView2")).toMatchObject({
    params: { goodsSkuId: 91005, groupCode: "PT7" },
    share: { title: "329.9元团了四季通用透气座垫 米棕色 五座全套！" },
  });
});
