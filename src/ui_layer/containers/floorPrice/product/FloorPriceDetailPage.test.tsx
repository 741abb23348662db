/*
 * Walks the floor-price page through whole inquiries against the test service: free and paid,
 * after a change of model, and with late, failing or incomplete answers. `open` draws the page and
 * adds `inquire`, which goes from a button on the page through the options sheet and the form to
 * the submission. `bendProduct` alters the product's answer, while `hold` keeps an answer back
 * until it is released.
 */
import { ChatService } from "@app/services/ChatService";
import { BrowseHistoryStore } from "@app/services/user/BrowseHistoryStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { offerById } from "@service/data/carSales/offers";
import { productOf } from "@service/data/carSales/products";
import { settle } from "@test/draw";
import { drawInquiryScene } from "@test/features/inquiring";
import { openKeys } from "@test/navigation";
import { bodiesTo } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

const PAGE = "FloorPriceDetailPage";
const PRODUCT = "c2bbuycar-mapi/product/id/";
const OWNER = { 请输入你的真实名字: "林晓", 请输入你的手机号码: "13900139000" };

async function open(params: Record<string, unknown> = { productId: 60102 }) {
  const page = await drawInquiryScene(PAGE, params);
  return {
    ...page,
    /** From the page through the sheet and the form. */
    async inquire(onPage: string, inSheet: string) {
      await page.press(onPage);
      await page.shows("选择购车信息");
      await page.press(inSheet);
      await page.shows("提交询价单");
      await page.fill(OWNER);
      await page.tap("提交订单");
    },
  };
}

/**
 * `more` is spread last, so it overrides the offer's fields and also the merchant set here.
 */
function bendProduct(more: object) {
  const offer = offerById("floor", 60102);
  bend({ path: PRODUCT, data: { ...(offer && productOf(offer)), merchant: { merchantId: 21 }, ...more } });
}

it("lets a guest look, and asks him to sign in only when he acts", async () => {
  const { shows, tap, asked, clicks } = await open();
  await shows("驰岳 X5", "定金 ¥ 0", "新用户享有1次免费询价机会", "5 家4S店实时报价");
  // For a guest no favourite is asked after, and no sign-in covers the page on opening.
  expect([asked("checkFavorite"), openKeys()]).toEqual([[], [PAGE]]);
  expect(await BrowseHistoryStore.getNewCarList()).toMatchObject([{ pageId: "0903", productId: 60102 }]);
  await tap("免费询价");
  expect([openKeys(), clicks()]).toEqual([[PAGE, "UserLogin"], [37]]);

  // The event is emitted by hand after the demo sign-in, because the page reloads on
  // `HAS_LOGIN_NOTIFY`.
  await settle(() => {
    signInDemoUser();
    events.emit("HAS_LOGIN_NOTIFY", {});
  });
  await shows("您享有1次免费询价机会", "定金 ¥ 200");
  // The page waits half a second after the event before it loads again, so the second request has
  // to be polled for.
  await vi.waitFor(() => expect(asked(PRODUCT)).toHaveLength(2));
});

// A missing id takes the default product, while null and 0 take the one set for an empty id. The
// inquiry must carry the id that came with the car, not the one asked for: the first row loads 525
// and submits 60102.
it.each([
  [{}, "525", 60102],
  [{ productId: null }, "183", 60201],
  [{ productId: 0 }, "183", 60201],
])("opened with %j, it loads %s and inquires about the car that it shows", async (params, id, productId) => {
  signInDemoUser();
  const { inquire, asked, sent, shows } = await open(params);
  await inquire("免费询价", "免费询价");
  await shows("您的询价已发出");
  expect(asked(PRODUCT)[0]).toMatch(new RegExp(`/${id}$`));
  expect(bodiesTo(sent, "c2b/submit")).toMatchObject([{ productId, inquiryPrice: 0, cityId: 27846 }]);
});

it("uses the free chance once; the next inquiry is paid, and told as sent only then", async () => {
  signInDemoUser();
  const page = await open();
  await page.inquire("免费询价", "免费询价");
  await page.reaches(PAGE, "FloorPricePaySuccess");
  await settle(() => router.pop());
  await page.reaches(PAGE);

  // The free chance is used up, so the same button now names the price of 200.
  await page.inquire("获取底价 ¥ 200", "获得底价 ￥200");
  await page.reaches(PAGE, "ConfirmPay");
  // Leaving without paying leads to the list of inquiries, not to the success page.
  await page.leaveCashier();
  await page.reaches(PAGE, "MyInquiryListReact");
  await settle(() => router.pop());
  await page.reaches(PAGE);

  await page.inquire("获取底价 ¥ 200", "获得底价 ￥200");
  await page.pay();
  await page.reaches(PAGE, "FloorPricePaySuccess");
  await page.press("查看询价单");
  await page.reaches(PAGE, "MyInquiryListReact");
  await page.shows("【等待报价】");
  // Of the three inquiries only the one left at the cashier waits for payment; the free one and
  // the paid one both wait for quotes.
  expect(
    page
      .text()
      .match(/【.+?】/g)
      ?.slice(0, 3),
  ).toEqual(["【等待报价】", "【待付款】", "【等待报价】"]);
});

