/*
 * Tests the goods page from its first request to a purchase, against a simulated service. `open`
 * draws the page and records what it sends and which scenes it opens. `hold` keeps an answer back
 * until the test releases it, so that late and overlapping answers arrive in a known order.
 */
import { BrowseHistoryStore } from "@app/services/user/BrowseHistoryStore";
import { sellerStatement } from "@components/goods/page/SellerStatementView";
import { settings } from "@globals";
import type { SceneRecord } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";

const dashcam = { goodsId: 80002, merchantId: 11, skuId: 90002 };

// Tests tap faster than any finger.
beforeEach(() => {
  const guard = allowQuickTaps();
  // Vitest runs a function returned from `beforeEach` after the test, so the guard is restored
  // each time.
  return () => guard.mockRestore();
});

/**
 * Requests are watched before the page is drawn, so its first ones are seen too. Openings are
 * caught only once it is shown, so `push` tells what the test's own taps led to.
 */
async function open(params: SceneRecord) {
  const sent = watchRequests();
  const page = await drawScene("GoodsDetailsPage", params);
  await page.shows("立即购买");
  const push = catchOpenings();
  onTestFinished(() => push.mockRestore());
  const asked = (path: string) => sent.filter(({ url }) => url.includes(path));
  const bought = () => asked("/addCar").map(({ body }) => JSON.parse(String(body)));
  return { ...page, push, asked, bought };
}

it("shows a guest the goods with their reduction, coupons and reviews, and notes the visit", async () => {
  const page = await open({ mid: 11, skuId: 91002, msg: true });
  await page.shows("带64G卡 4K¥ 459.00¥ 499.00", "领券", "限时直降40元", "商品评价（18条）", "商家回复:");

  // With `msg` set, the SKU's id travels as `goodsId` and `isskuId` says so. The visit below is
  // still noted under the goods' own id, 80002, which comes from the answer.
  expect(page.asked("/view")[0]?.url).toMatch(/\?merchantId=11&goodsId=91002&msg=isskuId$/);
  // A guest has no favourites, so the service must not be asked about them.
  expect(page.asked("checkFavorite")).toEqual([]);
  expect(await BrowseHistoryStore.getCarLifeList()).toMatchObject([
    { goodsId: 80002, merchantId: 11, skuId: 91002 },
  ]);
  expect(page.store.getState().getcount.historyCount).toBe(1);

  await page.tap("加入购物车");
  expect(page.push.mock.calls).toEqual([["UserLogin", {}]]);
});

it("finds reviews also when the link names no SKU", async () => {
  // The page must take the first SKU from the goods and load the reviews only then.
  const page = await open({ goodsId: 80002, merchantId: 11 });
  await page.shows("商品评价（18条）");
});

// The first two cases get the service's usual answer; the others bend it. Put unchanged into the
// address, the second id would add a `msg` parameter and make the service read a goods id as a
// SKU's.
it.each([
  ["unknown goods", { goodsId: 1 }, undefined],
  ["an id that would change the request", { goodsId: "90002&msg=isskuId" }, undefined],
  ["goods without a SKU", dashcam, { data: { goodsDetailVo: { id: 1, goodsSku: [{ id: null }] } } }],
  ["sold out", dashcam, { refuse: refuse("1", "商品已售罄") }],
])("%s: off the shelf", async (_name, params, answer) => {
  if (answer) bend({ path: "/view", ...answer });
  await (await drawScene("GoodsDetailsPage", params)).shows("很抱歉，该商品已下架");
});

it("doesn't take an outage for goods off the shelf", async () => {
  // The first request for reviews is held and will fail, while the rest fails at once. It is
  // released only after the retry has brought the goods, and this late failure must not keep the
  // reviews away.
  const release = hold({ path: "Comment", status: 502, times: 1 });
  bend({ path: "/", status: 502 });
  const page = await drawScene("GoodsDetailsPage", dashcam);
  await page.shows("重新加载");
  expect(page.text()).not.toContain("下架");
  straighten();
  await page.tap("重新加载");
  await page.shows("¥ 359.00");
  release();
  await page.shows("商品评价");
});

it("puts the chosen variant into the cart, no more of it than there is", async () => {
  signInDemoUser();
  const page = await open({ goodsId: 80007, merchantId: 12, skuId: 91007 });
  await page.tap("加入购物车");
  await page.tap("出风口款");
  // From 1, three taps would make 4, but there are only 3: the last tap brings the message and the
  // quantity stays.
  for (let taps = 0; taps < 3; taps += 1) await page.tap("增加");
  await page.shows("库存不足", "出风口款 / 3 件");
  await page.tap("加入购物车");
  await page.shows("添加购物车成功！");

  expect(page.bought()).toMatchObject([
    { shoppingType: 1, addItems: [{ itemType: 4, skuId: 90007, merchantId: 12, quantity: 3 }] },
  ]);
  expect(page.place.querySelector("[aria-label='购物车 7']")).not.toBeNull();
});

