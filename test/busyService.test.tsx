/*
 * Lets the service refuse, lose or blank single answers and checks that the app neither sends a
 * thing twice nor takes a failed question for a "no". `bend` lays a fault on addresses that
 * contain a path, for some `times` or until `straighten`; `watchRequests` must start before the
 * action, since the tests count what went out. Some tests call the sending functions directly,
 * others draw a scene and tap through it. `arrivalAt` waits for the next scene and hands over its
 * parameters.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { ArticleApi } from "@app/services/discover/ArticleApi";
import { askForCustomer, cacheCustomerInfo } from "@app/services/user/customer";
import { bindAppDevice } from "@app/services/user/pushBinding";
import { firstEntries, requestOf } from "@containers/afterSales/apply/application";
import { addRefund } from "@containers/afterSales/refundApi";
import { buyShares, getStage } from "@containers/duobao/lotteryApi";
import { AgencyController } from "@containers/flagship/agency/AgencyController";
import { submitInquiry } from "@containers/floorPrice/inquiryApi";
import { appPlace } from "@containers/loan/apply/place";
import { sendPurchaseApplication } from "@containers/loan/apply/purchase";
import { sendApplication } from "@containers/loan/apply/requests";
import { askForLoan } from "@containers/loan/mine/LoanOrder";
import { createBespeak } from "@containers/maintenance/card/createBespeak";
import { isDone } from "@network/envelope";
import { listOf } from "@network/read";
import { bend, straighten } from "@service/control";
import { offerById } from "@service/data/carSales/offers";
import { productOf } from "@service/data/carSales/products";
import { DEMO_LOAN } from "@service/data/loans/loans";
import { detailOf } from "@service/data/orders/answer";
import { demoOrderId } from "@service/data/orders/demo";
import { orderById } from "@service/data/orders/orders";
import { reasonsFor } from "@service/data/orders/reasons";
import { pickUpStores } from "@service/data/places/dealers";
import { storeById } from "@service/data/serviceStores/serviceStores";
import { refuse } from "@service/types";
import { beforeEach, expect, test } from "vitest";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { auctionThat } from "./features/auctions";
import { registerCompany } from "./features/booking";
import { there } from "./features/checkouts";
import { OFFERS } from "./features/help";
import { arrivalAt } from "./navigation";
import { bodiesTo, watchRequests } from "./requests";
import records from "./scenes/loan.json";
import { demoUser, signInDemoUser } from "./signIn";
import { allowQuickTaps } from "./taps";

// Orders, cards and loans belong to a user, so each test needs one signed in before it starts.
beforeEach(signInDemoUser);

const applicant = { linkman: "林晓", mobile: "13900139000", carId: "44010619920308002X" };

/** What is sent only once: the list that tells of it, where it goes, and the sending. */
const SENT_ONCE = {
  "an inquiry": [
    "inquiry-mapi/find",
    "c2b/submit",
    () =>
      submitInquiry({
        cityId: 27846,
        inquiryPrice: 200,
        productId: 60102,
        receiverName: "林晓",
        contactMobile: "13900139000",
        skuId: 26010201,
        isLoan: false,
      }),
  ],
  "a loan": [
    "findloanList",
    "insertLoanApply",
    () => sendApplication(applicant, appPlace(), records.CommitLoanReq),
  ],
  "a purchase's loan": [
    "findloanList",
    "insertApply",
    () =>
      sendPurchaseApplication(
        { ...applicant, jobId: 1, houseType: 1, socialSecurity: 1 },
        {
          loanData: { platform: 509, applyType: 1, rate: 30, year: 3 },
          orderData: { merchantId: 21, goodsSkuId: 16020101, cityId: 27846 },
        },
      ),
  ],
  "a card's booking": [
    "getAnnualcardAppointList",
    "createBespeak",
    () =>
      createBespeak(
        {
          annualcardId: "8600120250318001",
          bespeakTime: "2026-12-30 15:00-16:00",
          merchant: { id: 27846011, name: storeById(27846011)?.name },
          car: { mileage: 10001 },
        },
        { userName: "林晓", phoneNum: "13900139000" },
      ),
  ],
  "a refund": [
    "getReturnList",
    "addReturn",
    () => {
      // The order is taken from the service's own data, so the refund asks for goods that were
      // really paid for.
      const orderData = detailOf(demoUser(), there(orderById(demoUser(), demoOrderId("paidGoods"))));
      const [reason] = reasonsFor("life_refund_reason");
      const params = { orderData, items: orderData.items };
      const goods = listOf(orderData.items).map(({ skuName }) => skuName);
      return addRefund(requestOf(params, { ...firstEntries(params), reason }, []), goods);
    },
  ],
  "shares of a lottery": [
    "oneyuanbuy-mapi/detail",
    "oneyuanbuy-mapi/buy",
    async () => buyShares(40200000, await getStage(40200000, 40200100), 5),
  ],
} as const;

