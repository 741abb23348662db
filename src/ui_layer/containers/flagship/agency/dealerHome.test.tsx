/*
 * Runs the dealer's home and the scenes around it against a simulated service whose answers a test
 * can hold back, refuse or replace. A test usually bends the service first, then draws a scene,
 * taps it by its visible text and checks what is shown, what was sent or which scene was opened.
 * The session, the router and the mocked phone call are shared by the tests, so the session and
 * the spies are put back after each one.
 */
import { callPhone } from "@app/services/openAddress";
import { askYearCard } from "@app/services/user/yearCard";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { couponsOf } from "@service/data/wallet/wallet";
import { state } from "@service/state";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { afterEach, expect, it, vi } from "vitest";

// Only callPhone is replaced; the module's other exports stay real.
vi.mock("@app/services/openAddress", async (real) => ({ ...(await real()), callPhone: vi.fn() }));

afterEach(() => {
  SessionStore.clearLoginInfo();
  // Gives the router its real push and pushIf back after a test that used watchOpenings.
  vi.restoreAllMocks();
});

const TAKES_YEAR_CARD = 27846111;
const WITHOUT_PHONE = 27846113;
const WITHOUT_YEAR_CARD = 27846110;

const openHome = (id = TAKES_YEAR_CARD, more = {}) =>
  drawScene("AgencyDetailContainer", { agencyInfo: { id, brandId: 1, name: "安澜店" }, ...more });

/** Hears which scenes are asked for, and opens none. */
function watchOpenings() {
  const opened: [string, unknown][] = [];
  // An array's push returns the new length, so this is true each time and the caller takes the
  // scene as opened.
  const note = (key: string, params: unknown) => opened.push([key, params]) > 0;
  vi.spyOn(router, "push").mockImplementation(note);
  // The first argument is passed over: the opening is noted whatever it holds.
  vi.spyOn(router, "pushIf").mockImplementation((_, key, params) => note(key, params));
  return opened;
}

it("waits with inert tabs, tells a failure, and loads again on a tap", async () => {
  // The answer stays out until release is called and is then a refusal. It is used once, so the
  // reload further down gets the ordinary answer.
  const release = hold({ path: "merchantApi/details", refuse: refuse("9999", "系统繁忙"), times: 1 });
  const home = await openHome();
  await home.shows("正在请求地址", "定位失败");
  // Tapped while the details are still held back: the tab must not leave the home.
  await home.tap("全部车型");
  expect(router.shown?.key).toBe("AgencyDetailContainer");

  release();
  await home.shows("系统繁忙");
  expect(home.text()).not.toContain("正在请求");
  await home.tap("重新加载");
  await home.shows("广州华盛安澜白云店", "促销 · 资讯", "在线购车", "主推车型");
});

it("calls the dealer's own number, and nobody where he has none", async () => {
  const silent = await openHome(WITHOUT_PHONE);
  await silent.shows("主推车型");
  await silent.tap("联系店铺");
  expect(silent.text()).not.toContain("拨打电话");
  await silent.close();

  const home = await openHome();
  await home.shows("主推车型");
  await home.tap("联系店铺");
  expect(await home.told()).toBe("拨打电话");
  // One call in all: this also shows that the tap at the dealer without a phone rang nobody.
  expect(vi.mocked(callPhone).mock.calls).toEqual([["400-804-1994"]]);
});

it("shows the asked state after a success and the former one after a refusal, though it can't read again", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const home = await openHome();
  await home.shows("主推车型", "领券");
  // Waits for a count whose last digit isn't 0, so "12 粉丝数" passes and "0 粉丝数" doesn't. It has to
  // come before getCount is made to fail, or the count could never arrive.
  await vi.waitFor(() => expect(home.text()).toMatch(/[1-9]\s*粉丝数/));
  bend({ path: "getCount", status: 500 });

  // Refused once: the button must still say 关注, so the second tap asks to follow again instead of
  // to unfollow.
  bend({ path: "informationApi/tags", refuse: refuse("9999", "系统繁忙"), times: 1 });
  await home.tap("关注");
  await home.shows("系统繁忙");
  bend({ path: "informationApi/tags", data: null, times: 1 });
  await home.tap("关注");
  await home.shows("关注成功");
  await home.tap("已关注");
  await home.shows("已取消关注");

  expect(home.text()).not.toContain("已关注");
  // The refused follow, the accepted one and the unfollowing, in that order.
  expect(bodiesTo(sent, "tags")).toEqual(
    [true, true, false].map((isFocus) => ({ itemId: TAKES_YEAR_CARD, isFocus, itemName: "安澜店" })),
  );
});