it.each([
  ["加入购物车", []],
  ["立即购买", [["RealgoodsSettlement", { skuId: 90007 }]]],
])("%s: a second variant counts while the first is on its way", async (button, opened) => {
  signInDemoUser();
  const page = await open({ goodsId: 80007, merchantId: 12, skuId: 91007 });
  const release = hold({ path: "/addCar" });
  // Waits for the sheet to close as well, because the next tap has to reach the bar's button and
  // not the one in the sheet.
  const sends = (count: number) =>
    vi.waitFor(() => {
      expect(page.bought()).toHaveLength(count);
      expect(page.place.querySelector("[role=dialog]")).toBeNull();
    });
  await page.tap(button);
  await page.tap(button);
  await sends(1);
  // The first request is still unanswered here. Opening the sheet again and choosing 90007 must
  // send a second one, not be swallowed as a repeated tap.
  await page.tap(button);
  await page.tap("出风口款");
  await page.tap(button);
  await sends(2);
  expect(page.bought().map(({ addItems: [item] }) => item.skuId)).toEqual([91007, 90007]);
  release();
  // The cart opens no scene. Buying at once opens a single settlement, for the variant chosen
  // last, though both requests are answered.
  await settle(() => vi.waitFor(() => expect(page.push.mock.calls).toMatchObject(opened)));
});

it("never takes the former variant's reduction off a new price", async () => {
  const page = await open(dashcam);
  await page.shows("¥ 359.00");
  await page.tap("立即购买");
  // This reduction of 300 belongs to the 4K variant with 64G. It arrives after the one with 128G
  // has been chosen, and must not turn 499 into 199.
  const late = hold({ path: "promoInfo", times: 1, data: { promotions: [{ type: 1, promotionFav: 300 }] } });
  await page.tap("4K");
  await page.shows("¥ 499.00已选: 带64G卡 - 4K");
  await page.tap("带128G卡");
  await page.shows("¥ 499.00已选: 带128G卡 - 4K");
  late();
  await page.tap("增加");
  await page.shows("¥ 499.00已选: 带128G卡 - 4K");
});

it("buys nothing while the choice is incomplete or no SKU's", async () => {
  signInDemoUser();
  const seat = await open({ goodsId: 80016, merchantId: 12, skuId: 90016 });
  await seat.tap("立即购买");
  // One attribute is still open after this tap, so the page asks for it. The next choice completes
  // the set, but no SKU has that combination, which brings a different message.
  await seat.tap("标准版");
  await seat.tap("加入购物车");
  expect(await seat.told()).toBe("请选择属性");
  await seat.tap("通风版");
  await seat.tap("加入购物车");
  await seat.shows("暂无此商品", "已选: 活力红 - 硬接口 - 通风版");
  expect(seat.bought()).toEqual([]);
});

it("buys no variant that is sold out", async () => {
  signInDemoUser();
  const wiper = await open({ goodsId: 80003, merchantId: 11, skuId: 90003 });
  await wiper.tap("立即购买");
  await wiper.tap("22+16英寸");
  await wiper.tap("加入购物车");
  await wiper.shows("暂无库存，请选择其他规格");
  expect(wiper.bought()).toEqual([]);

  // With the sheet gone and the sold-out variant still chosen, the bar's button refuses by itself,
  // with its own words.
  await vi.waitFor(() => expect(wiper.place.querySelector("[role=dialog]")).toBeNull());
  await wiper.tap("立即购买");
  expect(await wiper.told()).toBe("施主，商品库存不足！");
});

// The shopping type decides the page: 6 leads to the settlement of real goods, 9 to the
// confirmation of a virtual order.
it.each([
  [80002, "RealgoodsSettlement", { shoppingType: 6, isBuyItNow: true, quantity: 1, skuId: 90002 }],
  [80026, "VirtualGoodOrderConfirmPage", { shoppingType: 9, showType: "1,2,3" }],
])(
  "goods %i bought at once lead to %s, once, though a sheet that is opened anew asks anew",
  async (goodsId, key, params) => {
    signInDemoUser();
    const page = await open({ goodsId, merchantId: 11 });
    const answer = hold({ path: "/addCar" });
    // In each round the first tap opens the sheet and the second buys. Both requests are out
    // before either is answered, and together they may open only one scene.
    for (let round = 0; round < 2; round += 1) {
      await page.tap("立即购买");
      await page.tap("立即购买");
      await vi.waitFor(() => expect(page.place.querySelector("[role=dialog]")).toBeNull());
    }
    answer();
    await vi.waitFor(() =>
      expect(page.push.mock.calls).toMatchObject([[key, { ...params, merchantType: 6 }]]),
    );
    const asked = { shoppingType: params.shoppingType, cityName: "广州市" };
    expect(page.bought()).toMatchObject([asked, asked]);
  },
);

it("tells a refused purchase", async () => {
  signInDemoUser();
  bend({ path: "/addCar", refuse: refuse("1", "每人限购一件") });
  const page = await open(dashcam);
  await page.tap("立即购买");
  await page.tap("立即购买");
  expect(await page.told()).toBe("每人限购一件");
});

// The shipper is named separately only in the last case, where the platform sells and another
// merchant ships. Where one party does both, it is named once.
it.each([
  [{ id: 1, name: "甲", compliantMerchant: undefined }, "该商品由【平台】销售 ，并提供发货和售后服务"],
  [{ id: 2, name: "甲", compliantMerchant: "甲" }, "该商品由【甲】销售 ，并提供发货和售后服务"],
  [
    { name: settings.company.name, compliantMerchant: "乙" },
    "该商品由【平台】销售 ，并由【乙】提供发货和售后服务。",
  ],
])("names seller and shipper: %j", (merchant, text) => {
  expect(sellerStatement(merchant)).toBe(text);
});