const BUSY = { refuse: refuse("9999", "系统繁忙，请稍后再试") };
/**
 * `Object.keys` gives plain strings; the cast keeps the names as keys, so that looking them up
 * stays typed.
 */
const namesOf = <N extends string>(roads: Record<N, unknown>) => Object.keys(roads) as N[];

test.each(namesOf(SENT_ONCE))(
  "%s goes out though the list that would tell of it is refused",
  async (name) => {
    const [list, address, send] = SENT_ONCE[name];
    const sent = watchRequests();
    // Reading the lottery's stage uses up this harmless bend. The refusal below then meets only
    // the questions that come after it.
    if (name === "shares of a lottery") bend({ path: list, times: 1 });
    bend({ path: list, ...BUSY });
    expect(isDone(await send())).toBe(true);
    expect(bodiesTo(sent, address)).toHaveLength(1);
  },
);

test.each(namesOf(SENT_ONCE))(
  "%s whose answer names nothing is looked for, and not sent again",
  async (name) => {
    const [, address, send] = SENT_ONCE[name];
    const sent = watchRequests();
    // The service carries the request out and answers with success but no data, so the app can't
    // tell from the answer what was made.
    bend({ path: address, actsFirst: true, data: null, times: 1 });
    const answer = await send();
    // The data is there although the answer held none: it was found by asking the list, as the
    // single request below confirms.
    expect([isDone(answer), Boolean(answer.data)]).toEqual([true, true]);
    expect(bodiesTo(sent, address)).toHaveLength(1);
  },
);

test.each<[what: string, path: string, act: () => Promise<unknown>]>([
  ["the device's binding", "/bindAppDevice", () => bindAppDevice(demoUser().id)],
  [
    "a text message's code",
    "getMessageVerifyCode",
    () => AccountApi.sendSmsCode("13900139000", "verification", ""),
  ],
  ["a like", "ilike", () => ArticleApi.like(1)],
  ["the claim of a dealer's coupon", "getCouponCodes", () => AgencyController.getCouponByUser("D1")],
])("%s isn't sent again by itself when its answer is lost", async (_, path, act) => {
  const sent = watchRequests();
  // The act is done before the failure is reported, so a repetition would do it twice. No `times`
  // is given: a second attempt would fail as well, and be counted.
  bend({ path, actsFirst: true, status: 500 });
  await act();
  expect(sent.filter(({ url }) => url.includes(path))).toHaveLength(1);
});