it("claims a coupon once, into the wallet; who looks next sees it open and is asked to sign in", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const changed = vi.fn();
  const stop = events.on("YJ_UPDATE_USER_INFO_NOTIFY", changed);
  const home = await openHome();
  await home.shows("领取后7天内有效");

  // Keeps the first claim pending during both taps, so that the second one meets a claim under
  // way. Just one request may go out.
  const release = hold({ path: "getCouponCodes" });
  await home.tap("领券");
  await home.tap("领券");
  release();
  expect(await home.told()).toBe("领取成功");
  await home.shows("已领券");
  stop();
  expect(sent.filter(({ url }) => url.includes("getCouponCodes"))).toHaveLength(1);
  expect(changed).toHaveBeenCalledOnce();
  // Looks at the last coupon over the wallets of all users, where a new claim is expected.
  expect(state.users.flatMap(couponsOf).at(-1)?.kind).toMatchObject({
    merchantId: TAKES_YEAR_CARD,
    value: 400,
  });

  // With the session gone the same screen must offer the coupon again, and a tap must lead to the
  // sign-in.
  await settle(SessionStore.clearLoginInfo);
  await home.shows("领取后7天内有效");
  expect(home.text()).not.toContain("已领券");
  await home.tap("领券");
  expect(router.shown?.key).toBe("UserLogin");
});

it("knows of a coupon whose claim was taken, though its answer was lost", async () => {
  signInDemoUser();
  const home = await openHome();
  await home.shows("领取后7天内有效");
  // The service carries out the claim and only then answers with a 500, so the screen sees a
  // failure although the coupon is in the wallet.
  bend({ path: "getCouponCodes", actsFirst: true, status: 500, times: 1 });
  await home.tap("领券");
  await home.shows("已领券");
  // Searches the whole document, not just the home, for a message of failure.
  expect(document.body.textContent).not.toContain("领取失败");
});

it("counts a bad record as an empty one", async () => {
  const dated = { couponRuleModel: {}, startTime: "2017-01-01 10:00:00", endTime: "2017-03-31 23:59:59" };
  const carModelMap = { "2025款": [{ id: 1, name: "没有报价", officialPrice: 129800 }] };
  // The advert's picture field isn't readable JSON, the first coupon has no model, the second has
  // an empty rule, and the car model has no quote. The floor price of 40 is 0.004 of ten thousand
  // and must not appear as a price.
  bend(
    { path: "getAdList", data: [{ title: "坏图广告", imgsfirst: "{no" }] },
    { path: "getCouponList", data: [{ available: true }, { couponModel: dated }] },
    { path: "getMerchantCarModels", data: [{ id: 1, modelCount: 1, floorBarePrice: 40, carModelMap }] },
  );
  const home = await openHome();
  await home.shows("2017-01-01 - 2017-03-31", "共1款车型");
  await home.tap("展开");
  // 129800 / 10000 = 12.98. The guide price is the only price left in the row.
  await home.shows("指导价：¥\u00a012.98万");
  expect(home.text()).not.toMatch(/裸车价|优惠：/);
  expect(home.place.querySelector("[aria-label=坏图广告] img")?.getAttribute("src")).toContain("no-picture");
});

