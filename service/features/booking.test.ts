/*
 * Books cars through the order route and checks the stored orders, first at the fixed price with a
 * coupon and then for a loan. The demo user is signed in before each test.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { demoUser, signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it } from "vitest";
import { MINUTE, moveAhead } from "../clock";
import { DEMO_LOAN } from "../data/loans/loans";
import { ordersOf } from "../data/orders/orders";
import { usableCoupons } from "../data/wallet/wallet";

const LAST_OF_ITS_KIND = 16_020_107;
const contractModel = { linkman: "陈伟", mobile: "13800138000", carCode: "440106199005120012" };

/**
 * Fields given by a test replace these defaults, so each call shows just what matters to it.
 */
const book = (order: object) =>
  HttpClient.post(ApiEndpoints.NEW_CAR_BORDE, {
    goodsSkuId: 16_020_101,
    merchantId: 21,
    contractModel,
    ...order,
  });
const carCoupon = () => usableCoupons(demoUser()).find(({ kind }) => kind.use === "newCar")?.code;

beforeEach(signInDemoUser);

it("reckons deposit and coupon itself, and gives car and coupon back when the order lapses", async () => {
  // The amount of 1 and the coupon value of 999 are made up by the client; the expected 499 and
  // 146300 show that neither is believed.
  const order = { goodsSkuId: LAST_OF_ITS_KIND, amount: 1, couponCode: carCoupon(), couponAmount: 999 };
  await book(order);
  expect(ordersOf(demoUser())[0]).toMatchObject({ orderAmount: 499, items: [{ dealAmount: 146_300 }] });
  // The first order holds both the last car and the coupon, so each of them is refused on its own.
  expect(await book({ goodsSkuId: LAST_OF_ITS_KIND })).toMatchObject({ code: "APGDS15006" });
  expect(await book({ couponCode: order.couponCode })).toMatchObject({ success: false });

  moveAhead(31 * MINUTE);
  // The result is not used: the orders are read after the clock has moved, before car and coupon
  // are needed again.
  ordersOf(demoUser());
  expect(await book(order)).toMatchObject({ success: true });
});

it("books one car for a loan, and only the one applied for", async () => {
  const loanModel = { loanApplyNum: DEMO_LOAN };
  // The default car is not the one applied for, so the refusal must leave the application free for
  // the booking that follows.
  expect(await book({ loanModel })).toMatchObject({ msg: "分期申请不存在" });
  await book({ loanModel, goodsSkuId: 36_020_201 });
  expect(ordersOf(demoUser())[0]?.orderExtendInfo?.loanModel).toMatchObject({ loanRate: 30, loanTerm: 3 });
  expect(await book({ loanModel, goodsSkuId: 36_020_201 })).toMatchObject({ msg: "该分期申请已订车" });
});
