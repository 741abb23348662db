/*
 * Checks the confirmation page of a paint job from coupon to cashier. The helper fills a real cart
 * at the simulated service, opens the confirmation over the painting page and picks the coupon
 * there. Each test then pays, and compares the stored order with what the screen promised.
 */
import type { SprayOrderDraft } from "@components/maintenance/sprayDraft";
import { back, openScene, yuanText } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { router } from "@platform/router/Router";
import { ordersOf } from "@service/data/orders/orders";
import { defaultCarOf } from "@service/data/users/garages";
import type { CartData } from "@store/slices/buycar";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, test } from "vitest";

const merchantId = 27846010;
/**
 * Goes into the draft and serves again as the mark by which the new order is found.
 */
const TIME = "6月5日 (周三) 08:00-09:00";

// The cart is filled before any scene is drawn, so the user has to be signed in by then.
beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

/** A door for 360 yuan, with the coupon of 60 chosen. */
async function openWithCoupon() {
  const addItems = [{ itemType: 3, skuId: 2784601012, merchantId, quantity: 1 }];
  const cart = dataOf(
    await HttpClient.post<CartData>(ApiEndpoints.CARLIVE_BUY_GOODS, { shoppingType: 3, addItems }),
  );
  // What the confirmation is given to start from: no coupon is applied yet, so amount and payable
  // total are both 360.
  const data: SprayOrderDraft = {
    car: { carName: "驰岳X5", carIcon: undefined },
    merchant: { merchantId, merchantName: "davo养车（天河店）", merchantAddress: "" },
    bespeakInfo: TIME,
    cartTmerchant: { specsColor: "珍珠白", specs: [{ attributeName: "左前门", price: 360 }] },
    cart,
    couponCount: 1,
    coupons: cart.availableCoupons ?? [],
    priceSummery: { amount: 360, noncashAmount: "0.0", pointsAmount: "0.0", totalPayAmount: 360 },
    carInfo: defaultCarOf(demoUser()),
  };
  // The painting page has to lie underneath, because leaving after the order goes back to it.
  const screen = await drawScene("PrintDetail");
  // Can be called again to open the page with the very same draft, as after a second choice of
  // time. It expects the full price and an unused coupon each time.
  const confirm = async () => {
    await settle(() => openScene("SprayPayment", { data }));
    await screen.shows(TIME, "左前门¥ 360.00", "1张可用", "需支付：¥ 360.00");
  };
  await confirm();
  await screen.tap("优惠券");
  await screen.shows("钣金喷漆券");
  await screen.tap("钣金喷漆券");
  await screen.tap("确定");
  await arrivalAt("SprayPayment");
  // 360 less the coupon of 60.
  await screen.shows("优惠券钣金喷漆券", "优惠券:-¥ 60.00", "需支付：¥ 300.00");
  return {
    confirm,
    async pay() {
      await screen.fill({ 请输入联系人: "林晓", 请输入联系电话: "13900139000" });
      await screen.tap("去支付");
      await arrivalAt("ConfirmPay");
      const order = ordersOf(demoUser()).find(
        ({ orderExtendInfo }) => orderExtendInfo?.reserveInfo?.reserveTime === TIME,
      );
      // The cashier must be given the stored order's id and amount, so a fee that differs from the
      // order would show here.
      expect(router.shown?.params.order).toMatchObject({
        targetId: order?.id,
        fee: yuanText(order?.orderAmount),
        type: "10",
      });
      return order;
    },
  };
}

test("the order names panels, car and time, and the cashier opens over the home", async () => {
  const sent = watchRequests();
  const screen = await openWithCoupon();
  expect(await screen.pay()).toMatchObject({ type: 10, orderAmount: 300, items: [{ skuName: "左前门" }] });
  // The confirmation itself is gone from the stack, so going back from the cashier can't lead to a
  // form that was already sent.
  expect(router.stack.map(({ key }) => key)).toEqual(["Opener", "PrintDetail", "ConfirmPay"]);
  expect(bodiesTo(sent, "cart-mapi/order")).toMatchObject([
    {
      shoppingType: 3,
      cityName: "广州市",
      merchantId,
      bespeakInfo: TIME,
      customerInfo: {
        customerName: "林晓",
        mobile: "13900139000",
        plateNumber: "粤A8K62Q",
        carModelId: 30102,
      },
    },
  ]);
});

test("a coupon that was left behind with another slot is not used up unseen", async () => {
  const screen = await openWithCoupon();
  // Leaves the page with the coupon still chosen. The new visit starts from the draft, and the
  // order must cost the 360 that it shows.
  await settle(back);
  await screen.confirm();
  expect(await screen.pay()).toMatchObject({ orderAmount: 360 });
});