it("tells who gives the form up too late that his free inquiry is out, and offers no second one", async () => {
  signInDemoUser();
  const page = await open();
  // Held before the form is sent, so that the buyer can go back while the submission is still
  // unanswered.
  const release = hold({ path: "c2b/submit" });
  await page.inquire("免费询价", "免费询价");
  await settle(() => router.pop());
  await page.reaches(PAGE, "NormalSelectCity");
  await settle(release);
  // The late answer must still be told, and the options sheet must close with it, or its free
  // button would stay open to a second tap.
  await page.shows("您的询价已发出");
  await page.reaches(PAGE);
});

it("after a change of model, names and sends only the new car, however late the old one answers", async () => {
  signInDemoUser();
  const page = await open({ productId: 60201 });
  await page.press("提车城市/颜色/购车方式选择");
  await page.press("米驼色");
  await page.tap("分期");
  await settle(() => router.pop());
  await page.reaches(PAGE);
  await page.press("更换车型");
  // Holds only the old car's answer. The event on the next line makes the page load that car
  // again, so its request is under way when the model changes.
  const release = hold({ path: `${PRODUCT}60201` });
  await settle(() => events.emit("inquirySubmitted", { isOut: false }));
  const change = router.shown?.params.changeCarFun;
  // The comparison merely chains two calls in one expression: the model is changed first, then the
  // picker is closed.
  await settle(() => typeof change === "function" && change({ productId: 69401 }) === router.pop());
  await page.reaches(PAGE);
  await page.shows("云棹 E5");
  // Now the old car's answer arrives, and it must not replace the new car.
  await settle(release);

  // The interior and the instalments picked for the old car carry over, and in the new car they
  // lead to this SKU.
  const sku = offerById("floor", 69401)?.skus[1];
  await page.inquire(`广州市/${sku?.exterior} 米驼色/分期`, "免费询价");
  expect(bodiesTo(page.sent, "c2b/submit")).toMatchObject([
    { productId: 69401, skuId: sku?.id, isLoan: true },
  ]);
});

it("offers another try when the product can't be had, and closes on one without a merchant", async () => {
  bend({ path: PRODUCT, status: 500, times: 2 });
  bendProduct({ merchant: null });
  const { press, told, reaches } = await open();
  await press("重新加载");
  expect(await told()).toBe("无数据");
  // With no names given, no scene may be left: the page has closed itself.
  await reaches();
});

it("fills in for counts that are missing, and sells nothing without colours", async () => {
  signInDemoUser();
  bendProduct({ specifications: [], myFreeInquiryChance: 2, cities: [] });
  const { press, shows, text, asked } = await open();
  await press("免费询价");
  await shows("很抱歉，暂无库存", "270 人正在询价", "0 家4S店实时报价");
  expect(text()).not.toContain("定金");
  // With no cities to match the app's city against, the request falls back to city 0.
  expect(asked("getMerchantInfos")).toEqual([expect.stringContaining("cityId=0&productId=60102")]);
  await press("提车城市/颜色/购车方式选择");
  await shows("选择购车信息");
  await press("免费询价");
  await shows("暂无库存, 请选择其他颜色");
  // Opening the options cleared `notSelect`, and without colours there is no choice to name, so
  // the header drops the button.
  expect(text()).not.toContain("提车城市/颜色/购车方式选择");
});

it("chats, keeps and shares the car, each with its statistic", async () => {
  signInDemoUser();
  const { press, shows, tap, sent, clicks } = await open({ productId: 60201 });
  const chat = vi.spyOn(ChatService, "openChatWithGoodId").mockReturnValue();
  await press("客服");
  await tap("收藏");
  await shows("已收藏");
  await tap("分享");
  await shows("朋友圈");
  expect(chat).toHaveBeenCalledWith(60201, 21, "c2b", offerById("floor", 60201)?.model.price);
  expect(bodiesTo(sent, "favorite-mapi/add")).toMatchObject([
    { itemType: 101, itemId: 60201, channel: "NCAR" },
  ]);
  // The numbers follow the order of the taps: chat, favourite, share.
  expect(clicks()).toEqual([35, 36, 21]);
});