/** The ways to the order of a new car, up to where its coupons are to be seen. */
const TO_A_NEW_CAR = {
  async "its page"() {
    const scene = await drawScene("BuyItNowPage", { goodsId: 60_201, merchantId: 21 });
    await scene.tap("立即订车");
    // The scene gets functions among its parameters. The test calls them in place of the user's
    // choice of colours, and then of his going on to the booking.
    const { callback, jumpToBook } = Object(await arrivalAt("NormalSelectCity"));
    await settle(() => callback({ exteriorColorIndex: 2, interiorsColorIndex: 1 }));
    await settle(() => jumpToBook(true));
    return scene;
  },
  async "a web page"() {
    const scene = await drawScene("NormalSelectCityForWeb", { goodsId: "60201", merchantId: "21" });
    await scene.tap("请选择提车地址");
    // The store's telephone number shows that the address has been filled in, before the colour
    // and the booking are tapped.
    await scene.shows("400-");
    for (const text of ["米驼色", "立即预定 ￥999"]) await scene.tap(text);
    return scene;
  },
  async "its loan"() {
    // The recorded parameters come first, so the product of offer 60201 overrides whatever both
    // name.
    const params = {
      ...records.CommonLoanPageOld,
      fromDetail: true,
      ...productOf(there(offerById("fixed", 60201))),
    };
    const scene = await drawScene("CommonLoanPageOld", params);
    await scene.tap("提交申请");
    const { callback, goloan } = Object(await arrivalAt("NormalSelectCity"));
    callback({ exteriorColorIndex: 2, interiorsColorIndex: 1 });
    await settle(goloan);
    await scene.shows("白领", "自有分期");
    for (const text of ["确认", "订单结算"]) await scene.tap(text);
    return scene;
  },
  async "the list of loans"() {
    // A real loan with its status set to 1 is the only one in the list, and its car is said to be
    // bookable, so the settlement button leads on.
    const loan = { ...(await askForLoan(DEMO_LOAN + 3)), status: 1 };
    bend({ path: "findloanList", data: { orders: [loan] } }, { path: "validationApplyGoods", data: 1 });
    const scene = await drawScene("MyLoanList");
    await scene.tap("订单结算");
    return scene;
  },
};

test.each(namesOf(TO_A_NEW_CAR))(
  "from %s a new car's coupons that are refused once are offered",
  async (name) => {
    allowQuickTaps();
    // Only the first question is refused, so the coupon can be offered only if the app asks again.
    bend({ path: "coupons/id", ...BUSY, times: 1 });
    const scene = await TO_A_NEW_CAR[name]();
    await arrivalAt("BookOrder");
    await scene.shows("1张可用");
  },
);

test.each([
  ["refused", BUSY],
  ["lost", { status: 500 }],
])("the winner's stores that are %s once give no other store the order", async (_, fault) => {
  allowQuickTaps();
  const sent = watchRequests();
  bend({ path: "buycarMerchant", ...fault, times: 1 });
  const { seller, model } = auctionThat.heWon();
  const scene = await drawScene("MyAuction");
  await scene.tap("填写提车信息");
  await arrivalAt("SubmitOrder");
  await registerCompany(scene);
  await scene.tap("确认提交");
  const [store] = pickUpStores(seller, model.brandId);
  // The first confirmation gets the stores anew and shows the right one, but sends nothing: the
  // user should see where he will fetch the car before he agrees.
  await scene.shows(`提车地址${store?.name}`);
  expect(bodiesTo(sent, "/submit")).toEqual([]);
  await scene.tap("确认提交");
  await arrivalAt("AuctionResult");
  // The second confirmation sends one order, and it names the store that was shown.
  expect(bodiesTo(sent, "/submit")).toMatchObject([{ performMerchantId: store?.id }]);
});

test("whether a loan's car can be booked is asked again where nobody has said", async () => {
  bend({ path: "validationApplyGoods", ...BUSY });
  const scene = await drawScene("ApplySuccess", records.ApplySuccess);
  await scene.shows("订车信息加载失败");
  // Until here each question was refused, so the reload is the first to get an answer, and only
  // with that does the booking open.
  straighten();
  await scene.tap("重新加载");
  await scene.tap("立即订车");
  await arrivalAt("BookOrderForLoan");
});

test("forms still know the user's number, so that a contract has its signer", async () => {
  // Must come before the refusal: it stores the answer that `askForCustomer` falls back on.
  await cacheCustomerInfo();
  bend({ path: "custinfo-mapi/custInfo", ...BUSY });
  expect(await askForCustomer()).toMatchObject({ mobile: "13800138000" });
});

