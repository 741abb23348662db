/*
 * Drives the whole page, from the first request to the order and loan pages, against a service
 * whose answers the tests can bend, hold or silence. Most of the flow goes through open, which
 * draws the scene and returns choose. That opens the options sheet by a real tap, then calls the
 * sheet's callbacks directly, as the sheet itself would. The router's stack and parameters show
 * where a tap has led.
 */
import { BrowseHistoryStore } from "@app/services/user/BrowseHistoryStore";
import type { BuyOptionsParams, BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { offersOf } from "@service/data/carSales/offers";
import { productOf } from "@service/data/carSales/products";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";

const NAME = "安澜L7 2025款 1.5T 舒适型";
/**
 * Leaves out city and store, as a report may, so it also serves to check that earlier ones are
 * kept.
 */
const BLACK_AND_BEIGE = { exteriorColorIndex: 2, interiorsColorIndex: 1, selectPayIndex: 0 };
const IN_SHENZHEN = { currentCity: "深圳市", currentCityId: 9, shop: { id: 7, name: "深圳瑞丰安澜南山店" } };

/**
 * Takes the first fixed offer and lays its price over the product as fixedPrice, so answerWith can
 * change single fields of an otherwise full answer.
 */
const [product] = offersOf("fixed").map((offer) => ({ ...productOf(offer), fixedPrice: offer.price }));
const answerWith = (changes: object) => bend({ path: "goods/id", data: { ...product, ...changes } });

beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

async function open(params: object = { merchantId: 21 }) {
  // Must come before the scene is drawn, or the requests made on opening would be missed.
  const sent = watchRequests();
  const scene = await drawScene("BuyItNowPage", { goodsId: 60_201, ...params });
  await scene.shows(NAME);
  /** Opens the options sheet, and speaks for it. */
  async function choose(report: BuyOptionsSelection): Promise<BuyOptionsParams> {
    await scene.tap("立即订车");
    await scene.shows("选择购车信息");
    // The parameters that the page has passed to the sheet, its callbacks among them.
    const sheet: BuyOptionsParams = router.shown?.params ?? {};
    await settle(() => sheet.callback?.(report));
    return sheet;
  }
  return { ...scene, sent, choose };
}

// The rows cover the branches of the price display: two different prices, equal ones, zero and
// none. The text that follows or precedes the price in a row proves that no second price is there.
it.each([
  [{}, "一口价: ¥ 14.68万指导价：¥15.98万"],
  [{ fixedPrice: 159_800 }, "涡轮增压指导价: ¥ 15.98万+"],
  [{ fixedPrice: 0 }, "一口价: ¥ 0.00万+"],
  [{ fixedPrice: null }, "一口价: ¥ ???万+"],
])("goods with %j read %s", async (changes, prices) => {
  answerWith(changes);
  expect((await open()).text()).toContain(prices);
});

// The first row is a refusal by the service, whose own words are shown. In the second the answer
// arrives but lacks the car model, so the page gives its own words.
it.each([
  [{ goodsId: 60_109 }, undefined, "该车型已下架"],
  [{ goodsId: 60_201 }, { carModel: null }, "无数据"],
])("closes for %j with %j", async (params, changes, words) => {
  if (changes) answerWith(changes);
  const { told } = await drawScene("BuyItNowPage", params);
  expect(await told()).toBe(words);
  expect(router.shown?.key).toBe("Opener");
});

it("books the chosen pair and store, whatever the order of the lists, after a second look at the sheet", async () => {
  // The specifications are reversed to prove that a chosen index finds the same colours and SKU in
  // either order.
  answerWith({ deposit: 999, specifications: product?.specifications?.toReversed() });
  const { choose, shows } = await open();
  await choose({ ...BLACK_AND_BEIGE, ...IN_SHENZHEN });
  await settle(() => router.pop());
  // This report names no store, so the text below can show one only if the first report's was
  // kept.
  const sheet = await choose(BLACK_AND_BEIGE);
  await shows("深圳市-深圳瑞丰安澜../曜石黑 米驼色");

  // Holding the answer keeps both taps waiting at once. The stack below must then hold one
  // BookOrder, not two.
  const release = hold({ path: "coupons/id" });
  await settle(() => [sheet.jumpToBook?.(true), sheet.jumpToBook?.(true)]);
  release();
  await shows("1张可用");
  expect(router.stack.map(({ key }) => key)).toEqual([
    "Opener",
    "BuyItNowPage",
    "NormalSelectCity",
    "BookOrder",
  ]);
  // The end price is the total less the deposit: 146800 - 999 = 145801.
  expect(router.shown?.params).toMatchObject({
    sku: { goodsSkuId: 16_020_106 },
    goodsId: 60_201,
    mid: 21,
    orderData: {
      totalPrice: 146_800,
      orderPrice: 999,
      endPrice: 145_801,
      selectCarColor: "曜石黑",
      selectCarPrColor: "米驼色",
      cityId: 9,
      addressObj: IN_SHENZHEN.shop,
    },
  });
});

it("keeps its title over the tabs, and comes back at its top", async () => {
  const { tap, place } = await open();
  const scene = place.querySelector("[data-scene=BuyItNowPage]");
  const title = () => scene?.querySelector("[role=heading]")?.textContent;
  const head = scene?.querySelector(".scroll");
  const former = title();
  // Moves the head off its top first, since otherwise the final 0 would prove nothing.
  if (head) head.scrollTop = 500;
  await tap("继续拖动,查看车辆信息");
  expect(title()).toBe(former);
  await tap("下拉返回车辆信息页");
  expect(head?.scrollTop).toBe(0);
});

it("asks for the coupons anew on a sheet that is opened anew, whatever hangs", async () => {
  // Two requests are left hanging, one for the booking and one for the loan; the third, from the
  // second sheet, gets its answer.
  bend({ path: "coupons/id", silent: true, times: 2 });
  const { choose } = await open();
  const first = await choose({ ...BLACK_AND_BEIGE, ...IN_SHENZHEN });
  const spinner = vi.fn();
  onTestFinished(events.on("loadingListener", spinner));
  await settle(() => [first.jumpToBook?.(true), first.goloan?.()]);
  // Two requests but one call: the road to the loan covers the page with the spinner, the road to
  // the booking doesn't.
  expect(spinner.mock.calls).toEqual([[true]]);
  await settle(() => router.pop());
  // Leaving the sheet must take the spinner down, although the request behind it never ends.
  expect(spinner.mock.calls).toEqual([[true], [false]]);
  const second = await choose(BLACK_AND_BEIGE);
  await settle(() => second.jumpToBook?.(true));
  await arrivalAt("BookOrder");
});

it("applies for a loan with the chosen pair", async () => {
  const { choose, tap } = await open();
  await choose(BLACK_AND_BEIGE);
  await settle(() => router.pop());
  // Waits until the sheet's scene is really gone and two are left, so that the tap lands on the
  // page below it.
  await vi.waitFor(() => expect(router.scenes).toHaveLength(2));
  const opening = vi.spyOn(router, "push");
  await tap("去分期");
  expect(opening.mock.lastCall).toMatchObject([
    "CommonLoanPageOld",
    {
      buytype: 5,
      fromDetail: true,
      orderData: { type: 2, goodsSkuId: 16_020_106, selectCarColor: "曜石黑" },
    },
  ]);
});

it("asks a guest to sign in only when he books", async () => {
  SessionStore.clearLoginInfo();
  const { choose, sent } = await open({});
  // A guest's visit asks for the goods and not for favourites. With no merchant passed, the
  // address names the platform's own shop.
  expect(sent.map(({ url }) => url).filter((url) => /goods\/id|Favorite/.test(url))).toEqual([
    expect.stringMatching(/60201\?mid=5430000$/),
  ]);
  const sheet = await choose(BLACK_AND_BEIGE);
  await settle(() => sheet.jumpToBook?.(true));
  expect(router.shown?.key).toBe("UserLogin");
  // Lets pending dynamic imports finish before the test ends.
  await vi.dynamicImportSettled();
});

it("starts anew with another model, which joins the history and can become a favourite", async () => {
  const { choose, tap, shows, sent } = await open();
  await choose({ ...BLACK_AND_BEIGE, ...IN_SHENZHEN });
  await settle(() => router.pop());
  await tap("更换车型");
  await shows("2025 款", "安澜L7 2025款 2.0T 尊享型");
  await tap("安澜L7 2025款 2.0T 豪华型");
  // The prompt is back, which shows that the former model's store and colours were dropped.
  await shows("提车地址/颜色", "指导价：¥18.48万");
  await tap("收藏");
  await shows("已收藏");
  expect(bodiesTo(sent, "/add")).toMatchObject([{ itemType: 102, itemId: 16_020_201, channel: "NCAR" }]);
  // The history keeps prices in units of ten thousand yuan, hence 18.48.
  expect(await BrowseHistoryStore.getNewCarList()).toContainEqual(
    expect.objectContaining({ pageId: "0803", goodsId: 60_202, guideprice: 18.48 }),
  );
});