it("leads each car on sale to the page of its way to buy, and leaves auctions out", async () => {
  const ids = { id: 1, goodsId: 2, activityId: 3, activityApplyId: 4 };
  // Six records, of which four are to be shown: the empty one and the auction (bid) drop out. 乙
  // and 戊 have no price and appear without one.
  const data = [
    { id: 1, goodsId: 2, salesModel: "fixed", name: "甲", officialPrice: 135790 },
    {},
    ...Object.entries({ 乙: "seckill", 丙: "groupbuy", 丁: "bid", 戊: "other" }).map(
      ([name, salesModel]) => ({
        ...ids,
        name,
        salesModel,
        officialPrice: name === "丙" ? 120000 : undefined,
      }),
    ),
  ];
  bend({ path: "activitySkuList", data });
  const list = await drawScene("AgencyOnlineBuyMoreCarList", { agencyInfo: { id: 21, brandId: 1 } });
  await list.shows("【一口价】甲售价:\u00a0\u00a0¥13.579万【秒杀】乙【团购】丙团购价:\u00a0\u00a0¥12万戊");
  expect([...list.place.querySelectorAll("[role=button]:not([aria-label])")]).toHaveLength(4);
  const opened = watchOpenings();
  // Four taps but three openings: 戊, with a sales model of "other", is listed and leads nowhere.
  for (const name of "甲乙丙戊") await list.tap(name);
  // The record's id travels as goodsSkuId, and its activityApplyId of 4 as applyId for 乙 but as
  // activityApplyId for 丙.
  expect(opened).toMatchObject([
    ["BuyItNowPage", { goodsId: 2, merchantId: 21 }],
    ["SecKillNewCarDetail", { activityId: 3, goodsSkuId: 1, applyId: 4 }],
    ["GroupPurchaseDetail", { activityApplyId: 4, goodsSkuId: 1 }],
  ]);
});

// Each row holds the dealer, the extra parameters of the scene and what the booking must receive.
// A city handed over is passed on; without one a city is still expected, and it differs between
// dealers. The card's id goes along only to the dealer that takes year cards, though the user has
// a card in all three cases.
it.each([
  [
    TAKES_YEAR_CARD,
    { cityName: "佛山市" },
    { cityName: "佛山市", annualcardId: "77", shopHaveYearCard: true },
  ],
  [WITHOUT_YEAR_CARD, {}, { cityName: "广州市" }],
  [28153110, {}, { cityName: "深圳市" }],
])("books a maintenance at dealer %s", async (id, params, expected) => {
  signInDemoUser();
  bend({ path: "myAnnualcard-mapi/entry", data: { hasCard: true, defalutCard: { id: "77" } } });
  // Awaited before the home opens, so the card is already known when the maintenance button is
  // tapped.
  await askYearCard();
  const home = await openHome(id, params);
  await home.shows("主推车型");
  const opened = watchOpenings();
  await home.tap("快速保养");
  await vi.waitFor(() =>
    expect(opened).toEqual([
      ["BeforeMainterance", { merchantId: id, title: "安澜店", fromAgencyDetail: true, ...expected }],
    ]),
  );
});

it("books on the year card that the service was too busy to tell of at first", async () => {
  signInDemoUser();
  // Only the first question is refused. The card can be found only if it is asked for again later.
  bend({ path: "myAnnualcard-mapi/entry", refuse: refuse("9999", "系统繁忙"), times: 1 });
  const home = await openHome(TAKES_YEAR_CARD);
  await home.shows("主推车型");
  await home.tap("快速保养");
  await home.shows("12600km");
  await home.tap("去保养");
  await arrivalAt("MaintainCenter");
});

it("narrows all models to one series without asking again, and goes back to the home", async () => {
  const sent = watchRequests();
  const home = await openHome();
  await home.shows("主推车型");
  await home.tap("全部车型");
  await home.shows("全部车系");
  const models = home.place.querySelector("[data-scene=AgencyCarListContainer]");
  await vi.waitFor(() => expect(models?.textContent).toContain("安澜L7"));
  await home.tap("全部车系");
  // The fourth cell is place 3. As place 0 stands for all series, this is the third series.
  await settle(() => home.place.querySelectorAll<HTMLElement>("[role=radio]")[3]?.click());
  // The choice is reported 100 ms after the tap, hence the waiting. \w takes only Latin letters,
  // digits and the underscore, so a name like 安澜店 doesn't count as a model.
  await vi.waitFor(() => expect(models?.textContent?.match(/安澜\w+/g)).toEqual(["安澜S1"]));
  // The narrowing must work on the models already loaded: a second request here would mean that
  // they were fetched anew.
  expect(sent.filter(({ url }) => url.includes("hot=false"))).toHaveLength(1);
  await home.tap("首页");
  expect(router.shown?.key).toBe("AgencyDetailContainer");
});