test("the cashier never asks for 0 in place of what the checkout has handed over", async () => {
  const order = { targetId: demoOrderId("unpaidGoods"), fee: "379.00", type: "7" };
  // The parent order says 0 while its child says 379, the same as the checkout's fee; the cashier
  // has to show 379.
  const childOrderList = [{ id: "1", cashAmount: 379 }];
  bend({
    path: "myorder-mapi/orderlist",
    data: { parentOrderList: [{ id: order.targetId, cashAmount: 0, childOrderList }] },
  });
  const scene = await drawScene("ConfirmPay", { order });
  await scene.shows("微信支付", "订单金额¥379");
});

test.each([
  ["neither id nor amount", {}],
  ["the id of its record", { id: "77", orderAmount: 50 }],
])("a group purchase that is told with %s is paid by its join code", async (_, told) => {
  // The fee comes from the goods, 50 × 2 = 100.00, even where the answer tells an amount of 50;
  // likewise the target stays J9 where a record's id of 77 is told.
  const extendInfo = { goodsSkuName: "脚垫", salePrice: 50, quantity: 2 };
  const group = { groupJoinCode: "J9", status: "1", type: 21, mallType: "2", payEndAtSec: 600 };
  bend({ path: "groupbuyorder-mapi", data: { ...group, items: [{ extendInfo }], ...told } });
  const scene = await drawScene("CarLifeGoodsOrderDetail", { orderNum: "J9", isGroupPurchase: true });
  await scene.tap("付款");
  expect(await arrivalAt("ConfirmPay")).toMatchObject({
    order: { targetId: "J9", fee: "100.00", type: "21" },
  });
});

const seatCover = { activityApplyId: 6101, goodsSkuId: 90005 };

test.each<[scene: string, params: object, path: string, shown: string]>([
  ["GoodsDetailsPage", { goodsId: 80002, merchantId: 11 }, "entityGoods-mapi/view", "加入购物车"],
  ["CarLiveGroupPurchaseDetail", seatCover, "lifegroupbuy-mapi/detail", "拼团价"],
  [
    "RealgoodsSettlement",
    { isCarLiveGroupPurchase: true, activityApplyId: 6101, carLiveGroupPurchaseSku: { id: 90005 } },
    "lifegroupbuy-mapi/detail",
    "应付金额：¥329.90",
  ],
  ["ActHelpDetail", { applyId: OFFERS.perfume }, "getActivity", "0元领"],
])("%s doesn't take a busy moment for goods that are gone", async (key, params, path, shown) => {
  // The refusal is used up by the first question, so the reload must bring the goods.
  bend({ path, ...BUSY, times: 1 });
  const scene = await drawScene(key, { ...params });
  await scene.shows("系统繁忙，请稍后再试");
  // The message that goods were taken down would send the buyer away for good, over a fault that
  // passes.
  expect(scene.text()).not.toContain("下架");
  await scene.tap("重新加载");
  await scene.shows(shown);
});

test("a busy moment is no lack of maintenance items, and offers another try", async () => {
  bend({ path: "getRecommendMerchantItems", ...BUSY, times: 1 });
  const scene = await drawScene("NSelfMainTainPage");
  expect(await scene.told()).toContain("系统繁忙");
  // Without the items no time can be chosen; the tap repeats the service's message instead of
  // leading on.
  await scene.tap("选时段");
  expect(await scene.told()).toBe(BUSY.refuse.msg);
  await scene.tap("重新加载");
  await scene.shows("您的爱车有 3 项需要保养");
});

test("a car that could not be asked for is asked for again, or looked for among his cars", async () => {
  // The first refusal meets the drawing of the scene, the second the first tap. The second tap is
  // answered and brings the car with its mileage.
  bend({ path: "myDefaultCar", ...BUSY, times: 2 });
  const scene = await drawScene("BeforeMainterance");
  await scene.shows("系统繁忙");
  await scene.tap("去保养");
  expect(scene.text()).not.toContain("12600km");
  await scene.tap("去保养");
  await scene.shows("12600km");
  await scene.close();

  // Now the refusal stays, so whether he has a car remains unknown, and he is led to his own list.
  bend({ path: "myDefaultCar", ...BUSY });
  const other = await drawScene("BeforeMainterance");
  // A model picked from the catalogue would be added to them.
  await other.tap("请选择您的爱车");
  await arrivalAt("MyCarList");
});
